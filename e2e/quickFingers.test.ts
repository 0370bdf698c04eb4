/*
 * Sends touches to the page in quick succession, or just as its content changes, and checks which
 * of them count. Taps go to coordinates measured beforehand, because a tap on a locator would
 * first wait for the control to be ready. The two access tests call `steerClock` before they open
 * a page, then stop the page's clock, advance it by exact steps and resume it. Whether a tap gave
 * access is read from the requests recorded in `service.controls`. The other two tests run in real
 * time.
 */
import type {Locator, Page} from '@playwright/test';
import {expect, steerClock, test} from './fixtures';
import {button, field, openEarlierSearch, openPlantList, plantRow} from './steps';
import {stopClock} from './waiting';

test.use({hasTouch: true});

/**
 * Returns viewport coordinates, as `touchscreen.tap` expects. The control must be visible, because
 * `boundingBox` returns null for a hidden one and the destructuring then throws.
 */
const middleOf = async (control: Locator) => {
  const {x, y, width, height} = (await control.boundingBox())!;
  return {x: x + width / 2, y: y + height / 2};
};

test('a slow second tap on an earlier search does not give the user who appears there access to the plant', async ({
  page,
  service,
}) => {
  await steerClock(page);
  const {earlier, person} = await openEarlierSearch(page);
  // A trial tap only waits until the control could be tapped, so the position measured next is no
  // longer affected by an animation.
  await earlier.tap({trial: true});
  const place = await middleOf(earlier);
  await stopClock(page);
  await page.touchscreen.tap(place.x, place.y);
  await expect(earlier).toBeHidden();
  await expect(person).toBeVisible();
  await page.clock.runFor(250);
  // `touchscreen.tap` presses and releases at once. A Chrome DevTools session, which exists only
  // in Chromium, sends the two halves separately: in page time the finger goes down 250 ms after
  // the first tap and up at 450 ms.
  const finger = await page.context().newCDPSession(page);
  await finger.send('Input.dispatchTouchEvent', {type: 'touchStart', touchPoints: [place]});
  await page.clock.runFor(200);
  await finger.send('Input.dispatchTouchEvent', {type: 'touchEnd', touchPoints: []});
  // Gives a delayed reaction to the tap one second of page time to send its request before the
  // test checks that there is none.
  await page.clock.runFor(1000);
  await page.clock.resume();
  await expect(person).toBeVisible();
  expect(service.controls.requests.filter(({path}) => path.includes('addRelated'))).toEqual([]);

  // A further tap selects the user.
  await person.tap();
  await expect.poll(() => service.controls.requests.some(({path}) => path.includes('addRelated'))).toBe(true);
});

/**
 * Taps `step`, holds back the response to its request, and taps `row` at the moment when the response makes it appear.
 */
async function tapAsItComes(page: Page, {path, step, row}: {path: string; step: Locator; row: Locator}) {
  let letThrough = () => undefined as void;
  // The promise runs its callback immediately, so `letThrough` is already the real `resolve` when
  // the route is registered. Requests that match later pass without waiting once it has been
  // called.
  const held = new Promise<void>(resolve => (letThrough = resolve));
  await page.route(`**${path}*`, route => held.then(() => route.fallback()));
  await step.tap();
  await expect(step).toBeHidden();
  // The protection against double taps has ended when the clock stops, a second later.
  await stopClock(page);
  letThrough();
  // The page's clock stands still here, so however long the check and the measuring take, the page
  // sees the tap at the moment when the row appears.
  await expect(row).toBeVisible();
  const {x, y} = await middleOf(row);
  await page.touchscreen.tap(x, y);
  await page.clock.runFor(1000);
  await page.clock.resume();
}

test('does not give a user access to the plant if they appear in the list just as the finger taps', async ({
  page,
  service,
}) => {
  await steerClock(page);
  const {earlier, person} = await openEarlierSearch(page);
  const given = () =>
    service.controls.requests.filter(
      ({method, path}) => method === 'POST' && /addRelated|assignment/.test(path),
    );
  await tapAsItComes(page, {path: '/user-s/acc/users', step: earlier, row: person});
  expect(given()).toEqual([]);

  await page.goBack();
  await expect(page.getByRole('heading', {name: 'Create end user'})).toBeVisible();
  await page.goBack();
  await button(page, 'Click here to authorize internal members').click();
  await tapAsItComes(page, {
    path: '/user-s/acc/org/users',
    step: page.getByRole('button', {name: /^Service \(/}),
    row: page.getByRole('button', {name: 'Yusuf Demir'}),
  });
  expect(given()).toEqual([]);
  await page.getByRole('button', {name: 'Yusuf Demir'}).click();
  await expect.poll(given).toHaveLength(1);
});

test('counts three quick taps on "Previous", and shows the chart of the third month', async ({
  page,
  service,
}) => {
  await openPlantList(page, 'owner@vantrelo.test');
  await plantRow(page, 'Marsh family home').click();
  await page.getByRole('tab', {name: 'Statistics'}).click();
  await page.getByRole('tab', {name: 'Month', exact: true}).filter({visible: true}).click();
  const month = page.getByRole('button', {name: /^\d{4}-\d\d$/}).filter({visible: true});
  const latest = (await month.textContent())!;
  const chart = (shown: string) =>
    page.getByRole('img', {name: new RegExp(`^Daily production: ${shown}-\\d\\d`)});
  await expect(chart(latest)).toBeVisible();

  // Each response now takes far longer than the pauses between the taps, so the second and third
  // tap arrive while earlier data is still loading.
  service.controls.force({path: '/maintain-s/history/*', delay: 1500, times: 9});
  const place = await middleOf(button(page, 'Previous').filter({visible: true}));
  for (let press = 0; press < 3; press++) {
    await page.touchscreen.tap(place.x, place.y);
    await page.waitForTimeout(120);
  }
  const [year, number] = latest.split('-').map(Number);
  // `Date.UTC` counts months from 0, so `number - 1` is the month shown and `number - 4` is three
  // months earlier. Negative values roll back into the previous year: "2025-02" gives month -2 of
  // 2025, which is "2024-11".
  const chosen = new Date(Date.UTC(year!, number! - 4)).toISOString().slice(0, 7);
  await expect(month).toHaveText(chosen);
  const sign = page.getByRole('progressbar', {name: 'Loading'});
  await expect(sign).toBeVisible();
  await expect(chart(chosen)).toBeVisible();
  await expect(sign).toBeHidden();
});

test('a text field accepts a tap immediately after the tab above it', async ({page}) => {
  await openPlantList(page, 'installer@vantrelo.test');
  await plantRow(page, 'Albers house, Austria').click();
  await page.getByRole('tab', {name: 'Authorize'}).click();
  await button(page, 'Click here to authorize end users.').click();
  const choice = page.getByRole('tab', {name: 'Mobile number as the account name'});
  const name = field(page, 'Name');
  // A new page ignores taps for 300 ms.
  await choice.tap({trial: true});
  // Both positions are measured before the first tap, so that nothing delays the second.
  const places = [await middleOf(choice), await middleOf(name)];
  for (const {x, y} of places) await page.touchscreen.tap(x, y);
  await expect(choice).toHaveAttribute('aria-selected', 'true');
  await expect(name).toBeFocused();
});
