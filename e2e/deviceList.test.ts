/*
 * Works through the device tab of an installer: search, renaming, removal from a plant, remote
 * control and the choice of device types. Each test signs in through `openDevices` and finds
 * entries by their accessible names, which contain the kind or name of a device and its serial
 * number. Where the number of requests matters, the test counts those that the service has
 * recorded.
 */
import type {Page} from '@playwright/test';
import {expect, test} from './fixtures';
import {button, field, openSignIn, signIn, toast, pageInFrame} from './steps';

/**
 * Pages that are in the document but hidden can contain the same names, so only visible buttons
 * count.
 */
const row = (page: Page, text: string | RegExp) =>
  page.getByRole('button', {name: text}).filter({visible: true}).first();
const menuItem = (page: Page, name: string) => page.getByRole('menuitem', {name});

async function openDevices(page: Page) {
  await openSignIn(page);
  await signIn(page, 'installer@vantrelo.test');
  await page.getByRole('tab', {name: 'Device'}).click();
}

test('finds an energy meter by a part of its serial number, and lists the search under the recent ones', async ({
  page,
}) => {
  await openDevices(page);
  await button(page, 'Search').click();
  await field(page, 'Input device SN').fill('53091390');
  await page.keyboard.press('Enter');
  // Nobody selects this tab: the search itself has to switch to the kind of device that matches.
  await expect(page.getByRole('tab', {name: 'Energy meter'})).toHaveAttribute('aria-selected', 'true');
  await row(page, /5309139006, .*Brandt winery/).click();
  await expect(page.getByRole('heading', {name: 'Energy meter'}).filter({visible: true})).toBeVisible();

  await page.goBack();
  await button(page, 'Clear').click();
  await expect(button(page, '53091390')).toBeVisible();
});

test('renames a device, and removes it from its plant only after a confirmation', async ({page, service}) => {
  await openDevices(page);
  const first = row(page, /^Inverter, 41/);
  // The locator `first` is evaluated anew at each use and would find another device after the
  // renaming. The ten digits of the serial number identify this device for the rest of the test.
  const sn = /\d{10}/.exec((await first.getAttribute('aria-label')) ?? '')![0];
  const more = row(page, new RegExp(`^More: .*${sn}`));

  await more.click();
  await menuItem(page, 'Edit device').click();
  await button(page, 'Device name').click();
  await field(page, 'Device name').fill('Barn, south');
  await page.keyboard.press('Enter');
  await expect(toast(page, 'Modification successful')).toBeVisible();
  await button(page, 'Back').filter({visible: true}).click();
  await expect(row(page, `Barn, south, ${sn}`)).toBeVisible();

  // This is a function because the list has to be filtered again at each check.
  const removals = () => service.controls.requests.filter(({method}) => method === 'DELETE');
  await more.click();
  await menuItem(page, 'Unbind device').click();
  await button(page, 'Cancel').click();
  expect(removals()).toHaveLength(0);
  await more.click();
  await menuItem(page, 'Unbind device').click();
  // The second click of the double click must not send a second DELETE request, as the last line
  // checks.
  await button(page, 'Confirm unbinding').dblclick({delay: 50});
  await expect(row(page, sn)).toBeHidden();
  expect(removals()).toHaveLength(1);
});

test('changes the work mode of an inverter on the device control page, and returns to the list', async ({
  page,
}) => {
  await openDevices(page);
  await row(page, /^More: Inverter 41/).click();
  await menuItem(page, 'Device control').click();
  // The control page runs in a frame, so its elements are found through `control`, not through
  // `page`. Its own "Back" button has to lead the application back to the list.
  const control = await pageInFrame(page);
  await control.getByRole('radio', {name: 'Feed in first'}).click();
  await expect(control.getByRole('status')).toHaveText('The work mode has been changed.');
  await control.getByRole('button', {name: 'Back'}).click();
  await expect(row(page, /^Inverter, 41/)).toBeVisible();
});

test('the device tab shows only the selected device types, even after a restart', async ({page}) => {
  await openDevices(page);
  await button(page, 'Please select the type of device you need to show').click();
  // A click reverses a choice. These two types are selected at first and are switched off, and
  // "Battery" is then switched on. "Energy meter" is not touched and stays selected.
  for (const name of ['Datalogger', 'Inverter'])
    await page.getByRole('checkbox', {name, exact: true}).click();
  await page.getByRole('checkbox', {name: 'Battery'}).click();
  await button(page, 'Complete').click();
  await expect(button(page, 'Energy meter')).toBeVisible();

  await page.reload();
  await page.getByRole('tab', {name: 'Device'}).click();
  await button(page, 'Energy meter').click();
  // An array requires exactly these two entries in this order, so a type that was switched off
  // must not return after the reload.
  await expect(page.getByRole('radio')).toHaveText(['Energy meter', 'Battery']);
});
