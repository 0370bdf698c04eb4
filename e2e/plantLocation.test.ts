/*
 * Tests the location picker with its embedded map, and the details and form that a plant's menu
 * leads to. Most steps start with `openPlant`, which goes from the list through the menu to an
 * operation. The location is checked through the coordinates in the page around the map, so an
 * action in the frame counts once its result has reached the application. The long test is one
 * sequence in which each expected location depends on the steps before it.
 */
import type {Page} from '@playwright/test';
import {expect, test} from './fixtures';
import {button, field, openPlantList, pageInFrame, plantRow, toast} from './steps';

const row = (page: Page, name: string) => page.getByRole('button', {name});
const findMap = async (page: Page) => (await pageInFrame(page)).getByRole('img', {name: 'Map'});

/** Selects an operation, such as "Edit power plant", in the menu of a plant. */
async function openPlant(page: Page, plant: string, operation: string) {
  await plantRow(page, plant).click();
  // Hidden elements may have the same name, so the filter must come before `first()`.
  await button(page, 'More').filter({visible: true}).first().click();
  await button(page, operation).click();
}

/** Returns the longitude and latitude that are displayed below the map, in degrees. */
async function readLocation(page: Page) {
  const texts = ['Longitude', 'Latitude'].map(name => row(page, name).textContent());
  return (await Promise.all(texts)).map(text => {
    // Takes the groups of digits as degrees, minutes and seconds, and missing groups count as
    // zero: "11°36'" gives 11 + 36 / 60 = 11.6. A sign or direction is not read, which suits the
    // eastern and northern locations used here.
    const [degrees = NaN, minutes = 0, seconds = 0] = text!.match(/[\d.]+/g)!.map(Number);
    return degrees + minutes / 60 + seconds / 3600;
  });
}

/**
 * Expects a location below the map. Tolerates 0.15 arc seconds, less than five metres, because the displayed
 * coordinates are rounded.
 */
const expectLocation = async (page: Page, longitude: number, latitude: number) => {
  const distance = async () => {
    const [east = NaN, north = NaN] = await readLocation(page);
    // Converts the larger deviation to tenths of an arc second, so the limit of 1.5 means 0.15 arc
    // seconds. A difference of 0.00004° gives 1.44 and passes, but 0.00005° gives 1.8 and does
    // not.
    return Math.max(Math.abs(east - longitude), Math.abs(north - latitude)) * 36_000;
  };
  await expect.poll(distance).toBeLessThan(1.5);
};

test.describe('if the application may use the position of the phone', () => {
  // Differs from the saved location of the plant (16.4, 48.2), so that "My position" has a visible
  // effect.
  test.use({geolocation: {longitude: 16.37, latitude: 48.21}, permissions: ['geolocation']});

  test('lets the user select a location on the map, with the wheels, by the position of the phone and by address', async ({
    page,
  }) => {
    await openPlantList(page, 'installer@vantrelo.test');
    await openPlant(page, 'Albers house, Austria', 'Edit power plant');
    await row(page, 'Location').click();
    const {width, height} = (await (await findMap(page)).boundingBox())!;
    const middle = {x: width / 2, y: height / 2};
    await expectLocation(page, 16.4, 48.2);
    // The map ignores taps while it is loading.
    await expect(page.getByRole('progressbar')).toBeHidden();

    // Click 64 pixels to the east of the centre. On this map, the equator is 256 * 2^17 pixels long.
    await (await findMap(page)).click({position: {x: middle.x + 64, y: middle.y}});
    await page.mouse.wheel(0, -300);
    // The click moves the longitude by about 0.00069°, or 2.5 arc seconds, well above the
    // tolerance. Turning the mouse wheel over the map must not change the location.
    await expectLocation(page, 16.4 + (64 * 360) / (256 * 2 ** 17), 48.2);

    // The map moves to the new location, so that a click in its centre does not change the location.
    await row(page, 'Latitude').click();
    const wheels = page.getByRole('slider');
    const names = await wheels.evaluateAll(elements => elements.map(({ariaLabel}) => ariaLabel));
    expect(new Set(names).size, names.join()).toBe(5);
    // One step on the second wheel lowers the latitude by a whole degree, from 48.2 to 47.2.
    await wheels.nth(1).press('ArrowUp');
    await button(page, 'OK').click();
    await expectLocation(page, 16.4 + (64 * 360) / (256 * 2 ** 17), 47.2);
    await (await findMap(page)).click({position: middle});
    // The expected location is already displayed before the click, so the check would pass at
    // once. The pause gives a wrong change time to appear.
    await page.waitForTimeout(500);
    await expectLocation(page, 16.4 + (64 * 360) / (256 * 2 ** 17), 47.2);

    await button(page, 'My position').click();
    await expectLocation(page, 16.37, 48.21);

    // Messages that do not come from the map are ignored.
    await page.evaluate(() => {
      const message = JSON.stringify({type: 'locationChanged', longtitude: 1, latitude: 1});
      window.postMessage(message, '*');
      const otherFrame = document.body.appendChild(document.createElement('iframe'));
      // `message` is already JSON. The second `stringify` turns it into a string literal for the
      // script, which runs before the frame's `load` event.
      otherFrame.srcdoc = `<script>parent.postMessage(${JSON.stringify(message)}, '*')</script>`;
      return new Promise(resolve => (otherFrame.onload = () => resolve(otherFrame.remove())));
    });
    await expectLocation(page, 16.37, 48.21);

    await row(page, 'Enter address to search').click();
    await page.getByRole('textbox').fill('munich');
    await page.getByRole('textbox').press('Enter');
    await button(page, "Munich, Bavaria, Germany Longitude 11°36' Latitude 48°6'").click();
    await (await findMap(page)).click({position: middle});
    await page.waitForTimeout(500);
    await expectLocation(page, 11.6, 48.1);

    // The second press must not lead past the form, where both rows have to be visible afterwards.
    await button(page, 'Complete').dblclick({delay: 100});
    await expect(row(page, "Location Longitude11°36'/Latitude48°6'")).toBeVisible();
    await expect(row(page, 'Region Germany/Bavaria/Munich')).toBeVisible();
  });
});

test('shows an error if the map cannot be loaded, and loads it after a retry', async ({page, service}) => {
  await openPlantList(page, 'owner@vantrelo.test');
  await openPlant(page, 'Garden workshop', 'Edit power plant');
  // Must precede the click on "Location", which loads the map page.
  service.controls.force({path: '/map-pages/v1/plant-create-iframe-app.html', status: 500});
  await row(page, 'Location').click();
  await row(page, 'Loading failed').click();
  await expect(await findMap(page)).toBeVisible();
});

test('the details of a plant show its new capacity after the user has changed it in the form', async ({
  page,
  service,
}) => {
  await openPlantList(page, 'owner@vantrelo.test');
  await openPlant(page, 'Marsh family home', 'power plant information');
  await expect(page.getByText('United Kingdom/England')).toBeVisible();
  await expect(page.getByText('(UTC+00:00) London')).toBeVisible();

  service.controls.force({path: '/maintain-s/station/9001/detail', status: 500});
  await button(page, 'Edit').click();
  await expect(toast(page, 'Server error')).toBeVisible();
  // Once the first message has gone, the second "Edit" is clearly the one that opens the form.
  await expect(toast(page, 'Server error')).toBeHidden();
  await button(page, 'Edit').click();
  await field(page, 'Installed capacity(kWp)').fill('9.75');
  await button(page, 'Save').click();
  await expect(page.getByText('9.75')).toBeVisible();
  await expect(button(page, 'Edit')).toBeVisible();
});

test('shows the details of a plant without "Edit" if the user may not change it', async ({page}) => {
  await openPlantList(page, 'hugo@vantrelo.test');
  await openPlant(page, 'Isarhof farm', 'power plant information');
  // Wait for the details first, because a missing "Edit" button would also count as hidden on a
  // page that is still empty.
  await expect(page.getByText('Germany/Bavaria/Munich')).toBeVisible();
  await expect(button(page, 'Edit')).toBeHidden();
});
