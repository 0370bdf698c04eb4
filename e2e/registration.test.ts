/*
 * Goes through the registration of individual users and organisations, with the normal course as
 * well as interruptions: a wrong code, an address already in use, an expired verification, a lost
 * response and going back. Most tests prove an e-mail address or mobile number, accept the
 * agreement, enter a person and, for a business, go on to its details. They prepare or inspect the
 * service directly through `service.worlds.FOREIGN_1`, which holds the codes, sessions and
 * accounts that the pages work with.
 */
import type {Page} from '@playwright/test';
import {hashPassword} from '../service/world/people';
import {expect, NEW_PASSWORD, test} from './fixtures';
import {
  button,
  chooseCallingCode,
  codeSentTo,
  enterPerson,
  field,
  loseAnswerTo,
  openMine,
  openSignIn,
  passSlider,
  pressUntil,
  proveEmail,
  signIn,
  startRegistration,
  storedText,
  tickAgreement,
  toast,
} from './steps';

/**
 * Waits until the search has reduced the list to a single entry, so that the click cannot land on
 * a list that is still changing. The search text therefore has to match exactly one country.
 */
async function chooseCountry(page: Page, search: string, name: string) {
  await page.getByRole('button', {name: 'Country/region'}).click();
  await field(page, 'Please enter').fill(search);
  await expect(page.getByRole('radio')).toHaveCount(1);
  await page.getByRole('radio', {name}).click();
}

test('registers an individual user by e-mail after a wrong verification code, and signs them in', async ({
  page,
  service,
}) => {
  const email = 'ada@example.test';
  // Puts three codes for this address into the service, each sent one minute ago by the service's
  // own clock. The request below is thus the fourth, and the test passes the slider for it, which
  // the registration by mobile number does not need for its first code.
  const sentAt = service.worlds.FOREIGN_1.now() - 60_000;
  for (const code of ['111111', '222222', '333333']) {
    service.worlds.FOREIGN_1.codes.push({to: email, purpose: 'reg', code, sentAt});
  }
  await openSignIn(page);
  await startRegistration(page, 'Individual home users');
  await chooseCountry(page, 'ital', 'Italy');
  await expect(page.getByRole('button', {name: 'Country/region Italy'})).toBeVisible();

  await field(page, 'Email').fill(email);
  await button(page, 'Send verification code').click();
  await passSlider(page);
  await expect(page.getByRole('button', {name: /^\d+s$/})).toBeDisabled();
  // The three prepared codes and the new one make four. Without this wait, `codeSentTo` could run
  // before the new code exists.
  await expect.poll(() => service.worlds.FOREIGN_1.codes.length).toBe(4);

  await tickAgreement(page);
  await field(page, 'Verification code').fill('000000');
  await button(page, 'Next').click();
  await expect(toast(page, 'Incorrect verification code')).toBeVisible();
  await field(page, 'Verification code').fill(await codeSentTo(email, service));
  await button(page, 'Next').click();

  await enterPerson(page, 'Ada Long');
  await button(page, 'Next').click();
  await button(page, 'Finish and log in').click();
  // The page offers the country by name, but the account stores its code. If no account was
  // created, the value is undefined and the check fails as well.
  expect(service.worlds.FOREIGN_1.accounts.find(account => account.email === email)?.regArea).toBe('IT');
  await signIn(page, email, {password: NEW_PASSWORD});
  await openMine(page);
  await expect(page.getByText('Ada Long')).toBeVisible();
});

test('registers an organisation by mobile number, and signs in its administrator', async ({
  page,
  service,
}) => {
  await openSignIn(page);
  await startRegistration(page, 'Business users');
  await page.getByRole('tab', {name: 'By mobile number'}).click();
  await chooseCallingCode(page, 'Italy + 39');
  await field(page, 'Mobile').fill('3120000001');
  await button(page, 'Send verification code').click();
  // The service stores the number with its calling code and without a plus sign: 39 and 3120000001
  // become 393120000001.
  await field(page, 'Verification code').fill(await codeSentTo('393120000001', service));
  await button(page, 'Next').click();
  // The agreement has not been ticked here, so "Next" opens a dialog that asks for it. After
  // "Agree", the test presses "Next" once more.
  await page.getByRole('dialog').getByRole('button', {name: 'Agree', exact: true}).click();
  await button(page, 'Next').click();
  await enterPerson(page, 'Bruno Sala');
  await button(page, 'Next').click();

  await page.getByRole('button', {name: 'Business name'}).click();
  await field(page, 'Business name (English)').fill('Sala Solar');
  await button(page, 'Save').click();
  await page.getByRole('button', {name: 'Business region'}).click();
  await page.getByRole('radio', {name: 'Italy'}).click();
  await page.getByRole('button', {name: 'Type'}).click();
  await page.getByRole('radio', {name: 'Distributor'}).click();
  await expect(page.getByRole('button', {name: 'Business region Italy'})).toBeVisible();
  await button(page, 'Next').click();
  await button(page, 'Finish and log in').click();

  // The sign-in page does not take over the number from the registration, so the calling code and
  // the number are entered again.
  await page.getByRole('tab', {name: 'Mobile number'}).click();
  await chooseCallingCode(page, 'Italy + 39');
  await signIn(page, '3120000001', {by: 'Mobile number', password: NEW_PASSWORD});
  await openMine(page);
  await expect(page.getByText('Sala Solar')).toBeVisible();
});

test('rejects an e-mail address that another account uses', async ({page, service}) => {
  await openSignIn(page);
  await startRegistration(page, 'Individual home users');
  await chooseCountry(page, 'ital', 'Italy');
  await proveEmail(page, 'owner@vantrelo.test', service);
  await tickAgreement(page);
  // The address can be verified although it is taken; the error appears only at this step.
  await button(page, 'Next').click();
  await expect(toast(page, 'Email already registered')).toBeVisible();
});

test('keeps the entered data if the verification expires during a registration', async ({page, service}) => {
  const email = 'ada@example.test';
  await openSignIn(page);
  await startRegistration(page, 'Business users');
  await proveEmail(page, email, service);
  await tickAgreement(page);
  await button(page, 'Next').click();
  await enterPerson(page, 'Ada Long');
  // Ends all sessions of this data centre on the service while the page still shows the form, so
  // the next request comes with a verification that the service no longer knows.
  service.worlds.FOREIGN_1.sessions.clear();
  await button(page, 'Next').click();

  await expect(toast(page, 'Verification code expired')).toBeVisible();
  await expect(field(page, 'Email')).toHaveValue(email);
  // The e-mail page still holds its data, so "Next" is enough to return to the personal details,
  // where the name must still be there.
  await pressUntil(button(page, 'Next'), field(page, 'Confirm password'));
  await expect(field(page, 'Name')).toHaveValue('Ada Long');
  await pressUntil(button(page, 'Next'), page.getByRole('button', {name: 'Business name'}));
});

test('saves the corrected password if the first registration request got no response', async ({
  page,
  service,
}) => {
  const email = 'ada@example.test';
  await openSignIn(page);
  await startRegistration(page, 'Business users');
  await proveEmail(page, email, service);
  await tickAgreement(page);
  await button(page, 'Next').click();
  await enterPerson(page, 'Ada Long');
  // Replaces the password from `enterPerson` with a different one, so that the first and the
  // second attempt can be told apart in the stored account.
  await field(page, 'Login password').fill('Stormy-2026');
  await field(page, 'Confirm password').fill('Stormy-2026');
  await loseAnswerTo(page, '/acc/register');
  service.controls.force({method: 'PUT', path: '/user-s/acc/password/check/*', status: 500});
  await button(page, 'Next').click();
  await expect(toast(page, 'Network connection failed')).toBeVisible();

  // Enters `NEW_PASSWORD` this time. Continuing is not enough: the account may already exist from
  // the first attempt, so the check below compares the stored hash with that of the corrected
  // password.
  await enterPerson(page, 'Ada Long');
  await pressUntil(button(page, 'Next'), page.getByRole('button', {name: 'Business name'}));
  const account = service.worlds.FOREIGN_1.accounts.find(one => one.email === email);
  expect(account?.credentials[0]).toBe(hashPassword(NEW_PASSWORD));
});

test('going back in a registration clears the form and stores no token', async ({page, service}) => {
  const email = 'ada@example.test';
  const back = () => button(page, 'Back').click();
  await openSignIn(page);
  await startRegistration(page, 'Business users');
  await proveEmail(page, email, service);
  // Leaves after the e-mail address has been verified but before "Next"; the second time, the test
  // goes back from the personal details. Both must empty the form.
  await back();
  await button(page, 'Individual home users').click();
  await expect(field(page, 'Email')).toHaveValue('');

  await chooseCountry(page, 'ital', 'Italy');
  await proveEmail(page, email, service);
  await tickAgreement(page);
  await button(page, 'Next').click();
  await enterPerson(page, 'Ada Long');
  await back();
  await expect(field(page, 'Email')).toHaveValue('');
  await expect(button(page, 'Country/region Please select')).toBeVisible();
  // Both verifications were completed without a finished registration, so nothing in the stored
  // text may look like a signed-in user.
  expect(await storedText(page)).not.toContain('TOKEN');
});
