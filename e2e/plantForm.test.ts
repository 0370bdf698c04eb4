/*
 * Tests the form that creates and edits plants, together with the pickers and the map it opens.
 * Two themes run through the tests: a plant is stored exactly once and with the intended values,
 * and responses that arrive late neither get lost nor overwrite what the user has chosen. To
 * control the timing, the helpers hold back requests or the position of the phone until a test
 * releases them. The result is read both from the pages and from the records of the simulated
 * service.
 */
import type {BrowserContext, Page} from '@playwright/test';
import type {Installation} from '../service/installation';
import {expect, steerClock, test} from './fixtures';
import {button, choosePicture, field, loseAnswerTo, openPlantList, plantRow, toast} from './steps';

/**
 * Returns all plants with this name rather than the first, so that a test can notice duplicates.
 * The entries are the records of the service themselves, not copies.
 */
const findPlants = ({worlds}: Installation, name: string) =>
  worlds.FOREIGN_1.plants.filter(({station}) => station.name === name);
const heading = (page: Page, name: string) =>
  page.getByRole('heading', {name, exact: true}).filter({visible: true});
/** A row of the form that opens a picker. `name` is its title, or its title and the displayed value. */
const row = (page: Page, name: string) => page.getByRole('button', {name});

/** Keeps requests with a matching address pending until the returned function is called. */
async function holdRequests(context: BrowserContext, address: RegExp) {
  let release = () => {};
  // The executor runs immediately, so the function returned below is the real one and not the
  // placeholder. Once it has been called, later requests with a matching address pass without
  // waiting.
  const isReleased = new Promise<void>(resolve => (release = resolve));
  await context.route(address, async route => isReleased.then(() => route.fallback()));
  return release;
}

test('creates only one plant at the position of the phone, even after a failed attempt and a double tap', async ({
  page,
  service,
  context,
}) => {
  // The permission and the position have to be set before the form opens, because it asks for them
  // on its own.
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({latitude: 48.14, longitude: 11.58});
  await openPlantList(page, 'installer@vantrelo.test');
  const count = service.worlds.FOREIGN_1.plants.length;
  await button(page, 'Create a power plant').click();
  await expect(row(page, 'Region Germany/Bavaria/Munich')).toBeVisible();
  await expect(row(page, 'Monetary unit EUR')).toBeVisible();

  // The name is still empty, so this press must only mark the field and move the focus there.
  await button(page, 'Save').click();
  await expect(field(page, 'Name of power plant')).toHaveAttribute('aria-invalid', 'true');
  await expect(field(page, 'Name of power plant')).toBeFocused();
  await field(page, 'Name of power plant').fill('A new roof');
  await field(page, 'Address').fill('Am Feld 1');
  await field(page, 'Installed capacity(kWp)').fill('12');
  await button(page, 'Save').click();
  // A capacity of 12 has no decimals, and the form suggests adding them before it saves. After
  // "Ignore", the user has to press "Save" again, and the suggestion does not come back.
  await expect(page.getByText('Two decimal places')).toBeInViewport();
  await button(page, 'Ignore').click();

  service.controls.force({method: 'POST', path: '/maintain-s/station', status: 500});
  await button(page, 'Save').click();
  await expect(toast(page, /./)).toBeVisible();
  // With a delay of one second, the second tap falls into the time when the first request is still
  // pending.
  service.controls.force({method: 'POST', path: '/maintain-s/station', delay: 1000});
  await button(page, 'Save').dblclick();
  await button(page, 'Complete').click();
  await expect(heading(page, 'A new roof')).toBeVisible();
  // One more than before, although "Save" has sent a failed request and received a double tap.
  expect(service.worlds.FOREIGN_1.plants).toHaveLength(count + 1);
  // Region, time zone and coordinates come from the position of the phone, while only the address
  // and the capacity were typed.
  expect(findPlants(service, 'A new roof')[0]?.station).toMatchObject({
    installedCapacity: 12,
    region: {nationId: 81, level1: 8102, level2: 810201, timezone: 'Europe/Berlin'},
    location: {address: 'Am Feld 1', lat: 48.14, lng: 11.58},
  });

  await button(page, 'Back').click();
  await expect(plantRow(page, 'A new roof')).toBeVisible();
});

test('creates only one plant if the first request got no response and the user saves again after editing the form', async ({
  page,
  service,
  context,
}) => {
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({latitude: 48.14, longitude: 11.58});
  await openPlantList(page, 'installer@vantrelo.test');
  await button(page, 'Create a power plant').click();
  await expect(row(page, 'Region Germany/Bavaria/Munich')).toBeVisible();
  await field(page, 'Name of power plant').fill('A new roof');
  await field(page, 'Address').fill('Am Feld 1');
  await field(page, 'Installed capacity(kWp)').fill('12.50');
  // The service receives the request, but the application never gets the answer, so it cannot know
  // whether the plant exists.
  await loseAnswerTo(page, '/maintain-s/station');
  // Two searches for plants fail as well, which makes it harder for the application to find out.
  service.controls.force({path: '/maintain-s/operating/station/v2/search', status: 500, times: 2});
  await button(page, 'Save').click();
  await expect(toast(page, 'Network connection failed')).toBeVisible();

  // The user changes the capacity between the two attempts, so the second request is not a mere
  // repetition of the first.
  await field(page, 'Installed capacity(kWp)').fill('13.50');
  await button(page, 'Save').click();
  await button(page, 'Complete').click();
  await expect(heading(page, 'A new roof')).toBeVisible();
  // A single entry proves that there is no duplicate, and 13.5 that the later value has won over
  // 12.5.
  expect(findPlants(service, 'A new roof').map(({station}) => station.installedCapacity)).toEqual([13.5]);
});

test.describe('on a phone in Tokyo', () => {
  test.use({timezoneId: 'Asia/Tokyo'});

  test('saves only the changed name of a plant, and shows it on all pages after the user has left the form', async ({
    page,
    context,
    service,
  }) => {
    await openPlantList(page, 'owner@vantrelo.test');
    const [plant] = findPlants(service, 'Garden workshop');
    // Takes a snapshot, because `plant` is the live record of the service and changes when the
    // form is saved.
    const {station, finance, metering} = structuredClone(plant!);
    // The smaller areas of the region cannot be loaded, so the form shows "--" for them. Saving
    // must nevertheless leave the stored region as it was.
    service.controls.force({path: '/region-s/area/searchAreaById/23001', status: 500, times: 9});
    await plantRow(page, 'Garden workshop').click();
    await button(page, 'More').filter({visible: true}).first().click();
    await button(page, 'Edit power plant').click();
    await expect(row(page, 'Region United Kingdom/--')).toBeVisible();

    await field(page, 'Name of power plant').fill('Garden shed');
    // The date picker has to open with the date that the field shows.
    await row(page, 'Grid connection date 2022-02-06').click();
    // Confirming without a change must keep the day, although the phone and the plant are in
    // different time zones.
    await button(page, 'OK').click();
    await expect(row(page, 'Grid connection date 2022-02-06')).toBeVisible();

    // The response arrives after the user has gone back.
    const release = await holdRequests(context, /\/maintain-s\/station\/9002$/);
    await button(page, 'Save').click();
    await expect(page.getByText('Please wait')).toBeVisible();
    await button(page, 'Back').click();
    // The old name is still shown, since the change has not been confirmed yet.
    await expect(heading(page, 'Garden workshop')).toBeVisible();
    release();
    await expect(heading(page, 'Garden shed')).toBeVisible();
    await button(page, 'Back').filter({visible: true}).click();
    await expect(plantRow(page, 'Garden shed')).toBeVisible();
    // Compares the live record with the snapshot: everything but the name has to be the same,
    // including the parts that the form could not load.
    expect(plant).toMatchObject({station: {...station, name: 'Garden shed'}, finance, metering});
  });
});

test.describe('on a phone in New York', () => {
  test.use({
    timezoneId: 'America/New_York',
    geolocation: {latitude: 40.7, longitude: -74},
    permissions: ['geolocation'],
  });

  test('stores and shows the grid connection date that the user picks for a plant in Mexico', async ({
    page,
    service,
  }) => {
    // 23 December in New York and in Mexico, 24 December in universal time.
    await steerClock(page, '2026-12-24T02:30:00Z');
    await openPlantList(page, 'installer@vantrelo.test');
    await button(page, 'Create a power plant').click();
    await expect(row(page, 'Region United States/New York')).toBeVisible();
    await row(page, 'Grid connection date 2026-12-23').click();
    // The last slider is the one for the day. "Home" moves it to its lowest value, so 23 becomes
    // 1.
    await page.getByRole('slider').last().press('Home');
    await button(page, 'OK').click();
    await expect(row(page, 'Grid connection date 2026-12-01')).toBeVisible();

    await row(page, 'Location').click();
    await row(page, 'Enter address to search').click();
    await page.getByRole('textbox').fill('mexico');
    await page.getByRole('textbox').press('Enter');
    await row(page, 'Mexico').click();
    await button(page, 'Complete').click();
    await expect(row(page, 'Time zone (UTC-06:00) Mexico City')).toBeVisible();
    await expect(row(page, 'Monetary unit MXN')).toBeVisible();
    // The new location changes the time zone, but must not move the day that the user has picked.
    await expect(row(page, 'Grid connection date 2026-12-01')).toBeVisible();

    await field(page, 'Name of power plant').fill('A new roof');
    await field(page, 'Address').fill('Calle Sol 1');
    await field(page, 'Installed capacity(kWp)').fill('12.50');
    await button(page, 'Save').click();
    await button(page, 'Complete').click();
    await expect(heading(page, 'A new roof')).toBeVisible();
    // Midnight at the plant, six hours behind universal time. Midnight in New York would be 05:00,
    // one hour earlier, and would show as 30 November in Mexico.
    const midnightInMexico = Date.parse('2026-12-01T06:00:00Z') / 1000;
    expect(findPlants(service, 'A new roof')[0]?.station.startOperatingTime).toBe(midnightInMexico);

    await button(page, 'More').filter({visible: true}).first().click();
    await button(page, 'Edit power plant').click();
    // Reads the stored time back into the form, which has to use the time zone of the plant rather
    // than that of the phone.
    await expect(row(page, 'Grid connection date 2026-12-01')).toBeVisible();
  });
});

test('saves a plant even if the user leaves the form while its region is being checked', async ({
  page,
  service,
}) => {
  await openPlantList(page, 'owner@vantrelo.test');
  await plantRow(page, 'Garden workshop').click();
  await button(page, 'More').filter({visible: true}).first().click();
  await button(page, 'Edit power plant').click();
  await field(page, 'Name of power plant').fill('Garden shed');
  // If the form were still open, it would suggest decimal places for this capacity before it saves.
  await field(page, 'Installed capacity(kWp)').fill('4');
  // The form waits for this response for at most five seconds.
  service.controls.force({path: '/region-s/area/searchAreaDetailsByLatlon', delay: 10_000});
  await button(page, 'Save').click();
  await expect(page.getByText('Please wait')).toBeVisible();
  // The fields are disabled while the plant is being saved, because later changes would be lost.
  await page.getByLabel('Name of power plant').focus();
  // Typing reaches the field only if it accepts input. The unchanged value below proves that it
  // does not.
  await page.keyboard.type('!');
  await expect(page.getByLabel('Name of power plant')).toHaveValue('Garden shed');
  await button(page, 'Back').click();

  // The form only opens again when the change has been saved, and then contains the new name.
  await button(page, 'More').filter({visible: true}).first().click();
  await button(page, 'Edit power plant').click();
  await expect(field(page, 'Name of power plant')).toHaveValue('Garden shed');
  await button(page, 'Back').click();
  await expect(heading(page, 'Garden shed')).toBeVisible();
  // The capacity is stored as it was entered, without a question about decimals that nobody could
  // answer any more.
  expect(findPlants(service, 'Garden shed')[0]?.station.installedCapacity).toBe(4);
});

test('"Save" stays disabled until the cover image of the plant has been uploaded', async ({
  page,
  context,
  service,
}) => {
  // Needed for the jump of fifteen seconds below, and set up before the application starts its
  // timers.
  await steerClock(page);
  await openPlantList(page, 'owner@vantrelo.test');
  await plantRow(page, 'Garden workshop').click();
  await button(page, 'More').filter({visible: true}).first().click();
  await button(page, 'Edit power plant').click();

  const release = await holdRequests(context, /uploadObject/);
  // Start listening before the picture is chosen, so that the request cannot be missed.
  const sent = page.waitForRequest(/uploadObject/);
  await choosePicture(page, 'power plant cover');
  await sent;
  // The loading overlay disappears after ten seconds, although the request is still pending.
  await page.clock.runFor(15_000);
  // Once the overlay has gone, only this state keeps the user from saving the plant without its
  // new image.
  await expect(button(page, 'Save')).toBeDisabled();
  release();
  // The click waits until the button is enabled, which happens when the released upload has
  // finished.
  await button(page, 'Save').click();
  await expect(heading(page, 'Garden workshop')).toBeVisible();
  expect(findPlants(service, 'Garden workshop')[0]?.station.stationImage).toContain('/uploads/');
});

test('a new location changes the time zone of a plant, but not the currency if the user selects one in the meantime', async ({
  page,
  context,
}) => {
  await openPlantList(page, 'owner@vantrelo.test');
  await plantRow(page, 'Garden workshop').click();
  await button(page, 'More').filter({visible: true}).first().click();
  await button(page, 'Edit power plant').click();
  await row(page, 'Location').click();
  await row(page, 'Latitude').click();
  // Move the location from England to France.
  for (let degree = 51; degree > 48; degree--) await page.getByRole('slider').nth(1).press('ArrowUp');
  await button(page, 'OK').click();
  // From here on, the form does not learn the region of the new location until `release` is
  // called.
  const release = await holdRequests(context, /searchAreaDetailsByLatlon/);
  await button(page, 'Complete').click();
  // Saving now would combine the new location with the old region and time zone.
  await expect(button(page, 'Save')).toBeDisabled();
  // The selection falls between the request and its response. A later suggestion for France must
  // not replace it.
  await row(page, 'Monetary unit GBP').click();
  await page.getByRole('radio', {name: 'CHF'}).click();
  await expect(row(page, 'Monetary unit CHF')).toBeVisible();
  release();
  await expect(row(page, 'Region France')).toBeVisible();
  await expect(row(page, 'Time zone (UTC+01:00) Paris')).toBeVisible();
  await expect(row(page, 'Monetary unit CHF')).toBeVisible();
  await expect(button(page, 'Save')).toBeEnabled();
});

/** Keeps the phone's position, in Munich, pending until the returned function is called. */
async function holdPosition(page: Page) {
  // Runs in each new document before the scripts of the application, so the application finds the
  // replaced function from its first call on.
  await page.addInitScript(() => {
    const isReleased = new Promise(resolve => addEventListener('releasePosition', resolve));
    const coords = {latitude: 48.14, longitude: 11.58};
    // The first call only requests the permission, which the user grants immediately.
    let isReady: Promise<unknown> = Promise.resolve();
    // Each call uses the current value of `isReady` and only then replaces it. The first call is
    // therefore answered at once, and later ones when the event arrives.
    navigator.geolocation.getCurrentPosition = found => {
      void isReady.then(() => found({coords} as GeolocationPosition));
      isReady = isReleased;
    };
  });
  // The event has to be dispatched inside the page, because that is where the promise waits for
  // it.
  return () => page.evaluate(() => void dispatchEvent(new Event('releasePosition')));
}

/**
 * Waits until the application has requested the areas around the position `count` times: once to select a map, and once
 * for the form.
 */
const expectAreaRequests = ({controls}: Installation, count: number) =>
  expect
    .poll(() => controls.requests.filter(({path}) => path.endsWith('searchAreaDetailsByLatlon')).length)
    .toBe(count);

test('the plant form ignores the position of the phone if it is found after the user has selected a region', async ({
  page,
  service,
}) => {
  const releasePosition = await holdPosition(page);
  await openPlantList(page, 'owner@vantrelo.test');
  await button(page, 'Create a power plant').click();
  // The form still waits for the position, but the region can already be selected by hand.
  await row(page, 'Region Please wait').click();
  await page.getByRole('radio', {name: 'Austria'}).click();
  await button(page, 'Save').filter({visible: true}).click();
  await expect(row(page, 'Time zone (UTC+01:00) Vienna')).toBeVisible();
  await releasePosition();
  // One request, for the map. A second one would mean that the form uses the position after all.
  await expectAreaRequests(service, 1);
  // Something that must not happen cannot be awaited, so the form gets half a second in which a
  // late change would show.
  await page.waitForTimeout(500);
  await expect(row(page, 'Region Austria')).toBeVisible();
  // The location stays empty too: the position is ignored as a whole, not only for the region.
  await expect(row(page, 'Location Mandatory')).toBeVisible();
});

test('the position of the phone fills only empty fields of the plant form if it is found while the map is open', async ({
  page,
  service,
}) => {
  const releasePosition = await holdPosition(page);
  await openPlantList(page, 'owner@vantrelo.test');
  await button(page, 'Create a power plant').click();
  await expect(row(page, 'Region Please wait')).toBeVisible();
  // While the position is being determined, the plant cannot be saved with fields that are about
  // to be filled.
  await expect(button(page, 'Save')).toBeDisabled();
  await row(page, 'Monetary unit').click();
  await page.getByRole('radio', {name: 'CHF'}).click();
  await row(page, 'Location Please wait').click();
  // The map is open without coordinates, so the position arrives while the form is in the
  // background.
  await expect(row(page, 'Longitude --')).toBeVisible();
  await releasePosition();
  // Here, the form needs the areas as well, hence two requests.
  await expectAreaRequests(service, 2);
  await button(page, 'Complete').click();
  // The position in degrees, minutes and seconds: 0.58 degrees are 34.8 minutes, or 34 minutes and
  // 48 seconds, and 0.14 degrees are 8.4 minutes, or 8 minutes and 24 seconds.
  await expect(row(page, 'Location Longitude11°34\'48"/Latitude48°8\'24"')).toBeVisible();
  await expect(row(page, 'Region Germany/Bavaria/Munich')).toBeVisible();
  // The currency was selected before the position was known, so it is no longer empty and has to
  // stay.
  await expect(row(page, 'Monetary unit CHF')).toBeVisible();
  await expect(button(page, 'Save')).toBeEnabled();
});
