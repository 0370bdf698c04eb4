/** Puts plants on record and corrects them. */
import type {Page} from '@playwright/test';
import type {Installation} from '../service/installation';
import {expect, steerClock, test} from './fixtures';
import {button, choosePicture, field, loseAnswerTo, openPlantList, plantRow, toast} from './steps';

const stored = ({worlds}: Installation, name: string) =>
  worlds.FOREIGN_1.plants.filter(({station}) => station.name === name);
const heading = (page: Page, name: string) =>
  page.getByRole('heading', {name, exact: true}).filter({visible: true});
/** A row of the form that leads to a page of its own, by its name and its value. */
const row = (page: Page, name: string) => page.getByRole('button', {name});

test('an installer puts the roof on record before which he stands', async ({page, service, context}) => {
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({latitude: 48.14, longitude: 11.58});
  await openPlantList(page, 'installer@vantrelo.test');
  const count = service.worlds.FOREIGN_1.plants.length;
  await button(page, 'Create a power plant').click();
  await expect(row(page, 'Region Germany/Bavaria/Munich')).toBeVisible();
  await expect(row(page, 'Monetary unit EUR')).toBeVisible();

  await button(page, 'Save').click();
  await expect(field(page, 'Name of power plant')).toHaveAttribute('aria-invalid', 'true');
  await expect(field(page, 'Name of power plant')).toBeFocused();
  await field(page, 'Name of power plant').fill('A new roof');
  await field(page, 'Address').fill('Am Feld 1');
  await field(page, 'Installed capacity(kWp)').fill('12');
  await button(page, 'Save').click();
  await expect(page.getByText('Two decimal places')).toBeInViewport();
  await button(page, 'Ignore').click();

  service.controls.force({method: 'POST', path: '/maintain-s/station', status: 500});
  await button(page, 'Save').click();
  await expect(toast(page, /./)).toBeVisible();
  service.controls.force({method: 'POST', path: '/maintain-s/station', delay: 1000});
  await button(page, 'Save').dblclick();
  await button(page, 'Complete').click();
  await expect(heading(page, 'A new roof')).toBeVisible();
  expect(service.worlds.FOREIGN_1.plants).toHaveLength(count + 1);
  expect(stored(service, 'A new roof')[0]?.station).toMatchObject({
    installedCapacity: 12,
    region: {nationId: 81, level1: 8102, level2: 810201, timezone: 'Europe/Berlin'},
    location: {address: 'Am Feld 1', lat: 48.14, lng: 11.58},
  });

  await button(page, 'Back').click();
  await expect(plantRow(page, 'A new roof')).toBeVisible();
});

test('a plant whose answer was lost is found again by who fills in the form anew', async ({
  page,
  service,
  context,
}) => {
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({latitude: 48.14, longitude: 11.58});
  await openPlantList(page, 'installer@vantrelo.test');
  const fillIn = async (capacity: string) => {
    await button(page, 'Create a power plant').click();
    await expect(row(page, 'Region Germany/Bavaria/Munich')).toBeVisible();
    await field(page, 'Name of power plant').fill('A new roof');
    await field(page, 'Address').fill('Am Feld 1');
    await field(page, 'Installed capacity(kWp)').fill(capacity);
  };
  await fillIn('12.50');
  await loseAnswerTo(page, '/maintain-s/station');
  service.controls.force({path: '/maintain-s/operating/station/v2/search', status: 500, times: 2});
  await button(page, 'Save').click();
  await expect(toast(page, 'Network connection failed')).toBeVisible();
  await button(page, 'Back').click();

  await context.setGeolocation({latitude: 48.1401, longitude: 11.5801});
  await fillIn('13.50');
  await button(page, 'Save').click();
  await button(page, 'Complete').click();
  await expect(heading(page, 'A new roof')).toBeVisible();
  expect(stored(service, 'A new roof').map(({station}) => station.installedCapacity)).toEqual([13.5]);
});

test.describe('on a phone in Tokyo', () => {
  test.use({timezoneId: 'Asia/Tokyo'});

  test('a corrected name stands everywhere at once, and everything else stays', async ({page, service}) => {
    await openPlantList(page, 'owner@vantrelo.test');
    const [plant] = stored(service, 'Garden workshop');
    const {station, finance, metering} = structuredClone(plant!);
    service.controls.force({path: '/region-s/area/searchAreaById/23001', status: 500, times: 9});
    await plantRow(page, 'Garden workshop').click();
    await button(page, 'More').filter({visible: true}).first().click();
    await button(page, 'Edit power plant').click();
    await expect(row(page, 'Region United Kingdom/--')).toBeVisible();

    await field(page, 'Name of power plant').fill('Garden shed');
    // The wheels open on the day that the field shows.
    await row(page, 'Grid connection date 2022-02-06').click();
    await button(page, 'OK').click();
    await expect(row(page, 'Grid connection date 2022-02-06')).toBeVisible();

    // The answer comes when the user has long gone back.
    service.controls.force({method: 'POST', path: '/maintain-s/station/9002', delay: 3000});
    await button(page, 'Save').click();
    await expect(page.getByText('Please wait')).toBeVisible();
    await button(page, 'Back').click();
    await expect(heading(page, 'Garden workshop')).toBeVisible();
    await expect(heading(page, 'Garden shed')).toBeVisible();
    await button(page, 'Back').filter({visible: true}).click();
    await expect(plantRow(page, 'Garden shed')).toBeVisible();
    expect(plant).toMatchObject({station: {...station, name: 'Garden shed'}, finance, metering});
  });
});

test('who leaves the form while the place is looked up has saved all the same', async ({page, service}) => {
  await openPlantList(page, 'owner@vantrelo.test');
  await plantRow(page, 'Garden workshop').click();
  await button(page, 'More').filter({visible: true}).first().click();
  await button(page, 'Edit power plant').click();
  await field(page, 'Name of power plant').fill('Garden shed');
  // With such a capacity the form would have asked back.
  await field(page, 'Installed capacity(kWp)').fill('4');
  // The form waits no longer than five seconds for it.
  service.controls.force({path: '/region-s/area/searchAreaDetailsByLatlon', delay: 10_000});
  await button(page, 'Save').click();
  await expect(page.getByText('Please wait')).toBeVisible();
  // What is corrected now would be lost.
  await page.getByLabel('Name of power plant').focus();
  await page.keyboard.type('!');
  await expect(page.getByLabel('Name of power plant')).toHaveValue('Garden shed');
  await button(page, 'Back').click();

  // The next correction starts from this one, however long that takes.
  await button(page, 'More').filter({visible: true}).first().click();
  await button(page, 'Edit power plant').click();
  await expect(field(page, 'Name of power plant')).toHaveValue('Garden shed');
  await button(page, 'Back').click();
  await expect(heading(page, 'Garden shed')).toBeVisible();
  expect(stored(service, 'Garden shed')[0]?.station.installedCapacity).toBe(4);
});

test('a slow picture is not left behind', async ({page, context, service}) => {
  await steerClock(page);
  await openPlantList(page, 'owner@vantrelo.test');
  await plantRow(page, 'Garden workshop').click();
  await button(page, 'More').filter({visible: true}).first().click();
  await button(page, 'Edit power plant').click();

  let letGo = () => {};
  const held = new Promise<void>(resolve => (letGo = resolve));
  await context.route(/uploadObject/, async route => held.then(() => route.fallback()));
  const sent = page.waitForRequest(/uploadObject/);
  await choosePicture(page, 'power plant cover');
  await sent;
  // The veil gives up before the service does.
  await page.clock.runFor(15_000);
  await expect(button(page, 'Save')).toBeDisabled();
  letGo();
  await button(page, 'Save').click();
  await expect(heading(page, 'Garden workshop')).toBeVisible();
  expect(stored(service, 'Garden workshop')[0]?.station.stationImage).toContain('/uploads/');
});

test('a plant at another place waits for the region there', async ({page, service}) => {
  await openPlantList(page, 'owner@vantrelo.test');
  await plantRow(page, 'Garden workshop').click();
  await button(page, 'More').filter({visible: true}).first().click();
  await button(page, 'Edit power plant').click();
  await row(page, 'Location').click();
  await row(page, 'Latitude').click();
  // From England over the sea.
  for (let degree = 51; degree > 48; degree--) await page.getByRole('slider').nth(1).press('ArrowUp');
  await button(page, 'OK').click();
  service.controls.force({path: '/region-s/area/searchAreaDetailsByLatlon', delay: 2000});
  await button(page, 'Complete').click();
  await expect(button(page, 'Save')).toBeDisabled();
  await expect(row(page, 'Region France')).toBeVisible();
  await expect(row(page, 'Monetary unit EUR')).toBeVisible();
  await expect(button(page, 'Save')).toBeEnabled();
});

/** The phone finds itself in Munich, after a while. */
const locateSlowly = (page: Page) =>
  page.addInitScript(() => {
    const coords = {latitude: 48.14, longitude: 11.58};
    navigator.geolocation.getCurrentPosition = found =>
      void setTimeout(() => found({coords} as GeolocationPosition), 3000);
  });

test('a position that is found late changes nothing that was chosen', async ({page, service}) => {
  await locateSlowly(page);
  await openPlantList(page, 'owner@vantrelo.test');
  await button(page, 'Create a power plant').click();
  await row(page, 'Region Please wait').click();
  await page.getByRole('radio', {name: 'Austria'}).click();
  await button(page, 'Save').filter({visible: true}).click();
  await expect(row(page, 'Time zone (UTC+01:00) Vienna')).toBeVisible();
  const isFound = () =>
    service.controls.requests.some(({path}) => path.endsWith('searchAreaDetailsByLatlon'));
  await expect.poll(isFound).toBe(true);
  await page.waitForTimeout(500);
  await expect(row(page, 'Region Austria')).toBeVisible();
  await expect(row(page, 'Location Mandatory')).toBeVisible();
});

test('a position on its way fills only what is empty, and a look at the map leaves it', async ({
  page,
  context,
}) => {
  await context.grantPermissions(['geolocation']);
  await locateSlowly(page);
  await openPlantList(page, 'owner@vantrelo.test');
  await button(page, 'Create a power plant').click();
  await expect(row(page, 'Region Please wait')).toBeVisible();
  await expect(button(page, 'Save')).toBeDisabled();
  await row(page, 'Monetary unit').click();
  await page.getByRole('radio', {name: 'CHF'}).click();
  await row(page, 'Location Please wait').click();
  await expect(row(page, 'Longitude --')).toBeVisible();
  await page.waitForTimeout(3000);
  await button(page, 'Complete').click();
  await expect(row(page, 'Location Longitude11°34\'48"/Latitude48°8\'24"')).toBeVisible();
  await expect(row(page, 'Region Germany/Bavaria/Munich')).toBeVisible();
  await expect(row(page, 'Monetary unit CHF')).toBeVisible();
  await expect(button(page, 'Save')).toBeEnabled();
});
