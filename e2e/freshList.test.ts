/** The list of plants after a long time in a pocket. */
import {expect, test} from './fixtures';
import {openPlantList} from './steps';

test('an application that was left open renews its plants by itself', async ({page, service}) => {
  await page.clock.install();
  await openPlantList(page, 'installer@vantrelo.test');
  const plants = page.getByRole('button', {name: /^Abel garden house/});
  await expect(plants.first()).toBeVisible();
  const asked = () => service.controls.requests.filter(({path}) => path.endsWith('/station/v2/search'));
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
  await expect(plants.first()).toBeVisible();
});
