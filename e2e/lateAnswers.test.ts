/** Answers that come when somebody else is signed in, or nobody, and answers that are none. */
import type {BrowserContext, Page} from '@playwright/test';
import {expect, steerClock, test} from './fixtures';
import {button, openSignIn, signIn, storedText, toast, openMine} from './steps';

const TOKEN = '**/oauth2-s/oauth/token';

/** Keeps the answer to the next change of view until the returned function lets it go. */
async function holdNextToken(context: BrowserContext) {
  // The empty function only fills the variable until the promise is built. A promise runs its
  // executor at once, so the real resolver is in place before anyone can call letGo.
  let letGo = () => {};
  const held = new Promise<void>(resolve => (letGo = resolve));
  // Only one matching request is held. Call this after the sign-in and right before the press that
  // is meant to wait, or an earlier token request would use it up.
  await context.route(TOKEN, async route => held.then(() => route.fallback()), {times: 1});
  return async (page: Page) => {
    // The wait has to begin before the request is let go, or a quick answer could pass unseen and
    // the wait would never end.
    const answered = page.waitForResponse(TOKEN);
    letGo();
    await answered;
    // The requests that follow the new token have to settle too, before the caller looks at the
    // page.
    await page.waitForLoadState('networkidle');
  };
}

/** The loading veil gives up before the service does. */
const waitForVeil = (page: Page) => page.clock.runFor(12_000);

test.beforeEach(async ({page}) => {
  // The clock is taken over before the page opens, because expectHeld later runs the page's timers
  // 12 seconds ahead.
  await steerClock(page);
  await openSignIn(page);
});

/** Neither the way back nor the keyboard leads anywhere, however long it takes. */
async function expectHeld(page: Page) {
  // The time limit has to pass first, so that the steps below meet a page that has already waited
  // longer than the veil would. Tab and Enter would press whatever control can still be reached
  // behind the dialog.
  await waitForVeil(page);
  await page.goBack();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('dialog', {name: 'Loading'})).toBeVisible();
}

test('a change of view holds who has asked for it until it has ended', async ({page, context}) => {
  await signIn(page, 'installer@vantrelo.test');
  await openMine(page);
  await button(page, 'Switch view').click();
  const answer = await holdNextToken(context);
  await page.getByRole('radio', {name: 'Personal view'}).click();
  await expectHeld(page);

  await answer(page);
  await expect(button(page, 'Log out')).toBeVisible();
  await expect(page.getByText('Jonas Feld')).toBeVisible();
  // The missing organisation name shows that the view itself has changed, and not only that the
  // dialog has closed.
  await expect(page.getByText('Feld Solar')).toHaveCount(0);
});

test('so does the choice of an organisation at the sign-in', async ({page, context}) => {
  await signIn(page, 'group@vantrelo.test');
  await expect(button(page, 'Confirm')).toBeVisible();
  const answer = await holdNextToken(context);
  await button(page, 'Confirm').click();
  await expectHeld(page);

  await answer(page);
  await openMine(page);
  await expect(page.getByText('Tanaka Energy')).toBeVisible();
});

test('a web page in place of an answer leaves the rest in working order', async ({page, context}) => {
  // A fulfilled route answers with status 200 unless told otherwise, so the application sees a
  // success whose body is not JSON. The header lets the page read the answer across origins.
  await context.route(/\/acc\/(org\/my|my\/config)|listPhonePrefix/, route =>
    route.fulfill({
      contentType: 'text/html',
      headers: {'access-control-allow-origin': '*'},
      body: '<!DOCTYPE html><title>Welcome to our network</title>',
    }),
  );
  await page.getByRole('tab', {name: 'Mobile number'}).click();
  // Matches a button whose name ends in a dialling code, such as "(+49)" or "(+ 49)". The code
  // must be offered even though the list of prefixes came back as a web page.
  await page.getByRole('button', {name: /\+ ?\d+\)$/}).click();
  await button(page, 'Back').click();
  await signIn(page, 'owner@vantrelo.test');
  await openMine(page);
  await expect(page.getByText('Elena Marsh')).toBeVisible();
});

test('a member gets in without the list of organisations, and enters his own once it is there', async ({
  page,
  service,
}) => {
  // Two requests for the list fail. The choice of the organisation further down needs a later one
  // that succeeds.
  service.controls.force({path: '/user-s/acc/org/my', status: 500, times: 2});
  await signIn(page, 'installer@vantrelo.test');
  await expect(toast(page, 'Server error')).toBeVisible();
  await openMine(page);
  await button(page, 'Switch view').click();
  await page.getByRole('radio', {name: 'Feld Solar'}).click();
  await expect(button(page, 'Log out')).toBeVisible();
  await expect(page.getByText('Feld Solar')).toBeVisible();
});

test('a sign-in without a token opens nothing', async ({page, service}) => {
  // The answer counts as a success by its status but carries no access token, so the application
  // has to look into the body before it opens or stores anything.
  service.controls.force({path: '/oauth2-s/oauth/token', body: {token_type: 'Bearer'}});
  await signIn(page, 'owner@vantrelo.test');
  await expect(toast(page, 'Server error')).toBeVisible();
  await expect(button(page, 'Log in')).toBeVisible();
  expect(await storedText(page)).not.toContain('TOKEN');
});
