/** What the tabs show after a long time in a pocket: plants, what they have made today, devices and alerts. */
import {expect, steerClock, test} from './fixtures';
import {button, openMine, openPlantList} from './steps';

// Each entry names a tab, a button that it shows, and the end of the path that it requests.
for (const [tab, shown, path] of [
  ['Monitor', /^Abel garden house/, '/station/v2/search'],
  ['Outline', /^Total number of power plants/, '/generation/summary'],
  ['Device', /^Inverter, 41/, '/device/INVERTER/list'],
  ['Alarm', /Generating/, '/operating/station/alert'],
] as const) {
  test(`an application that was left open renews by itself what "${tab}" shows`, async ({page, service}) => {
    await steerClock(page);
    await openPlantList(page, 'installer@vantrelo.test');
    await page.getByRole('tab', {name: tab}).click();
    const first = page.getByRole('button', {name: shown}).first();
    await expect(first).toBeVisible();
    const asked = () => service.controls.requests.filter(request => request.path.endsWith(path));
    // Wait until the first request is recorded, because the later counts are relative to `before`.
    await expect.poll(() => asked().length).toBeGreaterThan(0);
    const before = asked().length;
    const leaveAndReturn = () =>
      page.evaluate(() => {
        // Simulates leaving and returning, since the page stays in front during the test.
        // `configurable` permits the second definition, which would otherwise throw an exception.
        for (const state of ['hidden', 'visible']) {
          Object.defineProperty(document, 'visibilityState', {value: state, configurable: true});
          document.dispatchEvent(new Event('visibilitychange'));
        }
      });

    await page.clock.fastForward('05:00');
    await leaveAndReturn();
    // This pause is in real time, and lets an unwanted request arrive before the count is
    // compared.
    await page.waitForTimeout(300);
    expect(asked()).toHaveLength(before);
    // 5 and 6 minutes make 11 since the first request. That is old enough for one renewal, whereas
    // 5 minutes were not.
    await page.clock.fastForward('06:00');
    await leaveAndReturn();
    await expect.poll(() => asked().length).toBe(before + 1);

    // From another page the way back asks just as often.
    await openMine(page);
    await page.clock.fastForward('11:00');
    await page.getByRole('tab', {name: tab}).click();
    await expect.poll(() => asked().length).toBeGreaterThan(before + 1);
    await page.waitForTimeout(300);
    // One request came from the return to the application and one from the return to the tab. The
    // pause above would reveal a third.
    expect(asked()).toHaveLength(before + 2);
    await expect(first).toBeVisible();
  });
}

test('alerts that could not be renewed say so, and are asked for again on the way back', async ({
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
  // The alerts loaded earlier stay visible next to the error message.
  await expect(alert).toBeVisible();
  // No time is skipped here, unlike before. After a failure, the next visit asks again without
  // waiting for the data to grow old.
  await openMine(page);
  await tab.click();
  await expect(failure).toBeHidden();
  await expect(alert).toBeVisible();
});
