/** A double tap does one thing, also where something else lies under the finger by then. */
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

test('registration, sign-in and sign-out', async ({page, service}) => {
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

  const arrived = (path: string) =>
    service.controls.requests.filter(request => request.path.endsWith(path)).length;
  expect({
    codes: arrived('/captcha'),
    people: arrived('/acc/register'),
    organisations: arrived('/org/register'),
    'tokens for the code, the password and the organisation': arrived('/oauth/token'),
    'ends of a sign-in': arrived('/oauth/logout'),
  }).toEqual({
    codes: 1,
    people: 1,
    organisations: 1,
    'tokens for the code, the password and the organisation': 3,
    'ends of a sign-in': 1,
  });
});

test('the second tap never reaches the page that the first one opens', async ({page}) => {
  await openSignIn(page);
  await startRegistration(page, 'Business users');
  const agreement = page.getByRole('checkbox');
  const place = (await agreement.boundingBox())!;
  await button(page, 'Back').click();
  await expect(agreement).toBeHidden();
  // The card takes one press a second.
  await page.waitForTimeout(1000);

  // The card of the business users lies where the tick box will be.
  await page.mouse.dblclick(place.x + place.width / 2, place.y + place.height / 2);
  await expect(agreement).not.toBeChecked();
});

test('two taps on Back leave one page', async ({page}) => {
  await openSignIn(page);
  await startRegistration(page, 'Business users');
  const back = (await button(page, 'Back').boundingBox())!;
  // The page has just come, and takes no taps yet.
  await page.waitForTimeout(500);
  await page.mouse.dblclick(back.x + back.width / 2, back.y + back.height / 2);
  await page.waitForTimeout(500);
  await expect(button(page, 'Business users')).toBeVisible();
});

/** Two taps within a moment of the application's clock, the second one where `next` lies by then. */
async function tapTwice(page: Page, control: Locator, next: Locator) {
  const {x, y, width, height} = (await control.boundingBox())!;
  const tap = () => page.mouse.click(x + width / 2, y + height / 2);
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 1000));
  await tap();
  await expect(control).toBeHidden();
  await expect(next).toBeVisible();
  await page.clock.runFor(150);
  await tap();
  await page.clock.runFor(1000);
  await page.clock.resume();
}

test('a count and another try open no plant that takes their place', async ({page, service}) => {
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
  expect(service.controls.requests.filter(({path}) => /station\/\d+/.test(path))).toEqual([]);
});

test('an earlier search gives the plant to nobody who takes its place', async ({page, service}) => {
  await steerClock(page);
  const {earlier, person} = await openEarlierSearch(page);
  await tapTwice(page, earlier, person);
  await expect(person).toBeVisible();
  expect(service.controls.requests.filter(({path}) => path.includes('addRelated'))).toEqual([]);
});

test('a second tap leaves the field of the page that opens ready to be typed in', async ({page}) => {
  await steerClock(page);
  await openPlantList(page, 'owner@vantrelo.test');
  const keyword = page.getByRole('search').getByRole('textbox');
  await tapTwice(page, button(page, 'Search'), keyword);
  await expect(keyword).toBeFocused();
});
