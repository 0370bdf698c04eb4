/** A service that is slow, out of reach, or no longer knows who asks. The user is told, and can go on. */
import type {Page} from '@playwright/test';
import {expect, steerClock, test} from './fixtures';
import {button, openMine, openSignIn, signIn, storedText, toast} from './steps';

const lostNetwork = 'Network connection failed';
const veil = (page: Page) => page.getByRole('progressbar', {name: 'Loading'});

test('a slow answer holds up the sign-in and nothing else', async ({page, service}) => {
  await openSignIn(page);
  service.controls.force({path: '/oauth2-s/oauth/token', delay: 1500});
  await signIn(page, 'owner@vantrelo.test');
  await expect(veil(page)).toBeVisible();
  await openMine(page);
  await expect(page.getByText('Elena Marsh')).toBeVisible();
  await expect(veil(page)).toBeHidden();
});

test('a service that never answers ends the wait, and the next attempt signs in', async ({page, context}) => {
  await steerClock(page);
  await openSignIn(page);
  const token = '**/oauth2-s/oauth/token';
  await context.route(token, () => undefined);
  await signIn(page, 'owner@vantrelo.test');
  await expect(veil(page)).toBeVisible();
  await page.clock.runFor(31_000);
  await expect(toast(page, lostNetwork)).toBeVisible();
  await expect(veil(page)).toBeHidden();

  await context.unroute(token);
  await button(page, 'Log in').click();
  await openMine(page);
  await expect(page.getByText('Elena Marsh')).toBeVisible();
});

test('without a network the start ends at sign-in, and the account is there again with it', async ({
  page,
  context,
}) => {
  await openSignIn(page);
  await signIn(page, 'owner@vantrelo.test');
  await openMine(page);
  await expect(page.getByText('Elena Marsh')).toBeVisible();

  const everything = /127\.0\.0\.1:401\d/;
  await context.route(everything, route => route.abort());
  await page.reload();
  await signIn(page, 'owner@vantrelo.test');
  await expect(toast(page, lostNetwork).first()).toBeVisible();

  await context.unroute(everything);
  await page.reload();
  await openMine(page);
  await expect(page.getByText('Elena Marsh')).toBeVisible();
});

test('a page whose first scripts cannot be fetched says so, and fetches them again', async ({
  page,
  context,
}) => {
  const scripts = '**/*.js';
  await context.route(scripts, route => route.abort());
  await page.goto('/');
  await expect(page.getByRole('alert')).toContainText(lostNetwork);
  await context.unroute(scripts);
  await expect(button(page, 'Agree and continue')).toBeVisible();
  await expect(page.getByRole('alert')).toBeHidden();
});

test('a browser that refuses to store anything lets people sign in', async ({page}) => {
  await page.addInitScript(() =>
    Object.defineProperty(window, 'localStorage', {
      get() {
        throw new DOMException('Storage is off.', 'SecurityError');
      },
    }),
  );
  await openSignIn(page);
  await signIn(page, 'installer@vantrelo.test');
  await openMine(page);
  await expect(page.getByText('Feld Solar')).toBeVisible();
  await button(page, 'Log out').click();
  await button(page, 'Exit').click();
  await expect(button(page, 'Log in')).toBeVisible();
});

async function enterHome(page: Page) {
  await signIn(page, 'installer@vantrelo.test');
  await openMine(page);
  await expect(page.getByText('Feld Solar')).toBeVisible();
}

test('a change of view with a token that has expired ends at sign-in', async ({page, service}) => {
  await openSignIn(page);
  await enterHome(page);
  // What the page asks for as it opens comes before that.
  const answers = ['/org/my', '/org/login-user'].map(path =>
    page.waitForResponse(answer => answer.url().includes(path)),
  );
  await button(page, 'Switch view').click();
  await Promise.all(answers);
  service.worlds.FOREIGN_1.sessions.clear();
  await page.getByRole('radio', {name: 'Personal view'}).click();
  await expect(button(page, 'Log in')).toBeVisible();
  await expect.poll(() => storedText(page)).not.toContain('TOKEN');
  await enterHome(page);
});

test('the next start with a token that has expired ends at sign-in', async ({page, service}) => {
  await openSignIn(page);
  await enterHome(page);
  service.worlds.FOREIGN_1.sessions.clear();
  await page.reload();
  await enterHome(page);
});

test('a sign-in that the service ends at once opens nothing', async ({page, service}) => {
  await openSignIn(page);
  const ended = {status: 401, body: {code: 'quorvane_token_invalid'}};
  service.controls.force({path: '/user-s/acc/org/login-user', ...ended});
  await signIn(page, 'installer@vantrelo.test');
  await expect(toast(page, 'Please try again later')).toBeVisible();
  await expect(button(page, 'Log in')).toBeVisible();
  expect(await storedText(page)).not.toContain('TOKEN');
});
