/** What a user does on many roads, found by what a person perceives. */
import type {Locator, Page} from '@playwright/test';
import type {Installation} from '../service/installation';
import {expect, NEW_PASSWORD, PASSWORD} from './fixtures';

export const button = (page: Page, name: string) => page.getByRole('button', {name, exact: true});
export const field = (page: Page, name: string) => page.getByRole('textbox', {name, exact: true});
/** A plant in the list, which says its state and its values behind its name. */
export const plantRow = (page: Page, name: string) =>
  page.getByRole('button', {name: new RegExp(`^${name}(,|$)`)});
/** Many controls take one press a second, so that a double tap does nothing twice. Who comes back sooner presses again. */
export const pressUntil = (control: Locator, effect: Locator) =>
  expect(async () => {
    await control.click({timeout: 1000}).catch(() => undefined);
    await expect(effect).toBeVisible({timeout: 1000});
  }).toPass();

/** A short message that goes by itself. */
export const toast = (page: Page, text: string | RegExp) => page.getByRole('alert').filter({hasText: text});

/** The first launch up to the sign-in page. */
export async function openSignIn(page: Page, area = 'International') {
  await page.goto('/');
  await button(page, 'Agree and continue').click();
  const region = page.getByRole('radio', {name: area});
  // The application asks for it by itself, unless the service takes long to say which there are.
  await region.waitFor({timeout: 10_000}).catch(() => button(page, 'Region').click());
  await region.click();
  await button(page, 'OK').click();
  await expect(button(page, 'Log in')).toBeVisible();
}

/** The page of the account, on whichever tab the home has opened. */
export const openMine = (page: Page) => page.getByRole('tab', {name: 'My', exact: true}).click();

type SignIn = {by?: 'Email' | 'Mobile number' | 'Username'; password?: string};

export async function signIn(page: Page, account: string, {by = 'Email', password = PASSWORD}: SignIn = {}) {
  await page.getByRole('tab', {name: by}).click();
  await field(page, by).fill(account);
  await field(page, 'Password').fill(password);
  await button(page, 'Log in').click();
}

/** Changes the country of a mobile number, such as "Italy + 39", through the list of all. */
export async function chooseCallingCode(page: Page, country: string) {
  await page.getByRole('button', {name: /\+ ?\d+\)$/}).click();
  const row = page.getByRole('radio', {name: country});
  await expect(async () => {
    // Rows are drawn as one scrolls towards them.
    await page.getByRole('radio').last().scrollIntoViewIfNeeded();
    await expect(row).toBeVisible({timeout: 500});
  }).toPass();
  await row.click();
  await expect(page.getByRole('button', {name: /\+ ?\d+\)$/})).toContainText(country.split(' + ')[0]!);
}

/** The service does what the next request to an address with this end wants, but nobody hears of it. */
export const loseAnswerTo = (page: Page, end: string) =>
  page.evaluate(wanted => {
    const {fetch} = window;
    window.fetch = async (address, options) => {
      const answer = await fetch(address, options);
      if (options?.method === 'GET' || !String(address).endsWith(wanted)) return answer;
      window.fetch = fetch;
      throw new TypeError('Failed to fetch');
    };
  }, end);

const readCodes = new WeakSet<object>();

/** The verification code that the international data centre has just sent to an address. Each is read once. */
export async function codeSentTo(address: string, {worlds}: Installation): Promise<string> {
  const find = () => worlds.FOREIGN_1.codes.findLast(sent => sent.to === address && !readCodes.has(sent));
  await expect.poll(find).toBeDefined();
  const sent = find()!;
  readCodes.add(sent);
  return sent.code;
}

/** From the sign-in page to the first form of a registration. */
export async function startRegistration(page: Page, kind: 'Individual home users' | 'Business users') {
  await button(page, 'Register').click();
  await button(page, kind).click();
}

/** Types an e-mail address and the code that is sent to it. */
export async function proveEmail(page: Page, email: string, service: Installation) {
  await field(page, 'Email').fill(email);
  await button(page, 'Send verification code').click();
  await field(page, 'Verification code').fill(await codeSentTo(email, service));
}

export const tickAgreement = (page: Page) =>
  page.getByRole('checkbox', {name: 'I have read and agree to:'}).click();

export async function enterPerson(page: Page, name: string) {
  await field(page, 'Name').fill(name);
  await field(page, 'Login password').fill(NEW_PASSWORD);
  await field(page, 'Confirm password').fill(NEW_PASSWORD);
}

/**
 * The page in the frame, once a finger would reach it. Playwright sees only what covers a control inside the frame,
 * and neither a dialog nor a page takes presses while it opens.
 */
export async function pageInFrame(page: Page) {
  const frame = page.locator('iframe');
  const isReached = () =>
    frame.evaluate(element => {
      const {x, y, width} = element.getBoundingClientRect();
      // Its end may be cut off.
      return document.elementFromPoint(x + width / 2, y + 8) === element;
    });
  await expect.poll(isReached).toBe(true);
  return frame.contentFrame();
}

/** Moves the slider of the open verification to its end. */
export const passSlider = async (page: Page) => (await pageInFrame(page)).getByRole('slider').fill('100');

/** Everything that the application has stored for its next start. */
export const storedText = (page: Page) => page.evaluate(() => JSON.stringify({...localStorage}));

/** From the first launch to the plant list of an account. */
export async function openPlantList(page: Page, account: string) {
  await openSignIn(page);
  await signIn(page, account);
  await page.getByRole('tab', {name: 'Monitor'}).click();
}

/** On a plant's search for end users: Elena has been found once, and that search is offered again. */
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

const dot =
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNkYPhfDwAChwGA60e6kgAAAABJRU5ErkJggg==';

/** Presses a row that leads to a picture, and takes one from the album. */
export async function choosePicture(page: Page, row: string) {
  await button(page, row).click();
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Get from album').click();
  const buffer = Buffer.from(dot, 'base64');
  await (await chooser).setFiles({name: 'dot.png', mimeType: 'image/png', buffer});
}
