/** Measures the start: the very first one, and the one that people see every day. */
import {median, signIn} from './benchTools.mjs';

const RUNS = 9;
const VALUE = 'Production power';

/** `openPage` gives a page on a slowed-down processor, in a browser that remembers what it is given. */
export async function measureStart(openPage, application, empty) {
  const signedIn = await rememberOwner(openPage, application.address);
  const times = {firstText: [], nextPage: [], firstPlant: [], empty: []};
  // By turns, so that whatever else the machine does meets all.
  for (let index = 0; index < RUNS; index++) {
    const page = await openPage();
    times.firstText.push(await timeTo(page, application.address, application.firstText));
    await page.getByRole('button', {name: 'Agree and continue'}).click();
    await page.getByText('Select a region').waitFor();
    times.nextPage.push(await page.evaluate(() => performance.now()));
    await page.context().close();

    for (const [name, {address}, text, storageState] of [
      ['firstPlant', application, VALUE, signedIn],
      ['empty', empty, empty.firstText],
    ]) {
      const other = await openPage({storageState});
      times[name].push(await timeTo(other, address, text));
      await other.context().close();
    }
  }
  return Object.fromEntries(Object.entries(times).map(([name, values]) => [name, median(values)]));
}

async function timeTo(page, address, text) {
  await page.goto(address);
  await page.getByText(text, {exact: true}).first().waitFor();
  return page.evaluate(() => performance.now());
}

async function rememberOwner(openPage, address) {
  const page = await openPage();
  await signIn(page, address, 'owner@vantrelo.test');
  await page.getByText(VALUE).first().waitFor();
  // What follows a sign-in is kept as well.
  await page.waitForTimeout(2000);
  const state = await page.context().storageState();
  await page.context().close();
  return state;
}
