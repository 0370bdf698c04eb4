/*
 * Checks when the tabs of the plant list load their data again. The journeys move the page's clock
 * forward instead of waiting, leave a tab or hide the page, and return. The first group counts the
 * requests that the service has recorded for a tab; the last journey makes one reload fail.
 */
import {expect, steerClock, test} from './fixtures';
import {button, openMine, openPlantList} from './steps';
import {waitForResponses} from './waiting';

for (const [tab, shown, path] of [
  ['Monitor', /^Abel garden house/, '/station/v2/search'],
  ['Outline', /^Total number of power plants/, '/generation/summary'],
  ['Device', /^Inverter, 41/, '/device/INVERTER/list'],
  ['Alarm', /Generating/, '/operating/station/alert'],
] as const) {
  test(`reloads the tab "${tab}" if the user returns to it after more than ten minutes`, async ({
    page,
    service,
  }) => {
    await steerClock(page);
    await openPlantList(page, 'installer@vantrelo.test');
    await page.getByRole('tab', {name: tab}).click();
    const first = page.getByRole('button', {name: shown}).first();
    await expect(first).toBeVisible();
    const getRequests = () => service.controls.requests.filter(request => request.path.endsWith(path));
    // Requests of the first load that are still under way must not be counted as reloads later.
    await waitForResponses(page);
    const before = getRequests().length;
    const leaveAndReturn = () =>
      page.evaluate(() => {
        for (const state of ['hidden', 'visible']) {
          // The property on `document` hides the browser's read-only one. It must be configurable,
          // because the loop defines it again with another value.
          Object.defineProperty(document, 'visibilityState', {value: state, configurable: true});
          document.dispatchEvent(new Event('visibilitychange'));
        }
      });

    await page.clock.fastForward('05:00');
    await leaveAndReturn();
    await page.waitForTimeout(300);
    expect(getRequests()).toHaveLength(before);
    // The data is now 5 + 6 = 11 minutes old, although the last return was only six minutes ago.
    // So a return without a reload must not restart the ten minutes.
    await page.clock.fastForward('06:00');
    await leaveAndReturn();
    await expect.poll(() => getRequests().length).toBe(before + 1);
    const refresh = button(page, 'Refresh').filter({visible: true});
    await expect(refresh).toHaveAttribute('aria-busy', 'false');

    // Leave the tab and return to it after eleven minutes. This also causes only one request.
    await openMine(page);
    await page.clock.fastForward('11:00');
    await page.getByRole('tab', {name: tab}).click();
    // Wait for the first new request, then give a surplus one 300 milliseconds to arrive before
    // the exact count.
    await expect.poll(() => getRequests().length).toBeGreaterThan(before + 1);
    await page.waitForTimeout(300);
    expect(getRequests()).toHaveLength(before + 2);
    await expect(first).toBeVisible();
  });
}

test('shows an error if the alerts cannot be reloaded, and tries again when the user returns to them', async ({
  page,
  service,
}) => {
  await steerClock(page);
  await openPlantList(page, 'installer@vantrelo.test');
  const tab = page.getByRole('tab', {name: 'Alarm'});
  await tab.click();
  const alert = page.getByRole('button', {name: /Generating/}).first();
  await expect(alert).toBeVisible();

  await openMine(page);
  await page.clock.fastForward('11:00');
  service.controls.force({path: '/maintain-s/operating/station/alert', status: 500});
  await tab.click();
  const failure = button(page, 'Loading failed. Click to try again');
  await expect(failure).toBeVisible();
  await expect(alert).toBeVisible();
  // The clock is not moved forward here, so the failed load has to be the reason for the new
  // attempt.
  await openMine(page);
  await tab.click();
  await expect(failure).toBeHidden();
  await expect(alert).toBeVisible();
});
