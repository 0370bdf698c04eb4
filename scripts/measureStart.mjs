/** Measures the first start, and the start of a signed-in user. */
import {median, signIn} from './measuringTools.mjs';

const RUNS = 9;
const PLANT_LABEL = 'Production power';

/**
 * Returns the median times in milliseconds. `openPage` has to open a page with the CPU speed of a phone, and with the
 * given storage of the browser.
 */
export async function measureStart(openPage, application, empty) {
  const signedIn = await storeSession(openPage, application.address);
  const times = {firstText: [], nextPage: [], firstPlant: [], empty: []};
  // Alternate between the measurements, so that other programs on the machine slow down all of them equally.
  for (let index = 0; index < RUNS; index++) {
    const page = await openPage();
    times.firstText.push(await measureTimeUntil(page, application.address, application.firstText));
    await page.getByRole('button', {name: 'Agree and continue'}).click();
    await page.getByText('Select a region').waitFor();
    times.nextPage.push(await page.evaluate(() => performance.now()));
    await page.context().close();

    for (const [name, {address}, text, storageState] of [
      ['firstPlant', application, PLANT_LABEL, signedIn],
      ['empty', empty, empty.firstText],
    ]) {
      const other = await openPage({storageState});
      times[name].push(await measureTimeUntil(other, address, text));
      await other.context().close();
    }
  }
  return Object.fromEntries(Object.entries(times).map(([name, values]) => [name, median(values)]));
}

async function measureTimeUntil(page, address, text) {
  await page.goto(address);
  await page.getByText(text, {exact: true}).first().waitFor();
  return page.evaluate(() => performance.now());
}

async function storeSession(openPage, address) {
  const page = await openPage();
  await signIn(page, address, 'owner@vantrelo.test');
  await page.getByText(PLANT_LABEL).first().waitFor();
  // The application stores further data shortly after the sign-in.
  await page.waitForTimeout(2000);
  const state = await page.context().storageState();
  await page.context().close();
  return state;
}
