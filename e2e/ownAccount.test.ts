/*
 * Covers what users can change about their own account: the e-mail address, the temperature unit,
 * and cancellation. Many buttons are pressed twice in quick succession, and the tests then count
 * the requests or codes at the simulated service, because the user interface alone would not
 * reveal a duplicate. Where an account is changed or cancelled, signing in again shows which data
 * centre still knows it.
 */
import type {Page} from '@playwright/test';
import {expect, PASSWORD, steerClock, test} from './fixtures';
import {
  button,
  codeSentTo,
  field,
  openMine,
  openSignIn,
  passSlider,
  plantRow,
  signIn,
  storedText,
  toast,
} from './steps';

/**
 * The message if only the other data centre has an account with this name. Both have all demonstration accounts, until
 * a test changes one.
 */
const otherDataCentreToast = (page: Page) => toast(page, 'data center');

const openSecurity = async (page: Page) => {
  await openMine(page);
  await button(page, 'Account and security').click();
};

test('sends one verification code for a new e-mail address, and then accepts only that address at sign-in', async ({
  page,
  service,
}) => {
  await openSignIn(page);
  await signIn(page, 'owner@vantrelo.test');
  await openSecurity(page);
  await page.getByRole('button', {name: 'Email'}).click();

  // Without a dot in the domain, the address is rejected by its format, so no code may be sent for
  // it.
  await field(page, 'Email').fill('elena@marsh');
  await button(page, 'Send verification code').click();
  await expect(toast(page, 'Incorrect email format')).toBeVisible();
  await field(page, 'Email').fill('elena@marsh.test');
  // The first request for a code is refused with status 429. The test then has to pass the slider
  // before the code is sent.
  service.controls.force({path: '/user-s/acc/user/email/elena@marsh.test/captcha', status: 429});
  await button(page, 'Send verification code').dblclick();
  await passSlider(page);
  await field(page, 'Verification code').fill(await codeSentTo('elena@marsh.test', service));
  // While the button counts down the seconds, no further code can be requested.
  await expect(page.getByRole('button', {name: /^\d+s$/})).toBeDisabled();
  await button(page, 'OK').dblclick();

  await expect(page.getByRole('button', {name: 'Email elena@marsh.test'})).toBeVisible();
  // Neither the double click nor the repetition after the slider may produce a second code.
  expect(service.worlds.FOREIGN_1.codes).toHaveLength(1);
  const changes = service.controls.requests.filter(({path}) => path.includes('/acc/my/email/'));
  expect(changes).toHaveLength(1);

  await button(page, 'Back').click();
  await button(page, 'Log out').click();
  await button(page, 'Exit').click();
  // The old address is no longer known here, but the other data centre still has it, which
  // explains the particular message.
  await signIn(page, 'owner@vantrelo.test');
  await expect(otherDataCentreToast(page)).toBeVisible();
  await signIn(page, 'elena@marsh.test');
  await openMine(page);
  await expect(page.getByText('Elena Marsh')).toBeVisible();
});

test('keeps the old temperature unit if saving fails, and otherwise shows the weather in the new one', async ({
  page,
  service,
}) => {
  await openSignIn(page);
  await signIn(page, 'owner@vantrelo.test');
  await plantRow(page, 'Marsh family home').click();
  // Records the unit before the change, so that the check at the end proves a difference.
  await expect(page.getByRole('button', {name: /℃/})).toBeVisible();
  await button(page, 'Back').click();

  await openMine(page);
  await button(page, 'Preferences').click();
  const fahrenheit = page.getByRole('radio', {name: 'Fahrenheit'});
  // Only the first attempt to save fails. The selection has to return to Celsius, because that is
  // what the service still holds.
  service.controls.force({method: 'POST', path: '/user-s/acc/my/config', status: 500, body: {}});
  await fahrenheit.click();
  await expect(toast(page, 'Server error')).toBeVisible();
  await expect(page.getByRole('radio', {checked: true})).toHaveText(/Celsius/);

  await fahrenheit.click();
  await expect(fahrenheit).toBeHidden();
  await page.getByRole('tab', {name: 'Monitor'}).click();
  await plantRow(page, 'Marsh family home').click();
  await expect(page.getByRole('button', {name: /℉/})).toBeVisible();
});

test('cancels an account only once, and shows the result even if the user leaves the page before the response arrives', async ({
  page,
  context,
  service,
}) => {
  // The test moves the clock forward later, so it has to control the clock before the application
  // starts its timers.
  await steerClock(page);
  await openSignIn(page);
  await signIn(page, 'karl@vantrelo.test');
  await openSecurity(page);
  await button(page, 'Cancel an account').click();
  await page.getByRole('checkbox').click();
  await button(page, 'Confirm cancellation').dblclick();
  await button(page, 'Cancel').dblclick();

  await button(page, 'Switch to email authentication').click();
  await button(page, 'Send verification code').dblclick();
  await field(page, 'Verification code').fill(await codeSentTo('karl@vantrelo.test', service));
  await field(page, 'Login password').fill('Wrong-2024');
  await button(page, 'Complete').click();
  await expect(toast(page, 'Incorrect password')).toBeVisible();
  // After a wrong password, the focus returns to the field, ready for another attempt.
  await expect(field(page, 'Login password')).toBeFocused();
  await field(page, 'Login password').fill(PASSWORD);
  // The password is correct now, but the code is reported as expired. This attempt is the 400 in
  // the list at the end.
  service.controls.force({path: '/user-s/cancel/1022', status: 400, body: {code: 'CAPTCHA_EXPIRE'}});
  await button(page, 'Complete').click();
  await expect(toast(page, 'Verification code expired')).toBeVisible();

  let release = () => {};
  // The executor of a promise runs immediately, so `release` already holds the real function when
  // this line is done.
  const isReleased = new Promise<void>(resolve => (release = resolve));
  const CANCELLATION = /\/user-s\/cancel\/\d+$/;
  // Holds back a single cancellation until `release` is called, and then passes it on to the
  // simulated service.
  await context.route(CANCELLATION, async route => isReleased.then(() => route.fallback()), {times: 1});
  // Start waiting before the click, because the request could otherwise be sent before anyone
  // listens.
  const sent = page.waitForRequest(CANCELLATION);
  await button(page, 'Complete').dblclick();
  await sent;
  // The loading overlay disappears after ten seconds, although the request is still pending.
  await page.clock.runFor(15_000);
  // Without the overlay, the disabled button is what prevents a second cancellation.
  await expect(button(page, 'Complete')).toBeDisabled();
  await button(page, 'Back').click();
  release();

  await expect(page.getByText('Account cancelled')).toBeVisible();
  // Going back must not lead into the pages of an account that no longer exists.
  await page.goBack();
  await expect(page.getByText('Account cancelled')).toBeVisible();
  const stored = JSON.parse(await storedText(page));
  // No token, push setting or account type may remain on the device after the cancellation.
  expect(Object.keys(stored).filter(key => /TOKEN|PUSH|_account_type/i.test(key))).toEqual([]);

  await button(page, 'OK').dblclick();
  await expect(field(page, 'Email')).toHaveValue('');
  await signIn(page, 'karl@vantrelo.test');
  await expect(otherDataCentreToast(page)).toBeVisible();
  const cancellations = service.controls.requests.filter(({path}) => CANCELLATION.test(path));
  // The 400 is the expired code and the 200 the real cancellation. A third entry would mean that a
  // double click was sent twice.
  expect(cancellations.map(({status}) => status)).toEqual([400, 200]);
});
