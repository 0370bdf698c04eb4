import type {Page} from '@playwright/test';
import {expect, test} from './fixtures';
import {button, field, openPlantList, openSignIn, plantRow, signIn, toast} from './steps';

const heading = (page: Page, name: string) =>
  page.getByRole('heading', {name, exact: true}).filter({visible: true});
const seen = (page: Page, name: string) => button(page, name).filter({visible: true});
const seenText = (page: Page, text: string) => page.getByText(text, {exact: true}).filter({visible: true});

async function choose(page: Page, operation: string) {
  await seen(page, 'More').last().click();
  await page.getByRole('menuitem', {name: operation}).click();
}

/** Opens the page of the device with this serial number. */
async function openDevice(page: Page, sn: string) {
  await openSignIn(page);
  await signIn(page, 'installer@vantrelo.test');
  await page.getByRole('tab', {name: 'Device', exact: true}).click();
  await button(page, 'Search').click();
  const keyword = page.getByRole('textbox').filter({visible: true});
  await keyword.fill(sn);
  await keyword.press('Enter');
  const kinds = page.getByRole('tab', {name: /^(Inverter|Datalogger|Energy meter)$/});
  await kinds.filter({hasText: sn.startsWith('27') ? 'Datalogger' : 'Inverter'}).click();
  await page.getByRole('button', {name: new RegExp(sn)}).click();
}

test('renames an inverter and removes it from its plant, each after a failed attempt', async ({
  page,
  service,
}) => {
  const sn = '4109139005';
  await openDevice(page, sn);
  await expect(seenText(page, 'Online').last()).toBeVisible();
  await seen(page, 'Device parameters').click();
  await expect(seenText(page, 'PV1')).toBeVisible();
  // The service returns this error for a device that has never been switched on.
  const unknown = {status: 412, body: {code: 'NO_DEVICE_EXISTS'}};
  service.controls.force({path: '/device-s/device-alert/list', ...unknown});
  await page.getByRole('tab', {name: 'Alarm'}).filter({visible: true}).click();
  await expect(seenText(page, 'No alarm')).toBeVisible();
  await seen(page, 'Back').click();

  await choose(page, 'Edit device');
  await page.getByRole('button', {name: /^Device name/}).click();
  await field(page, 'Device name').fill('West roof of the barn, row 2');
  service.controls.force({method: 'POST', path: '/maintain-s/power/system/*', status: 500, times: 1});
  await button(page, 'OK').click();
  await expect(toast(page, 'Server error')).toBeVisible();
  await page.getByRole('button', {name: /^Device name/}).click();
  await expect(field(page, 'Device name')).toHaveValue('West roof of the bar');
  // A failed reload of the device list must not look as if the name had not been saved.
  service.controls.force({path: '/maintain-s/operating/system/device/*', status: 500});
  await button(page, 'OK').click();
  await expect(toast(page, 'Modification successful')).toBeVisible();
  await expect(toast(page, 'Server error')).toHaveCount(0);
  await seen(page, 'Back').click();
  await expect(heading(page, 'West roof of the bar')).toBeVisible();

  const unbind = async () => {
    await choose(page, 'Unbind device');
    await button(page, 'Confirm unbinding').click();
  };
  service.controls.force({method: 'DELETE', path: '/maintain-s/power/system/*', status: 500, times: 1});
  await unbind();
  await expect(toast(page, 'Server error')).toBeVisible();
  await expect(heading(page, 'West roof of the bar')).toBeVisible();
  await unbind();
  await expect(heading(page, 'West roof of the bar')).toHaveCount(0);
  const devices = service.worlds.FOREIGN_1.plants.flatMap(plant => plant.devices);
  expect(devices.filter(device => device.sn === sn)).toEqual([]);
});

test('opens an inverter from the page of its data logger, and returns step by step', async ({page}) => {
  await openDevice(page, '2709139001');
  await expect(seenText(page, 'Network connected')).toBeVisible();
  await choose(page, 'Connection information');
  await page.getByRole('button', {name: /4109139003/}).click();
  await expect(heading(page, 'Inverter 2')).toBeVisible();
  await seen(page, 'Device parameters').click();
  await expect(seenText(page, '4109139003')).toBeVisible();

  await seen(page, 'Back').click();
  await expect(seenText(page, 'Production power').first()).toBeVisible();
  await seen(page, 'Back').click();
  await expect(page.getByRole('button', {name: /4109139003/}).filter({visible: true})).toBeVisible();
  await seen(page, 'Back').click();
  await expect(seenText(page, 'Network connected')).toBeVisible();
});

test('shows an error if the device values cannot be reloaded, and keeps a tab that is selected during the retry', async ({
  page,
  service,
}) => {
  await openDevice(page, '4109139005');
  const failure = seen(page, 'Loading failed. Click to try again');
  const refreshInVain = async () => {
    service.controls.force({path: '/device-s/device/v3/detail', status: 500});
    await seen(page, 'Refresh').press('Enter');
    await expect(failure).toBeVisible();
  };
  // Wait for the first response, which contains the status. The other values are already known from the device list.
  await expect(seenText(page, 'Online')).toBeVisible();
  await refreshInVain();
  await expect(seenText(page, 'Online')).toBeVisible();
  await failure.click();
  await expect(failure).toBeHidden();

  await seen(page, 'Device parameters').click();
  await expect(seenText(page, 'PV1')).toBeVisible();
  await refreshInVain();
  service.controls.force({path: '/device-s/device/v3/detail', delay: 1000});
  const renewed = page.waitForResponse(/v3\/detail/);
  await failure.click();
  const tab = page.getByRole('tab', {name: 'Alarm'}).filter({visible: true});
  await tab.click();
  await renewed;
  await page.waitForTimeout(200);
  await expect(tab).toHaveAttribute('aria-selected', 'true');
});

test('does not offer to edit or remove a device if the user may only view its plant', async ({page}) => {
  await openDevice(page, '4109001002');
  await seen(page, 'More').click();
  await expect(page.getByRole('menuitem', {name: 'Connection information'})).toBeVisible();
  await expect(page.getByRole('menuitem', {name: /Edit|Unbind/})).toHaveCount(0);
});

test('offers to edit the devices of a plant as soon as the plant is loaded, but not earlier', async ({
  page,
}) => {
  await openPlantList(page, 'installer@vantrelo.test');
  let letGo = () => {};
  const held = new Promise<void>(resolve => (letGo = resolve));
  await page.route(/\/maintain-s\/station\/\d+(\?|$)/, route => held.then(() => route.fallback()));
  await plantRow(page, 'Albers house, Austria').click();
  await page.getByRole('tab', {name: 'Device', exact: true}).last().click();

  const edit = page.getByRole('menuitem', {name: 'Edit device'});
  const more = page.getByRole('button', {name: /^More: Datalogger/});
  await more.click();
  await expect(page.getByRole('menuitem', {name: 'Connection information'})).toBeVisible();
  await expect(edit).toHaveCount(0);
  await page.keyboard.press('Escape');
  letGo();
  await expect(async () => {
    await more.click();
    await expect(edit).toBeVisible({timeout: 500});
  }).toPass();
});
