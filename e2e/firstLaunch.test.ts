/*
 * Checks the way from the first start to the sign-in form: the agreement, and then the selection
 * of an area, which determines the data centre for later requests. Some tests force errors for the
 * list of data centres or hold back a script, in order to reach states that otherwise pass
 * quickly. The tests therefore open the address themselves and go through the prompts step by
 * step.
 */
import {expect, test} from './fixtures';
import {button, field, openMine, signIn, startRegistration, toast} from './steps';

const DATA_CENTRES = '/backyard-s/oem/system/center';

test('opens the sign-in page after the agreement and the selection of an area, and directly at the next start', async ({
  page,
}) => {
  await page.goto('/');
  await button(page, 'Disagree').click();
  await page.getByRole('dialog').getByRole('button', {name: 'Agree and continue'}).click();

  await expect(button(page, 'OK')).toBeDisabled();
  await page.getByRole('checkbox', {name: 'Europe'}).click();
  // Selecting Europe has also selected the data centre, without a click on the radio button.
  await expect(page.getByRole('radio', {name: 'International'})).toBeChecked();
  await button(page, 'OK').click();
  await expect(button(page, 'Region: International')).toBeVisible();

  const prompts = page.getByRole('heading', {name: /Select a region|Service Agreement/});
  await page.reload();
  await expect(button(page, 'Region: International')).toBeVisible();
  // The prompts are also absent while the page is still loading, so counting them earlier would
  // prove nothing.
  await page.waitForLoadState('networkidle');
  await expect(prompts).toHaveCount(0);
});

test('closes the application if the user rejects the agreement twice, and shows the agreement again at the next start', async ({
  page,
}) => {
  await page.goto('/');
  await button(page, 'Disagree').click();
  await button(page, 'If you still disagree').click();
  await expect(page).toHaveURL('about:blank');

  await page.goto('/');
  await expect(button(page, 'Agree and continue')).toBeVisible();
});

test('keeps the scroll position of the agreement when its buttons are enabled', async ({page}) => {
  // The promise runs its function immediately, so `release` already resolves it when the route is
  // installed. The empty function is just a first value for the compiler.
  let release = () => {};
  const isReleased = new Promise<void>(resolve => (release = resolve));
  // The buttons stay disabled until this script arrives, which leaves time to scroll before they
  // are enabled.
  await page.route(/\/Application-[^/]*\.js/, async route => {
    await isReleased;
    await route.continue();
  });
  await page.goto('/');
  const title = page.getByRole('heading');
  await title.hover();
  await page.mouse.wheel(0, 200);
  const getTitlePosition = () => title.evaluate(element => element.getBoundingClientRect().top);
  // `wheel` does not wait for the end of scrolling, so the position has to be polled.
  await expect.poll(getTitlePosition).toBeLessThan(50);
  const before = await getTitlePosition();

  release();
  await expect(button(page, 'Agree and continue')).toBeEnabled();
  expect(await getTitlePosition()).toBe(before);
});

test('opens the area page as soon as the data centres are loaded, and keeps the text in the sign-in form', async ({
  page,
  service,
}) => {
  // The first three requests fail, so that the sign-in form is displayed and filled in before the
  // area page opens over it.
  service.controls.force({path: DATA_CENTRES, status: 500, times: 3});
  await page.goto('/');
  await button(page, 'Agree and continue').click();
  await field(page, 'Email').fill('owner@vantrelo.test');
  await page.getByRole('radio', {name: 'International'}).click();
  await button(page, 'OK').click();
  await expect(field(page, 'Email')).toHaveValue('owner@vantrelo.test');
});

test('requires an area for registering and signing in even if the data centres cannot be loaded', async ({
  page,
  service,
}) => {
  // High enough to keep the list unavailable during the whole test.
  service.controls.force({path: DATA_CENTRES, status: 500, times: 1000});
  await page.goto('/');
  await button(page, 'Agree and continue').click();
  await startRegistration(page, 'Business users');
  await field(page, 'Email').fill('ada@example.test');
  await button(page, 'Send verification code').click();
  await expect(toast(page, 'Select a data center')).toBeVisible();
  await button(page, 'Back').click();
  await button(page, 'Back').click();

  await signIn(page, 'owner@vantrelo.test');
  await page.getByRole('radio', {name: 'International'}).click();
  await button(page, 'OK').click();
  await openMine(page);
  await expect(page.getByText('Elena Marsh')).toBeVisible();
  const signIns = service.controls.requests.filter(({path}) => /token|captcha/.test(path));
  // The single entry shows two things: the refused verification code has caused no request, and
  // the password went to the data centre selected afterwards.
  expect(signIns.map(({dataCentre}) => dataCentre)).toEqual(['FOREIGN_1']);
});
