/** The plants, and what they have made today, after a long time in a pocket. */
import {expect, test} from './fixtures';
import {openMine, openPlantList} from './steps';

for (const [tab, shown, path] of [
  ['Monitor', /^Abel garden house/, '/station/v2/search'],
  ['Outline', /^Total number of power plants/, '/generation/summary'],
] as const) {
  test(`an application that was left open renews by itself what "${tab}" shows`, async ({page, service}) => {
    await page.clock.install();
    await openPlantList(page, 'installer@vantrelo.test');
    await page.getByRole('tab', {name: tab}).click();
    const first = page.getByRole('button', {name: shown}).first();
    await expect(first).toBeVisible();
    const asked = () => service.controls.requests.filter(request => request.path.endsWith(path));
    await expect.poll(() => asked().length).toBeGreaterThan(0);
    const before = asked().length;
    const leaveAndReturn = () =>
      page.evaluate(() => {
        for (const state of ['hidden', 'visible']) {
          Object.defineProperty(document, 'visibilityState', {value: state, configurable: true});
          document.dispatchEvent(new Event('visibilitychange'));
        }
      });

    await page.clock.fastForward('05:00');
    await leaveAndReturn();
    await page.waitForTimeout(300);
    expect(asked()).toHaveLength(before);
    await page.clock.fastForward('06:00');
    await leaveAndReturn();
    await expect.poll(() => asked().length).toBe(before + 1);

    // From another page the way back asks just as often.
    await openMine(page);
    await page.clock.fastForward('11:00');
    await page.getByRole('tab', {name: tab}).click();
    await expect.poll(() => asked().length).toBeGreaterThan(before + 1);
    await page.waitForTimeout(300);
    expect(asked()).toHaveLength(before + 2);
    await expect(first).toBeVisible();
  });
}
