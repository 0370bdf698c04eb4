/*
 * Signs in by e-mail address, mobile number and username, and checks what remains after a reload,
 * which stands for a restart of the app. Other tests cover failures: a wrong password, an account
 * that exists only in the other data centre, and the slider verification. They change accounts in
 * `service.worlds` or force responses before the page is opened, so that the first sign-in already
 * meets the changed state.
 */
import {expect, test} from './fixtures';
import {
  button,
  chooseCallingCode,
  openSignIn,
  pageInFrame,
  passSlider,
  signIn,
  storedText,
  toast,
  openMine,
} from './steps';

test('signs in by e-mail, and restores the personal view after a restart', async ({page}) => {
  await openSignIn(page);
  await signIn(page, 'owner@vantrelo.test');
  await openMine(page);
  await expect(page.getByText('Elena Marsh')).toBeVisible();

  await page.reload();
  await openMine(page);
  await expect(page.getByText('Elena Marsh')).toBeVisible();
});

test('signs in by mobile number, and restores the organisation view after a restart', async ({page}) => {
  await openSignIn(page);
  await page.getByRole('tab', {name: 'Mobile number'}).click();
  await chooseCallingCode(page, 'United Kingdom + 44');
  await signIn(page, '7700900002', {by: 'Mobile number'});
  await openMine(page);
  await expect(page.getByText('Feld Solar')).toBeVisible();

  await page.reload();
  // The reload leads to a screen with "Skip" here, so the test makes sure that the restart has
  // really begun before it opens "Mine".
  await expect(page.getByRole('button', {name: 'Skip'})).toBeVisible();
  await openMine(page);
  await expect(page.getByText('Feld Solar')).toBeVisible();
});

test('signs in by username to one of three organisations, and lets the user skip the countdown that appears after a restart', async ({
  page,
}) => {
  await openSignIn(page);
  await signIn(page, 'group', {by: 'Username'});
  await page.getByRole('radio', {name: 'Lago Rooftops'}).click();
  await button(page, 'Confirm').click();
  await openMine(page);
  await expect(page.getByText('Lago Rooftops')).toBeVisible();
  await expect(page.getByText('Select a business')).toBeHidden();

  await page.reload();
  await page.getByRole('button', {name: 'Skip'}).click();
  await openMine(page);
  // The short limit makes the test fail if the organisation appears only after a longer wait.
  await expect(page.getByText('Lago Rooftops')).toBeVisible({timeout: 1000});
});

test('shows an error for a wrong password, and stores neither a token nor the account', async ({page}) => {
  await openSignIn(page);
  await signIn(page, 'owner@vantrelo.test', {password: 'Rainy-2024'});
  await expect(toast(page, 'Incorrect username or password')).toBeVisible();
  // Looks for the entered name as well as a token, since a failed attempt must leave neither
  // behind.
  expect(await storedText(page)).not.toMatch(/TOKEN|owner/);
});

test('suggests the other data centre if the account exists only there, and signs in after the user has selected it', async ({
  page,
  service,
}) => {
  const {FOREIGN_1: international} = service.worlds;
  // Removes the account from this data centre only; the one for the Chinese mainland keeps it and
  // can accept the same sign-in later.
  international.accounts = international.accounts.filter(({username}) => username !== 'owner');
  await openSignIn(page, 'International');
  await signIn(page, 'owner@vantrelo.test');
  await expect(toast(page, 'Please change data center')).toBeVisible();

  await button(page, 'Region: International').click();
  await page.getByRole('radio', {name: 'Chinese mainland'}).click();
  await button(page, 'OK').click();
  // The e-mail address and password are not entered again, so the form has to keep them when the
  // region changes.
  await button(page, 'Log in').click();
  await openMine(page);
  await expect(page.getByText('Elena Marsh')).toBeVisible();
});

test('requires the slider verification after too many wrong passwords, and shows an error if it fails', async ({
  page,
  service,
}) => {
  // Gives every account enough failed attempts for the service to demand the slider, even though
  // the password entered below is correct.
  for (const account of service.worlds.FOREIGN_1.accounts) account.failedSignIns = 5;
  service.controls.force({path: '/slider/nc.js', status: 503});
  await openSignIn(page);
  await signIn(page, 'owner@vantrelo.test');
  const verify = button(page, 'Click the button to verify');
  const failure = toast(page, 'Verification failed');
  await expect(failure).toBeVisible();
  // Waits for the message to go away each time. Otherwise the next check could be satisfied by the
  // old message instead of a new failure.
  await expect(failure).toBeHidden();
  await expect(button(page, 'Log in')).toBeDisabled();

  await verify.click();
  await expect(failure).toBeVisible();
  await expect(failure).toBeHidden();
  await button(page, 'Close').click();

  await verify.click();
  // A click on the slider does not drag it to the end, so this attempt fails inside the loaded
  // frame, unlike the first one, where the script is not delivered. `passSlider` then completes
  // the verification in the same frame.
  await (await pageInFrame(page)).getByRole('slider').click();
  await expect(failure).toBeVisible();
  await passSlider(page);
  await expect(button(page, 'Verification Succeeded')).toBeVisible();
  await button(page, 'Log in').click();
  await openMine(page);
  await expect(page.getByText('Elena Marsh')).toBeVisible();
});

test('asks the selected data centre whether the slider verification is required', async ({page, service}) => {
  await openSignIn(page, 'International');
  // Takes the latest request, as an earlier one may have gone to another data centre. It is
  // undefined until there is a request, and the poll goes on.
  const getDataCentre = () =>
    service.controls.requests.filter(({path}) => path.endsWith('/slide-verify/enable')).at(-1)?.dataCentre;
  await expect.poll(getDataCentre).toBe('FOREIGN_1');
});
