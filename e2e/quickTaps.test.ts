/*
 * Checks how the page treats taps that follow each other closely or land on something that has
 * only just appeared. Tests about access to a plant control the page's clock: `steerClock` comes
 * before the first page, `stopClock` freezes time, `runFor` moves it on and `resume` ends the
 * control. They then look in the requests that the service has recorded for one that grants
 * access. The tests of the chart and the text field use the ordinary clock and check only what the
 * page shows.
 */
import type {Locator, Page} from '@playwright/test';
import {expect, steerClock, test} from './fixtures';
import {button, field, openEarlierSearch, openPlantList, plantRow} from './steps';
import {stopClock} from './waiting';

test.use({hasTouch: true});

/**
 * Gives the point to pass to `touchscreen.tap`: a control at x 20 that is 100 wide is tapped at x
 * 70. It fails if the control is not visible, since there is no box then.
 */
const getCentre = async (control: Locator) => {
  const {x, y, width, height} = (await control.boundingBox())!;
  return {x: x + width / 2, y: y + height / 2};
};

test('a second, slower tap on a recent search does not give the user it finds access to the plant', async ({
  page,
  service,
}) => {
  await steerClock(page);
  const {earlier, person} = await openEarlierSearch(page);
  await earlier.tap({trial: true});
  // Measured while the search is still on the screen. It disappears after the first tap, and the
  // second tap has to hit the same place, where the user may now be.
  const position = await getCentre(earlier);
  await stopClock(page);
  await page.touchscreen.tap(position.x, position.y);
  await expect(earlier).toBeHidden();
  await expect(person).toBeVisible();
  // The second touch begins 250 ms after the first and lasts 200 ms of page time. It therefore
  // ends at 450 ms, so a limit between these two moments would treat its start and its end
  // differently.
  await page.clock.runFor(250);
  const finger = await page.context().newCDPSession(page);
  await finger.send('Input.dispatchTouchEvent', {type: 'touchStart', touchPoints: [position]});
  await page.clock.runFor(200);
  await finger.send('Input.dispatchTouchEvent', {type: 'touchEnd', touchPoints: []});
  await page.clock.runFor(1000);
  await page.clock.resume();
  await expect(person).toBeVisible();
  expect(service.controls.requests.filter(({path}) => path.includes('addRelated'))).toEqual([]);

  // A further tap selects the user.
  await person.tap();
  await expect.poll(() => service.controls.requests.some(({path}) => path.includes('addRelated'))).toBe(true);
});

/** Taps `step`, which loads a list, and then taps `row` at the moment when it appears in the list. */
async function tapAsRowAppears(page: Page, {path, step, row}: {path: string; step: Locator; row: Locator}) {
  // The empty function is only a first value that satisfies the type checker. Creating the promise
  // on the next line replaces it with `resolve` before anything can call it.
  let release = () => undefined as void;
  const isReleased = new Promise<void>(resolve => (release = resolve));
  // `fallback` hands the request on to other handlers or to the network, so the list still gets
  // its normal response, only later. The route has to exist before the tap that sends the request.
  await page.route(`**${path}*`, route => isReleased.then(() => route.fallback()));
  await step.tap();
  await expect(step).toBeHidden();
  // `stopClock` takes about a second. By then, the protection against double taps has ended.
  await stopClock(page);
  release();
  await expect(row).toBeVisible();
  const {x, y} = await getCentre(row);
  await page.touchscreen.tap(x, y);
  await page.clock.runFor(1000);
  await page.clock.resume();
}

test('ignores a tap on a user or member who has just appeared in the list, instead of giving them access to the plant', async ({
  page,
  service,
}) => {
  await steerClock(page);
  const {earlier, person} = await openEarlierSearch(page);
  // A function, because the recorded requests grow during the test and `expect.poll` has to look
  // at them again each time.
  const getAccessRequests = () =>
    service.controls.requests.filter(
      ({method, path}) => method === 'POST' && /addRelated|assignment/.test(path),
    );
  await tapAsRowAppears(page, {path: '/user-s/acc/users', step: earlier, row: person});
  expect(getAccessRequests()).toEqual([]);

  await page.goBack();
  // Waits for the first step back to finish before the second one starts.
  await expect(page.getByRole('heading', {name: 'Create end user'})).toBeVisible();
  await page.goBack();
  await button(page, 'Click here to authorize internal members').click();
  await tapAsRowAppears(page, {
    path: '/user-s/acc/org/users',
    step: page.getByRole('button', {name: /^Service \(/}),
    row: page.getByRole('button', {name: 'Yusuf Demir'}),
  });
  expect(getAccessRequests()).toEqual([]);
  await page.getByRole('button', {name: 'Yusuf Demir'}).click();
  // Exactly one request shows that the deliberate tap works and that the earlier, ignored taps
  // have not been carried out late.
  await expect.poll(getAccessRequests).toHaveLength(1);
});

test('three quick taps on "Previous" show the chart of three months earlier', async ({page, service}) => {
  await openPlantList(page, 'owner@vantrelo.test');
  await plantRow(page, 'Marsh family home').click();
  await page.getByRole('tab', {name: 'Statistics'}).click();
  await page.getByRole('tab', {name: 'Month', exact: true}).filter({visible: true}).click();
  const month = page.getByRole('button', {name: /^\d{4}-\d\d$/}).filter({visible: true});
  const latest = (await month.textContent())!;
  const chart = (shown: string) =>
    page.getByRole('img', {name: new RegExp(`^Daily production: ${shown}-\\d\\d`)});
  await expect(chart(latest)).toBeVisible();

  // Slows down the history only after the latest chart has loaded. The three taps are over long
  // before the first delayed response, so a late response for a skipped month could still replace
  // the chart.
  service.controls.force({path: '/maintain-s/history/*', delay: 1500, times: 9});
  const position = await getCentre(button(page, 'Previous').filter({visible: true}));
  for (let press = 0; press < 3; press++) {
    await page.touchscreen.tap(position.x, position.y);
    await page.waitForTimeout(120);
  }
  const [year, number] = latest.split('-').map(Number);
  // The month in the text starts at 1, but `Date.UTC` starts at 0, hence 4 instead of 3. For
  // "2026-01" it gets month -3 of 2026, which is October 2025, and the slice leaves "2025-10".
  const selectedMonth = new Date(Date.UTC(year!, number! - 4)).toISOString().slice(0, 7);
  await expect(month).toHaveText(selectedMonth);
  const spinner = page.getByRole('progressbar', {name: 'Loading'});
  // Seeing the spinner first proves that the page is still loading, so its later disappearance
  // means that the loading has ended.
  await expect(spinner).toBeVisible();
  await expect(chart(selectedMonth)).toBeVisible();
  await expect(spinner).toBeHidden();
});

test('a text field accepts a tap immediately after a tap on the tab above it', async ({page}) => {
  await openPlantList(page, 'installer@vantrelo.test');
  await plantRow(page, 'Albers house, Austria').click();
  await page.getByRole('tab', {name: 'Authorize'}).click();
  await button(page, 'Click here to authorize end users.').click();
  const choice = page.getByRole('tab', {name: 'Mobile number as the account name'});
  const name = field(page, 'Name');
  // A new page ignores taps for 300 ms.
  await choice.tap({trial: true});
  // Measuring takes time, so it is done for both controls before either is tapped.
  const positions = [await getCentre(choice), await getCentre(name)];
  for (const {x, y} of positions) await page.touchscreen.tap(x, y);
  await expect(choice).toHaveAttribute('aria-selected', 'true');
  await expect(name).toBeFocused();
});
