/*
 * Takes an installer through adding a data logger by its serial number: three refused numbers, a
 * server error, a double press on "OK" that succeeds, and the deletion. The test takes the numbers
 * of existing loggers from the data of the service, and counts the POST requests to tell a refusal
 * before adding from an attempt to add.
 */
import type {Page} from '@playwright/test';
import {expect, test} from './fixtures';
import {button, field, openPlantList, plantRow, toast} from './steps';

const heading = (page: Page, name: string) => page.getByRole('heading', {name}).filter({visible: true});

test('rejects invalid serial numbers, and adds a data logger only once after a failed attempt', async ({
  page,
  service,
}) => {
  const plants = service.worlds.FOREIGN_1.plants;
  const findLogger = (name: string) =>
    plants.find(({station}) => station.name === name)!.devices.find(({kind}) => kind === 'COLLECTOR')!.sn;
  const getAddRequests = () =>
    service.controls.requests.filter(({method, path}) => method === 'POST' && path.endsWith('/gateway'));

  await openPlantList(page, 'installer@vantrelo.test');
  await plantRow(page, 'Albers house, Austria').click();
  await button(page, 'More').filter({visible: true}).first().click();
  await button(page, 'Add datalogger').click();
  await button(page, 'Enter SN').click();

  const sn = field(page, 'Serial number');
  const enter = async (number: string) => {
    await sn.fill(number);
    await button(page, 'OK').click();
  };
  await enter(findLogger('Albers house, Austria'));
  await expect(toast(page, 'added to the current power plant')).toBeVisible();
  await enter(findLogger('Abel garden house, Munich'));
  await expect(toast(page, 'added to another power plants')).toBeVisible();
  // `..`, the slashes and `?` would change the path and the query of a request if they were
  // inserted without escaping.
  await enter('../27/😀?a=1');
  await expect(toast(page, 'Device not found')).toBeVisible();
  await expect(sn).toHaveValue('../27/😀?a=1');
  expect(getAddRequests()).toHaveLength(0);

  service.controls.force({method: 'POST', path: '/maintain-s/power/system/*', status: 500, times: 1});
  await enter('2799990002');
  await expect(toast(page, 'Server error')).toBeVisible();
  await expect(sn).toHaveValue('2799990002');
  // `delay` is the time for which the mouse button is held down in each of the two clicks.
  await button(page, 'OK').dblclick({delay: 50});
  await expect(heading(page, 'Datalogger added')).toBeVisible();
  // One request has failed and one has succeeded, which makes 2. If the double click had sent two,
  // there would be 3.
  expect(getAddRequests()).toHaveLength(2);

  await button(page, 'Delete').click();
  await expect(heading(page, 'Albers house, Austria')).toBeVisible();
  expect(plants.flatMap(({devices}) => devices).some(device => device.sn === '2799990002')).toBe(false);
});
