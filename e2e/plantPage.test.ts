/** The page of a plant: what it does now, what it has done, its devices, and what may be done with it. */
import type {Page} from '@playwright/test';
import {expect, test} from './fixtures';
import {button, openPlantList, plantRow} from './steps';

const tab = (page: Page, name: string) => page.getByRole('tab', {name, exact: true}).filter({visible: true});
const shown = (page: Page, text: string | RegExp) => page.getByText(text).filter({visible: true}).first();
const more = (page: Page) => button(page, 'More').filter({visible: true}).first();

async function openPlant(page: Page, account: string, plant: string) {
  await openPlantList(page, account);
  await plantRow(page, plant).click();
  await expect(page.getByRole('heading', {name: plant}).filter({visible: true})).toBeVisible();
}

test('an owner follows the day of a plant, and its history', async ({page}) => {
  await openPlant(page, 'owner@vantrelo.test', 'Marsh family home');
  await expect(shown(page, /^Last update:\d{4}/)).toBeVisible();
  // The dots are small, and move when the answers of the service bring another page.
  await expect(async () => {
    await tab(page, 'Household power consumption').click({force: true});
    await expect(shown(page, 'From discharge')).toBeInViewport({timeout: 2000});
  }).toPass();

  await tab(page, 'Statistics').click();
  const charged = page.getByRole('checkbox', {name: 'Charged', exact: true});
  await tab(page, 'Month').click();
  await expect(charged).toBeChecked();
  await charged.click();
  // The choice holds for the other periods, too.
  await tab(page, 'Year').click();
  await expect(charged).not.toBeChecked();
  await tab(page, 'Total').click();
  await expect(shown(page, /^2020 - \d{4}|^\d{4} - \d{4}/)).toBeVisible();
});

test('an installer looks through cards and series', async ({page}) => {
  await openPlant(page, 'installer@vantrelo.test', 'Albers house, Austria');
  await tab(page, 'Power grid').click();
  await expect(shown(page, 'Grid power')).toBeVisible();

  await tab(page, 'Statistics').click();
  await button(page, 'Select parameter').click();
  await page.getByRole('checkbox', {name: 'Weather'}).click();
  await button(page, 'OK').click();
  await expect(page.getByRole('checkbox', {name: 'Weather'})).toBeVisible();
});

test('an installer finds the devices of a kind and a state', async ({page}) => {
  await openPlant(page, 'installer@vantrelo.test', 'Albers house, Austria');
  await tab(page, 'Device').click();
  await button(page, 'Datalogger').click();
  await page.getByRole('radio', {name: 'Inverter'}).click();
  await expect(shown(page, 'Daily production')).toBeVisible();
  await button(page, 'All').click();
  await page.getByRole('radio', {name: 'Not activated'}).click();
  await expect(page.getByText('No device')).toBeVisible();
});

test('an owner deletes a plant, after a question', async ({page}) => {
  await openPlant(page, 'owner@vantrelo.test', 'Garden workshop');
  await more(page).click();
  await button(page, 'Delete power plant').click();
  await button(page, 'Delete').click();
  await expect(plantRow(page, 'Marsh family home')).toBeVisible();
  await expect(plantRow(page, 'Garden workshop')).toBeHidden();
});

test('a late answer stays with the plant that was asked for', async ({page, service}) => {
  service.controls.force({path: '/maintain-s/station/9002', delay: 2000});
  await openPlant(page, 'owner@vantrelo.test', 'Garden workshop');
  await button(page, 'Back').click();
  await plantRow(page, 'Marsh family home').click();
  await page.waitForTimeout(2500);
  await expect(page.getByRole('heading', {name: 'Marsh family home'})).toBeVisible();
  // The workshop has no battery.
  await expect(shown(page, 'Battery')).toBeVisible();
});

test('a month that is chosen before the plant is known shows its chart by itself', async ({
  page,
  service,
}) => {
  service.controls.force({path: '/maintain-s/station/9001', delay: 5000});
  await openPlant(page, 'owner@vantrelo.test', 'Marsh family home');
  await tab(page, 'Statistics').click();
  await tab(page, 'Month').click();
  await expect(page.getByRole('img', {name: /^Daily production: \d{4}-\d\d-\d\d, [\d.]+kWh/})).toBeVisible();
});

test('a plant that could not be loaded shows what the list knew, and says so until it is there', async ({
  page,
  service,
}) => {
  service.controls.force({path: '/maintain-s/station/9001', status: 500});
  await openPlant(page, 'owner@vantrelo.test', 'Marsh family home');
  await expect(shown(page, /^Last update:\d{4}/)).toBeVisible();
  const weather = page.getByRole('button', {name: /℃/});
  await expect(weather).toBeHidden();

  const failure = page.getByRole('button', {name: /^Loading failed/}).filter({visible: true});
  await failure.click();
  await expect(failure).toBeHidden();
  await weather.click();
  await expect(page.getByText('Weather in the next 7 days')).toBeVisible();
});
