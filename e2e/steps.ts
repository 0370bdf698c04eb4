/** Steps that several journeys share. They find controls by their roles and labels, as screen readers do. */
import type {Locator, Page} from '@playwright/test';
import type {Installation} from '../service/installation';
import {expect, NEW_PASSWORD, PASSWORD} from './fixtures';

export const button = (page: Page, name: string) => page.getByRole('button', {name, exact: true});
export const field = (page: Page, name: string) => page.getByRole('textbox', {name, exact: true});
/** A plant in the plant list. Its label contains the name, followed by the status and values. */
export const plantRow = (page: Page, name: string) =>
  page.getByRole('button', {name: new RegExp(`^${name}(,|$)`)});
/**
 * Clicks `control` until `effect` is visible. Many controls ignore a second press within one second, as protection
 * against double taps.
 */
export const pressUntil = (control: Locator, effect: Locator) =>
  expect(async () => {
    await control.click({timeout: 1000}).catch(() => undefined);
    await expect(effect).toBeVisible({timeout: 1000});
  }).toPass();

export const toast = (page: Page, text: string | RegExp) => page.getByRole('alert').filter({hasText: text});

/** Opens the application for the first time, accepts the agreement, selects an area and waits for the sign-in page. */
export async function openSignIn(page: Page, area = 'International') {
  await page.goto('/');
  await button(page, 'Agree and continue').click();
  const region = page.getByRole('radio', {name: area});
  // The area page opens automatically when the data centres are loaded. If that takes too long, open it.
  await region.waitFor({timeout: 10_000}).catch(() => button(page, 'Region').click());
  await region.click();
  await button(page, 'OK').click();
  await expect(button(page, 'Log in')).toBeVisible();
}

/** Opens the tab "My", which shows the account of the user. */
export const openMine = (page: Page) => page.getByRole('tab', {name: 'My', exact: true}).click();

type SignIn = {by?: 'Email' | 'Mobile number' | 'Username'; password?: string};

export async function signIn(page: Page, account: string, {by = 'Email', password = PASSWORD}: SignIn = {}) {
  await page.getByRole('tab', {name: by}).click();
  await field(page, by).fill(account);
  await field(page, 'Password').fill(password);
  await button(page, 'Log in').click();
}

/** Selects the country of a mobile number, such as "Italy + 39". */
export async function chooseCallingCode(page: Page, country: string) {
  await page.getByRole('button', {name: /\+ ?\d+\)$/}).click();
  const row = page.getByRole('radio', {name: country});
  await expect(async () => {
    // The list renders further rows only when the user scrolls.
    await page.getByRole('radio').last().scrollIntoViewIfNeeded();
    await expect(row).toBeVisible({timeout: 500});
  }).toPass();
  await row.click();
  await expect(page.getByRole('button', {name: /\+ ?\d+\)$/})).toContainText(country.split(' + ')[0]!);
}

/**
 * Drops the response to the next request whose address ends with `end`, except GET requests. The service executes the
 * request, but the application only sees a connection error.
 */
export const loseAnswerTo = (page: Page, end: string) =>
  page.evaluate(ending => {
    const {fetch} = window;
    window.fetch = async (address, options) => {
      const response = await fetch(address, options);
      if (options?.method === 'GET' || !String(address).endsWith(ending)) return response;
      window.fetch = fetch;
      throw new TypeError('Failed to fetch');
    };
  }, end);

const readCodes = new WeakSet<object>();

/**
 * Waits for a verification code that the international data centre sends to an e-mail address or mobile number, and
 * returns it. Each code is returned only once.
 */
export async function codeSentTo(address: string, {worlds}: Installation): Promise<string> {
  const find = () => worlds.FOREIGN_1.codes.findLast(sent => sent.to === address && !readCodes.has(sent));
  await expect.poll(find).toBeDefined();
  const sent = find()!;
  readCodes.add(sent);
  return sent.code;
}

/** Opens the first form of the registration from the sign-in page. */
export async function startRegistration(page: Page, kind: 'Individual home users' | 'Business users') {
  await button(page, 'Register').click();
  await button(page, kind).click();
}

/** Enters an e-mail address, requests a verification code for it, and enters the code. */
export async function proveEmail(page: Page, email: string, service: Installation) {
  await field(page, 'Email').fill(email);
  await button(page, 'Send verification code').click();
  await field(page, 'Verification code').fill(await codeSentTo(email, service));
}

export const tickAgreement = (page: Page) =>
  page.getByRole('checkbox', {name: 'I have read and agree to:'}).click();

/** Fills in the name and the password of a new user in the registration form. */
export async function enterPerson(page: Page, name: string) {
  await field(page, 'Name').fill(name);
  await field(page, 'Login password').fill(NEW_PASSWORD);
  await field(page, 'Confirm password').fill(NEW_PASSWORD);
}

/**
 * Returns the web page in the frame of the current screen, as soon as users can tap it. New dialogs and screens block
 * taps for a short time. Playwright does not notice that, because it only checks for obstacles inside the frame.
 */
export async function pageInFrame(page: Page) {
  const frame = page.locator('iframe');
  const isReachable = () =>
    frame.evaluate(element => {
      const {x, y, width} = element.getBoundingClientRect();
      // Test a point at the top, because the lower part may be outside the window.
      return document.elementFromPoint(x + width / 2, y + 8) === element;
    });
  await expect.poll(isReachable).toBe(true);
  return frame.contentFrame();
}

/** Passes the slider verification that is open. */
export const passSlider = async (page: Page) => (await pageInFrame(page)).getByRole('slider').fill('100');

/** Returns everything that the application has stored in the browser, as JSON. */
export const storedText = (page: Page) => page.evaluate(() => JSON.stringify({...localStorage}));

/** Opens the application for the first time, signs in and opens the plant list. */
export async function openPlantList(page: Page, account: string) {
  await openSignIn(page);
  await signIn(page, account);
  await page.getByRole('tab', {name: 'Monitor'}).click();
}

/**
 * Opens the page on which an installer searches for a user to give them access to a plant. The page lists one recent
 * search, "Elena" (`earlier`). A tap on it finds Elena Marsh, who appears at the same position (`person`).
 */
export async function openEarlierSearch(page: Page) {
  await openPlantList(page, 'installer@vantrelo.test');
  await plantRow(page, 'Albers house, Austria').click();
  await page.getByRole('tab', {name: 'Authorize'}).click();
  await button(page, 'Click here to authorize end users.').click();
  await page.getByRole('link', {name: /Click here/}).click();
  const keyword = page.getByRole('textbox');
  await keyword.fill('Elena');
  await keyword.press('Enter');
  const person = page.getByRole('button', {name: /^Elena Marsh/});
  await expect(person).toBeVisible();
  await button(page, 'Clear').click();
  return {earlier: button(page, 'Elena'), person};
}

/** A PNG image of one pixel. */
const dot =
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNkYPhfDwAChwGA60e6kgAAAABJRU5ErkJggg==';

/** Selects an image from the album for a field of a form. `row` is the label of the field. */
export async function choosePicture(page: Page, row: string) {
  await button(page, row).click();
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Get from album').click();
  const buffer = Buffer.from(dot, 'base64');
  await (await chooser).setFiles({name: 'dot.png', mimeType: 'image/png', buffer});
}
