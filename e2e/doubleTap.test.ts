/*
 * Checks that two quick presses at one place work like a single press. The first test
 * double-clicks its way through registration, sign-in and sign-out, and then counts the requests
 * that the service has received. The others press a control that makes way for something else, and
 * check that the second press does not act on what appears there. `tapTwice` controls the time
 * between the presses by stopping the page's clock, so its callers run `steerClock` before they
 * open a page.
 */
import type {Locator, Page} from '@playwright/test';
import {expect, PASSWORD, steerClock, test} from './fixtures';
import {
  button,
  codeSentTo,
  enterPerson,
  field,
  openEarlierSearch,
  openMine,
  openPlantList,
  openSignIn,
  startRegistration,
  tickAgreement,
} from './steps';
import {stopClock} from './waiting';

test('double taps during registration, sign-in and sign-out send each request only once', async ({
  page,
  service,
}) => {
  const email = 'ada@example.test';
  await openSignIn(page);
  await startRegistration(page, 'Business users');
  await field(page, 'Email').fill(email);
  await button(page, 'Send verification code').dblclick();
  await field(page, 'Verification code').fill(await codeSentTo(email, service));
  await tickAgreement(page);
  await button(page, 'Next').dblclick();
  await enterPerson(page, 'Ada Long');
  await button(page, 'Next').dblclick();
  await page.getByRole('button', {name: 'Business name'}).click();
  await field(page, 'Business name (English)').fill('Long Solar');
  await button(page, 'Save').dblclick();
  await button(page, 'Next').dblclick();
  await button(page, 'Finish and log in').dblclick();

  await field(page, 'Email').fill('group@vantrelo.test');
  await field(page, 'Password').fill(PASSWORD);
  await button(page, 'Log in').dblclick();
  await button(page, 'Confirm').dblclick();
  await openMine(page);
  await button(page, 'Log out').dblclick();
  await button(page, 'Exit').dblclick();
  await expect(button(page, 'Log in')).toBeVisible();

  const countRequests = (path: string) =>
    service.controls.requests.filter(request => request.path.endsWith(path)).length;
  // Registration, the password and the organisation need one token each, which makes 3. A single
  // doubled request would make it 4.
  expect({
    verificationCodes: countRequests('/captcha'),
    accounts: countRequests('/acc/register'),
    organisations: countRequests('/org/register'),
    'tokens for the verification code, the password and the organisation': countRequests('/oauth/token'),
    'sign-outs': countRequests('/oauth/logout'),
  }).toEqual({
    verificationCodes: 1,
    accounts: 1,
    organisations: 1,
    'tokens for the verification code, the password and the organisation': 3,
    'sign-outs': 1,
  });
});

test('a double tap on a card does not tick the checkbox that appears at the same position', async ({
  page,
}) => {
  await openSignIn(page);
  await startRegistration(page, 'Business users');
  const agreement = page.getByRole('checkbox');
  // Measured while the checkbox is displayed, because `boundingBox` returns null for a hidden
  // element, and the page with the cards does not show it.
  const position = (await agreement.boundingBox())!;
  await button(page, 'Back').click();
  await expect(agreement).toBeHidden();
  // The card ignores a second press within one second.
  await page.waitForTimeout(1000);

  // This position is on the card "Business users", which opens the page with the checkbox.
  await page.mouse.dblclick(position.x + position.width / 2, position.y + position.height / 2);
  // This also fails if the card has not opened its page, because the assertion needs an existing
  // checkbox.
  await expect(agreement).not.toBeChecked();
});

test('a double tap on "Back" closes only one page', async ({page}) => {
  await openSignIn(page);
  await startRegistration(page, 'Business users');
  // A new page ignores taps for 300 ms.
  await button(page, 'Back').click({trial: true});
  // `page.mouse` takes plain coordinates and, unlike `click` of a locator, does not wait for a
  // button to be ready.
  const back = (await button(page, 'Back').boundingBox())!;
  await page.mouse.dblclick(back.x + back.width / 2, back.y + back.height / 2);
  // Gives a second "Back" the time to take effect. Without this pause, the next line could pass
  // before another page closes.
  await page.waitForTimeout(500);
  await expect(button(page, 'Business users')).toBeVisible();
});

/** Taps `control` twice within 150 ms. By the second tap, `next` is displayed at the same position. */
async function tapTwice(page: Page, control: Locator, next: Locator) {
  // A new page ignores taps for 300 ms. Wait until then, because with a stopped clock, this time would never end.
  await control.click({trial: true});
  const {x, y, width, height} = (await control.boundingBox())!;
  // Clicks the position and not the element. A click on `control` would wait for it in vain after
  // the first tap has removed it.
  const tap = () => page.mouse.click(x + width / 2, y + height / 2);
  // From here on, the page's time does not depend on how long the browser takes to display `next`.
  await stopClock(page);
  await tap();
  await expect(control).toBeHidden();
  await expect(next).toBeVisible();
  // 150 ms lie within the 300 ms in which a new page ignores taps, so the second tap arrives while
  // `next` is displayed but has to ignore it.
  await page.clock.runFor(150);
  await tap();
  // Lets timers that the second tap may have started run out, so that their effects are there when
  // the caller checks.
  await page.clock.runFor(1000);
  await page.clock.resume();
}

test('a double tap on a plant count or on a retry button does not open the plant that appears under the finger', async ({
  page,
  service,
}) => {
  await steerClock(page);
  await openPlantList(page, 'installer@vantrelo.test');
  const plant = page.getByRole('button', {name: /kWp/}).first();
  await expect(plant).toBeVisible();
  service.controls.force({path: '/maintain-s/operating/station/v2/search', status: 500});
  await button(page, 'Refresh').press('Enter');
  await tapTwice(page, button(page, 'Loading failed. Click to try again'), plant);

  for (const count of ['Total number of power plants 54', 'There is an alarm 3']) {
    await page.getByRole('tab', {name: 'Outline'}).click();
    await tapTwice(page, button(page, count), plant);
  }
  await expect(page.getByRole('tab', {name: 'Monitor', selected: true})).toBeVisible();
  // A plant page would request a path with a number, such as `station/27`. The search for the list
  // does not match, because `v2` follows the slash there.
  expect(service.controls.requests.filter(({path}) => /station\/\d+/.test(path))).toEqual([]);
});

test('a double tap on a recent search shows the user it finds, but does not give them access to the plant', async ({
  page,
  service,
}) => {
  await steerClock(page);
  const {earlier, person} = await openEarlierSearch(page);
  await tapTwice(page, earlier, person);
  await expect(person).toBeVisible();
  expect(service.controls.requests.filter(({path}) => path.includes('addRelated'))).toEqual([]);
});

test('a double tap on "Search" leaves the focus in the text field of the search page', async ({page}) => {
  await steerClock(page);
  await openPlantList(page, 'owner@vantrelo.test');
  const keyword = page.getByRole('search').getByRole('textbox');
  await tapTwice(page, button(page, 'Search'), keyword);
  await expect(keyword).toBeFocused();
});
