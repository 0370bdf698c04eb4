/** Signing in, and what the next start makes of it. */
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

test('by e-mail to the personal view, which the next start restores', async ({page}) => {
  await openSignIn(page);
  await signIn(page, 'owner@vantrelo.test');
  await openMine(page);
  await expect(page.getByText('Elena Marsh')).toBeVisible();

  await page.reload();
  await openMine(page);
  await expect(page.getByText('Elena Marsh')).toBeVisible();
});

test('by mobile number to the only organisation, which the next start restores after a moment', async ({
  page,
}) => {
  await openSignIn(page);
  await page.getByRole('tab', {name: 'Mobile number'}).click();
  await chooseCallingCode(page, 'United Kingdom + 44');
  await signIn(page, '7700900002', {by: 'Mobile number'});
  await openMine(page);
  await expect(page.getByText('Feld Solar')).toBeVisible();

  await page.reload();
  await expect(page.getByRole('button', {name: 'Skip'})).toBeVisible();
  await openMine(page);
  await expect(page.getByText('Feld Solar')).toBeVisible();
});

test('by user name to one of three organisations; the next start can be cut short', async ({page}) => {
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
  await expect(page.getByText('Lago Rooftops')).toBeVisible({timeout: 1000});
});

test('a refused sign-in says why and leaves nothing behind', async ({page}) => {
  await openSignIn(page);
  await signIn(page, 'owner@vantrelo.test', {password: 'Rainy-2024'});
  await expect(toast(page, 'Incorrect username or password')).toBeVisible();
  expect(await storedText(page)).not.toMatch(/TOKEN|owner/);
});

test('an account in the other data centre signs in after a change of the region', async ({page, service}) => {
  const {FOREIGN_1: international} = service.worlds;
  international.accounts = international.accounts.filter(({username}) => username !== 'owner');
  await openSignIn(page, 'International');
  await signIn(page, 'owner@vantrelo.test');
  await expect(toast(page, 'Please change data center')).toBeVisible();

  await button(page, 'Region: International').click();
  await page.getByRole('radio', {name: 'Chinese mainland'}).click();
  await button(page, 'OK').click();
  await button(page, 'Log in').click();
  await openMine(page);
  await expect(page.getByText('Elena Marsh')).toBeVisible();
});

test('after too many wrong passwords the slider has to be passed', async ({page, service}) => {
  for (const account of service.worlds.FOREIGN_1.accounts) account.failedSignIns = 5;
  service.controls.force({path: '/slider/nc.js', status: 503});
  await openSignIn(page);
  await signIn(page, 'owner@vantrelo.test');
  const verify = button(page, 'Click the button to verify');
  const failure = toast(page, 'Verification failed');
  await expect(failure).toBeVisible();
  await expect(failure).toBeHidden();
  await expect(button(page, 'Log in')).toBeDisabled();

  await verify.click();
  await expect(failure).toBeVisible();
  await expect(failure).toBeHidden();
  await button(page, 'Close').click();

  await verify.click();
  await (await pageInFrame(page)).getByRole('slider').click();
  await expect(failure).toBeVisible();
  await passSlider(page);
  await expect(button(page, 'Verification Succeeded')).toBeVisible();
  await button(page, 'Log in').click();
  await openMine(page);
  await expect(page.getByText('Elena Marsh')).toBeVisible();
});

test('the chosen data centre says whether the slider is needed', async ({page, service}) => {
  await openSignIn(page, 'International');
  const asked = () =>
    service.controls.requests.filter(({path}) => path.endsWith('/slide-verify/enable')).at(-1)?.dataCentre;
  await expect.poll(asked).toBe('FOREIGN_1');
});
