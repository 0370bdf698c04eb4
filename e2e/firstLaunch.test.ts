/** The very first start: consent, the area of the business, and the sign-in page. */
import {expect, test} from './fixtures';
import {button, field, openMine, signIn, startRegistration, toast} from './steps';

const DATA_CENTRES = '/backyard-s/oem/system/center';

test('whoever agrees and chooses an area comes to sign-in, at the next start at once', async ({page}) => {
  await page.goto('/');
  await button(page, 'Disagree').click();
  await page.getByRole('dialog').getByRole('button', {name: 'Agree and continue'}).click();

  await expect(button(page, 'OK')).toBeDisabled();
  await page.getByRole('checkbox', {name: 'Europe'}).click();
  await expect(page.getByRole('radio', {name: 'International'})).toBeChecked();
  await button(page, 'OK').click();
  await expect(button(page, 'Region: International')).toBeVisible();

  const questions = page.getByRole('heading', {name: /Select a region|Service Agreement/});
  await page.reload();
  await expect(button(page, 'Region: International')).toBeVisible();
  await page.waitForLoadState('networkidle');
  await expect(questions).toHaveCount(0);
});

test('whoever refuses twice leaves, and is asked again next time', async ({page}) => {
  await page.goto('/');
  await button(page, 'Disagree').click();
  await button(page, 'If you still disagree').click();
  await expect(page).toHaveURL('about:blank');

  await page.goto('/');
  await expect(button(page, 'Agree and continue')).toBeVisible();
});

test('the text stays where it was read to when it can be answered', async ({page}) => {
  let goOn = () => {};
  const isWaiting = new Promise<void>(resolve => (goOn = resolve));
  await page.route(/\/Application-[^/]*\.js/, async route => {
    await isWaiting;
    await route.continue();
  });
  await page.goto('/');
  const title = page.getByRole('heading');
  await title.hover();
  await page.mouse.wheel(0, 200);
  const placeOfTitle = () => title.evaluate(element => element.getBoundingClientRect().top);
  await expect.poll(placeOfTitle).toBeLessThan(50);
  const before = await placeOfTitle();

  goOn();
  await expect(button(page, 'Agree and continue')).toBeEnabled();
  expect(await placeOfTitle()).toBe(before);
});

test('the region is asked for as soon as the service says that there is a choice', async ({
  page,
  service,
}) => {
  service.controls.force({path: DATA_CENTRES, status: 500, times: 3});
  await page.goto('/');
  await button(page, 'Agree and continue').click();
  await field(page, 'Email').fill('owner@vantrelo.test');
  await page.getByRole('radio', {name: 'International'}).click();
  await button(page, 'OK').click();
  await expect(field(page, 'Email')).toHaveValue('owner@vantrelo.test');
});

test('as long as it does not, nobody signs in or registers without a region', async ({page, service}) => {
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
  expect(signIns.map(({dataCentre}) => dataCentre)).toEqual(['FOREIGN_1']);
});
