/*
 * Opens the page of a single device and checks its menu, its values and the way back. Most tests
 * get there through `openDevice`, which signs in and searches for a serial number; the last one
 * goes through a plant, because it has to hold back the response with the plant. Forced errors hit
 * a request once, so that the same action can be repeated and has to succeed. Visible and hidden
 * pages can be in the document together, so the helpers look only at visible elements.
 */
import type {Page} from '@playwright/test';
import {expect, test} from './fixtures';
import {button, field, openPlantList, openSignIn, plantRow, pressUntil, signIn, toast} from './steps';

const heading = (page: Page, name: string) =>
  page.getByRole('heading', {name, exact: true}).filter({visible: true});
const visibleButton = (page: Page, name: string) => button(page, name).filter({visible: true});
const visibleText = (page: Page, text: string) => page.getByText(text, {exact: true}).filter({visible: true});

async function selectOperation(page: Page, operation: string) {
  await visibleButton(page, 'More').last().click();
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
  // The results are divided into tabs by kind, so the right tab has to be chosen first. For
  // example, 2709139001 begins with 27 and leads to "Datalogger", and 4109139005 leads to
  // "Inverter". The helper does not cover energy meters.
  await kinds.filter({hasText: sn.startsWith('27') ? 'Datalogger' : 'Inverter'}).click();
  await page.getByRole('button', {name: new RegExp(sn)}).click();
}

test('renames an inverter and removes it from its plant, even if the first attempt of each fails', async ({
  page,
  service,
}) => {
  const sn = '4109139005';
  await openDevice(page, sn);
  await expect(visibleText(page, 'Online').last()).toBeVisible();
  await visibleButton(page, 'Device parameters').click();
  await expect(visibleText(page, 'PV1')).toBeVisible();
  // The service returns this error for a device that has never been switched on.
  const unknown = {status: 412, body: {code: 'NO_DEVICE_EXISTS'}};
  // The page has to treat this answer as an empty list of alerts, not as a failure.
  service.controls.force({path: '/device-s/device-alert/list', ...unknown});
  await page.getByRole('tab', {name: 'Alarm'}).filter({visible: true}).click();
  await expect(visibleText(page, 'No alarm')).toBeVisible();
  await visibleButton(page, 'Back').click();

  await selectOperation(page, 'Edit device');
  await page.getByRole('button', {name: /^Device name/}).click();
  await field(page, 'Device name').fill('West roof of the barn, row 2');
  // The path ends with a wildcard, and `times: 1` limits the error to one request, so the second
  // attempt to save gets through.
  service.controls.force({method: 'POST', path: '/maintain-s/power/system/*', status: 500, times: 1});
  await button(page, 'OK').click();
  await expect(toast(page, 'Server error')).toBeVisible();
  await page.getByRole('button', {name: /^Device name/}).click();
  // The input has survived the failed attempt, but it is cut to 20 characters: "West roof of the
  // barn, row 2" becomes "West roof of the bar".
  await expect(field(page, 'Device name')).toHaveValue('West roof of the bar');
  // A failed reload of the device list must not look as if the name had not been saved.
  service.controls.force({path: '/maintain-s/operating/system/device/*', status: 500});
  await button(page, 'OK').click();
  await expect(toast(page, 'Modification successful')).toBeVisible();
  await expect(toast(page, 'Server error')).toHaveCount(0);
  await visibleButton(page, 'Back').click();
  await expect(heading(page, 'West roof of the bar')).toBeVisible();

  const unbind = async () => {
    await selectOperation(page, 'Unbind device');
    await button(page, 'Confirm unbinding').click();
  };
  service.controls.force({method: 'DELETE', path: '/maintain-s/power/system/*', status: 500, times: 1});
  await unbind();
  await expect(toast(page, 'Server error')).toBeVisible();
  // After the failed removal, the page of the device must still be open, so that the user can try
  // again.
  await expect(heading(page, 'West roof of the bar')).toBeVisible();
  await unbind();
  await expect(heading(page, 'West roof of the bar')).toHaveCount(0);
  const devices = service.worlds.FOREIGN_1.plants.flatMap(plant => plant.devices);
  // The search covers the devices of all plants, so the test also notices if the device has merely
  // moved to another plant.
  expect(devices.filter(device => device.sn === sn)).toEqual([]);
});

test('opens an inverter from the page of its data logger, and "Back" returns page by page', async ({
  page,
}) => {
  await openDevice(page, '2709139001');
  await expect(visibleText(page, 'Network connected')).toBeVisible();
  await selectOperation(page, 'Connection information');
  await page.getByRole('button', {name: /4109139003/}).click();
  await expect(heading(page, 'Inverter 2')).toBeVisible();
  await visibleButton(page, 'Device parameters').click();
  await expect(visibleText(page, '4109139003')).toBeVisible();

  // The three steps back lead from the parameters to the page of the inverter, then to the
  // connection information with its list, and finally to the page of the data logger.
  await visibleButton(page, 'Back').click();
  await expect(visibleText(page, 'Production power').first()).toBeVisible();
  await visibleButton(page, 'Back').click();
  await expect(page.getByRole('button', {name: /4109139003/}).filter({visible: true})).toBeVisible();
  await visibleButton(page, 'Back').click();
  await expect(visibleText(page, 'Network connected')).toBeVisible();
});

test('shows an error if the device values cannot be reloaded, and keeps the tab that the user selects during the retry', async ({
  page,
  service,
}) => {
  await openDevice(page, '4109139005');
  const failure = visibleButton(page, 'Loading failed. Click to try again');
  // The error is set up only now, after the page has loaded its first values, so it hits the
  // refresh and not the opening of the page.
  const refreshWithError = async () => {
    service.controls.force({path: '/device-s/device/v3/detail', status: 500});
    await visibleButton(page, 'Refresh').press('Enter');
    await expect(failure).toBeVisible();
  };
  // Wait for the first response, which contains the status. The other values are already known from the device list.
  await expect(visibleText(page, 'Online')).toBeVisible();
  await refreshWithError();
  // A failed refresh must not remove the values that are already on the page.
  await expect(visibleText(page, 'Online')).toBeVisible();
  await failure.click();
  await expect(failure).toBeHidden();

  await visibleButton(page, 'Device parameters').click();
  await expect(visibleText(page, 'PV1')).toBeVisible();
  await refreshWithError();
  // The delay of one second leaves time to select the other tab while the retry is still running.
  service.controls.force({path: '/device-s/device/v3/detail', delay: 1000});
  // The wait has to begin before the click, because a response that arrives earlier would be
  // missed.
  const response = page.waitForResponse(/v3\/detail/);
  await failure.click();
  const tab = page.getByRole('tab', {name: 'Alarm'}).filter({visible: true});
  await tab.click();
  await response;
  // The page needs a moment to show the new values. Without the pause, the check could pass before
  // the response has had a chance to reset the tab.
  await page.waitForTimeout(200);
  await expect(tab).toHaveAttribute('aria-selected', 'true');
});

test('does not offer to edit or remove a device if the user may only view its plant', async ({page}) => {
  await openDevice(page, '4109001002');
  await visibleButton(page, 'More').click();
  // This entry shows that the menu is open. Otherwise, the check for missing entries below would
  // also pass before the menu appears.
  await expect(page.getByRole('menuitem', {name: 'Connection information'})).toBeVisible();
  await expect(page.getByRole('menuitem', {name: /Edit|Unbind/})).toHaveCount(0);
});

test('the menu of a device contains "Edit device" only after its plant has been loaded', async ({page}) => {
  await openPlantList(page, 'installer@vantrelo.test');
  let release = () => {};
  const isReleased = new Promise<void>(resolve => (release = resolve));
  // The pattern matches an address that ends after the number of the plant or continues with a
  // query, such as `/maintain-s/station/12?x=1`, but not `/maintain-s/station/12/devices`. Each
  // such request waits until `release` is called, and later ones pass at once.
  await page.route(/\/maintain-s\/station\/\d+(\?|$)/, route => isReleased.then(() => route.fallback()));
  await plantRow(page, 'Albers house, Austria').click();
  await page.getByRole('tab', {name: 'Device', exact: true}).last().click();

  const edit = page.getByRole('menuitem', {name: 'Edit device'});
  const more = page.getByRole('button', {name: /^More: Datalogger/});
  await more.click();
  await expect(page.getByRole('menuitem', {name: 'Connection information'})).toBeVisible();
  await expect(edit).toHaveCount(0);
  await page.keyboard.press('Escape');
  release();
  // Even after the release, the plant takes a moment to arrive, so a single press could still open
  // the menu without the entry. The press is therefore repeated until it appears.
  await pressUntil(more, edit);
});
