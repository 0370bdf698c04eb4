/** A service that is slow, out of reach, or no longer knows who asks. The user is told, and can go on. */
import type {Page} from '@playwright/test';
import type {Installation} from '../service/installation';
import {expect, NEW_PASSWORD, test} from './fixtures';
import {
  button,
  enterPerson,
  field,
  openSignIn,
  proveEmail,
  signIn,
  startRegistration,
  storedText,
  tickAgreement,
  toast,
  openMine,
} from './steps';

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
  await page.clock.install();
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

type Road = {
  before: (page: Page, service: Installation) => Promise<unknown>;
  step: (page: Page) => Promise<unknown>;
};

async function enterHome(page: Page) {
  await signIn(page, 'installer@vantrelo.test');
  await openMine(page);
  await expect(page.getByText('Feld Solar')).toBeVisible();
}

const next = (page: Page) => button(page, 'Next').click();

const roads: Record<string, Road> = {
  'a change of view': {
    before: async page => {
      await enterHome(page);
      await openMine(page);
      await button(page, 'Switch view').click();
    },
    step: page => page.getByRole('radio', {name: 'Personal view'}).click(),
  },
  'a registration': {
    before: async (page, service) => {
      await startRegistration(page, 'Business users');
      await proveEmail(page, 'ada@example.test', service);
      await tickAgreement(page);
      await next(page);
      await enterPerson(page, 'Ada Long');
    },
    step: next,
  },
  'a recovery': {
    before: async (page, service) => {
      await button(page, 'Forgot password?').click();
      await proveEmail(page, 'owner@vantrelo.test', service);
      await next(page);
      await field(page, 'New password').fill(NEW_PASSWORD);
      await field(page, 'Input again').fill(NEW_PASSWORD);
    },
    step: next,
  },
};

for (const [name, {before, step}] of Object.entries(roads)) {
  test(`${name} with a token that has expired ends at sign-in`, async ({page, service}) => {
    await openSignIn(page);
    await before(page, service);
    service.worlds.FOREIGN_1.sessions.clear();
    await step(page);
    await expect(button(page, 'Log in')).toBeVisible();
    await expect.poll(() => storedText(page)).not.toContain('TOKEN');

    // Nothing of what was typed waits for whoever comes next.
    await startRegistration(page, 'Business users');
    await proveEmail(page, 'bruno@example.test', service);
    await tickAgreement(page);
    await next(page);
    await expect(field(page, 'Name')).toHaveValue('');
    await expect(field(page, 'Login password')).toHaveValue('');
  });
}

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
