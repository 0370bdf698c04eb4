/** Measures the first start in English and in German, and the change from English to German. */
import {median} from './measuringTools.mjs';

const RUNS = 3;
const FIRST_TEXTS = {
  en: 'Service Agreement and Privacy Policy',
  de: 'Service Agreement und Datenschutzerklärung',
};

/** Returns the median times in milliseconds. `openPage` has to open a page with the CPU speed of a phone. */
export async function measureLanguageLoading(openPage, address) {
  const starts = {en: [], de: []};
  const changes = [];
  for (let index = 0; index < RUNS; index++) {
    for (const code of Object.keys(starts)) starts[code].push(await measureStart(openPage, address, code));
    changes.push(await measureChange(openPage, address));
  }
  return {english: median(starts.en), german: median(starts.de), change: median(changes)};
}

async function measureStart(openPage, address, code) {
  const page = await openPage();
  await page.addInitScript(
    language => localStorage.setItem('languageSelect', JSON.stringify(language)),
    code,
  );
  await page.goto(address);
  await page.getByText(FIRST_TEXTS[code], {exact: true}).waitFor();
  const time = await page.evaluate(() => performance.now());
  await page.context().close();
  return time;
}

/** Returns the milliseconds between the tap on "Deutsch" and the German sign-in page. */
async function measureChange(openPage, address) {
  const page = await openPage();
  await page.goto(address);
  await page.getByRole('button', {name: 'Agree and continue'}).click();
  await page.getByRole('radio', {name: 'International'}).click();
  await page.getByRole('button', {name: 'OK', exact: true}).click();
  await page.getByRole('button', {name: 'Language: English'}).click();
  const language = page.getByText('Deutsch', {exact: true});
  await language.waitFor();
  const began = performance.now();
  await language.click();
  await page.getByRole('button', {name: 'Passwort vergessen?'}).waitFor();
  const time = performance.now() - began;
  await page.context().close();
  return time;
}
