/*
 * Takes one energy meter through its configuration form: a failed load, two entries that the form
 * refuses, a save that the service fails, and a save that succeeds. The test holds the meter
 * object from the service's own data, so it can clear the configuration at the start and compare
 * the stored one at the end.
 */
import {expect, test} from './fixtures';
import {button, openSignIn, signIn, toast} from './steps';

test('configures the current transformers of an energy meter, and keeps the entries if saving fails', async ({
  page,
  service,
}) => {
  const meter = service.worlds.FOREIGN_1.plants
    .flatMap(({devices}) => devices)
    .find(({sn}) => sn === '5309139006')!;
  // Has to happen before the sign-in, so that the device list shows the meter as not configured.
  delete meter.config;

  await openSignIn(page);
  await signIn(page, 'installer@vantrelo.test');
  await page.getByRole('tab', {name: 'Device'}).click();
  await button(page, 'Inverter').click();
  await page.getByRole('radio', {name: 'Energy meter'}).click();
  await expect(page.getByText('Not configured').first()).toBeVisible();
  // The form needs the stored configuration. If it cannot be loaded, the page shows an error.
  service.controls.force({method: 'GET', path: '/maintain-s/power/system/*', status: 500, times: 1});
  const serialNumberBox = await page.getByText('5309139006').boundingBox();
  const buttons = await button(page, 'Meter configuration').all();
  // Several meters have a button with the same name. The buttons come in page order, so the first
  // one that lies lower than the serial number belongs to this meter.
  for (const one of buttons) {
    const {y} = (await one.boundingBox())!;
    if (y > serialNumberBox!.y) {
      await one.click();
      break;
    }
  }

  await button(page, 'Loading failed. Click to try again').click();
  const second = 'CT4+CT5+CT6';
  const direction = page.getByRole('button', {name: `${second}, Installation direction`});
  await expect(direction).toHaveAccessibleName(/Backward/);
  await direction.click();
  await expect(direction).toHaveAccessibleName(/Forward/);

  const choosePosition = async (name: string) => {
    await page.getByRole('button', {name: `${second}, Installation position`}).click();
    await button(page, name).click();
  };
  const save = async () => {
    await button(page, 'Save').click();
    // The button ignores a second press within 300 ms.
    await page.waitForTimeout(400);
  };
  // The first group of transformers already measures the production, as the stored ct1 shows at
  // the end. The same position for the second group is therefore a duplicate, and Battery resolves
  // it.
  await choosePosition('Power production');
  await save();
  await expect(toast(page, 'Duplicate locations not allowed').first()).toBeVisible();
  await choosePosition('Battery');

  const ratio = page.getByRole('textbox', {name: `${second}, Current ratio (A/A), 1`});
  await ratio.fill('');
  await save();
  await expect(toast(page, 'Current ratio')).toBeVisible();
  // Typed with a decimal comma, but stored with a point: "100,5" becomes "100.5" in the
  // configuration below.
  await ratio.fill('100,5');
  // Only the next POST fails, so the same entries can be saved again without being typed anew.
  service.controls.force({method: 'POST', path: '/maintain-s/power/system/*', status: 500, times: 1});
  await save();
  await expect(toast(page, 'Server error')).toBeVisible();
  await expect(ratio).toHaveValue('100,5');
  await save();

  await expect(button(page, 'Energy meter')).toBeVisible();
  expect(meter.config).toMatchObject({
    type: 'THREE_PHASE',
    ct1: {purpose: 'GENERATION', direction: 'FORWARD'},
    ct2: {purpose: 'BATTERY', direction: 'FORWARD'},
    currentRatioIn2: '100.5',
    currentRatioOut2: '1',
  });
});
