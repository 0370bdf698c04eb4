/*
 * Checks the page of a single plant: current values, charts, devices, deletion, and how it copes
 * with slow or failed responses. `respond` replaces responses of the service for the rest of a
 * test, while direct calls of `controls.force` set up a delay or a failure. Responses have to be
 * set before `openPlant` or the click that requests them. The numbers in the responses are chosen
 * so that a displayed text reveals which field it came from, and `expectText` compares whole runs
 * of labels and values.
 */
import type {Locator, Page} from '@playwright/test';
import type {Installation} from '../service/installation';
import {expect, test} from './fixtures';
import {button, openPlantList, plantRow} from './steps';

// Far from the time zones of the plants, so that a time formatted in the browser's zone is
// noticed. In December, 10:45 UTC is 23:45 in Auckland, but the page of the British plant has to
// show 10:45.
test.use({timezoneId: 'Pacific/Auckland'});

/**
 * The name must be exact, because "Power consumption" is also part of "Household power
 * consumption".
 */
const tab = (page: Page, name: string) => page.getByRole('tab', {name, exact: true}).filter({visible: true});
const visibleText = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({visible: true}).first();
const more = (page: Page) => button(page, 'More').filter({visible: true}).first();

async function openPlant(page: Page, account: string, plant: string) {
  await openPlantList(page, account);
  await plantRow(page, plant).click();
  await expect(page.getByRole('heading', {name: plant}).filter({visible: true})).toBeVisible();
}

/** Expects this text on the page. Each line break counts as a space. */
const expectText = (page: Page, text: string) =>
  expect(page.locator('body')).toContainText(text, {useInnerText: true});

/** Moves the pointer over a label below a chart, until the popup with the values of that time is open. */
const pointAt = (page: Page, chart: Locator, label: string) =>
  // Try again, because the application ignores the pointer for 300 ms after a press.
  expect(async () => {
    await chart.getByText(label, {exact: true}).hover({force: true});
    // The short timeout lets `toPass` move the pointer again soon if the popup did not open.
    await expect(button(page, 'Close')).toBeVisible({timeout: 200});
  }).toPass();

/** Energies in kWh. All values are different, so that the test notices if two fields are mixed up. */
const history = {
  generationValue: 1,
  useValue: 2,
  gridValue: 3,
  buyValue: 4,
  chargeValue: 5,
  dischargeValue: 6,
};
/**
 * Two days with equal values, so that a sum over the month is twice the value of a day.
 */
const days = [13, 14].map(day => ({...history, year: 2026, month: 12, day}));

/**
 * The service uses seconds, whereas `Date.parse` returns milliseconds. Pass a time with "Z" or an
 * offset, as otherwise the result depends on the time zone of the machine.
 */
const toSeconds = (time: string) => Date.parse(time) / 1000;

/** Sets the response of the service to all requests of a path. */
const respond = ({controls}: Installation, path: string, body: object) =>
  controls.force({path, body, times: Infinity});

test('shows an owner the energy of a day and a month, and keeps the selected series when the period changes', async ({
  page,
  service,
}) => {
  const lastUpdateTime = toSeconds('2026-12-23T10:45Z');
  respond(service, '/maintain-s/fast/system/9001', {lastUpdateTime});
  respond(service, '/maintain-s/operating/system/9001', {lastUpdateTime, incomeValue: 12.5, currency: 'GBP'});
  // The parts add up to the totals, and the shares match them: 20 + 12 + 8 = 40 with 20 / 40 =
  // 50%, and below 27 + 18 + 15 = 60 with 27 / 60 = 45%.
  const produced = {genValue: 40, gvForGrid: 20, gvForUse: 12, gvForCharge: 8};
  const producedShares = {gvForGridRatio: 50, gvForUseRatio: 30, gvForChargeRatio: 20};
  const used = {useValue: 60, uvFromBuy: 27, uvFromDischarge: 18, uvFromGen: 15};
  const usedShares = {uvFromBuyRatio: 45, uvFromDischargeRatio: 30, uvFromGenRatio: 25};
  const analysis = {analysisResult: 1, ...produced, ...producedShares, ...used, ...usedShares};
  respond(service, '/maintain-s/history/power/analysis/9001/day', analysis);
  const saved = {emissionReductionCO2: 7, treesPlanted: 8, standardCoalSaved: 9};
  respond(service, '/maintain-s/operating/station/generation/energy-saved', saved);
  // The day has totals but no records, and the month has records but no totals. The page therefore
  // has to take the totals of the day from `statistics` and add up those of the month itself.
  respond(service, '/maintain-s/history/batteryPower/9001/stats/daily', {statistics: history, records: []});
  respond(service, '/maintain-s/history/batteryPower/9001/stats/month', {records: days});

  await openPlant(page, 'owner@vantrelo.test', 'Marsh family home');
  await expectText(page, 'Last update:2026/12/23 10:45:00 UTC+00:00 Revenue today 12.50 GBP');
  // The tabs are small dots, which move when a response adds another page. A click may therefore miss them.
  await expect(async () => {
    await tab(page, 'Household power consumption').click({force: true});
    // Being visible is not enough here, since an element outside the viewport also counts as
    // visible. This shows that the click has really changed the page.
    await expect(visibleText(page, 'From discharge')).toBeInViewport({timeout: 2000});
  }).toPass();
  await expectText(
    page,
    'Power production 40 kWh Daily Stats ' +
      '50% Electricity sales 20 kWh 30% Self-production for own use 12 kWh 20% For charging 8 kWh ' +
      'Household power consumption 60 kWh Daily Stats ' +
      '45% From power grid 27 kWh 30% From discharge 18 kWh 25% From power production 15 kWh',
  );

  await tab(page, 'Statistics').click();
  await expectText(page, '1 kWh Production 2 kWh Consumption');
  await expectText(page, '5 kWh Charged 6 kWh Discharged');
  await expectText(
    page,
    'reduction 7.00 t Equivalent tree planting quantity 8.00 trees Saving standard coal 9.00 t',
  );
  await tab(page, 'Month').click();
  // Sums of the two records in `days`: 1 + 1 produced, 2 + 2 consumed, and below 5 + 5 charged and
  // 6 + 6 discharged.
  await expectText(page, '2 kWh Production 4 kWh Consumption');
  await expectText(page, '10 kWh Charged 12 kWh Discharged');

  // Without `exact`, the name would also match "Discharged", because names are compared as
  // substrings regardless of case.
  const charged = page.getByRole('checkbox', {name: 'Charged', exact: true});
  await expect(charged).toBeChecked();
  await charged.click();
  // The selected series also apply to the other periods.
  await tab(page, 'Year').click();
  await expect(charged).not.toBeChecked();

  service.controls.force({path: '/maintain-s/history/batteryPower/9001/stats/total', status: 500});
  await tab(page, 'Total').click();
  const failure = page.getByRole('button', {name: /^Loading failed/}).filter({visible: true});
  await failure.click();
  await expect(failure).toBeHidden();
  await expect(visibleText(page, /^2020 - \d{4}|^\d{4} - \d{4}/)).toBeVisible();
});

test('shows an installer the current values of a plant, and the chart values at the pointer', async ({
  page,
  service,
}) => {
  // The order of flows and periods determines the numbers: the tens stand for the flow and the
  // units for the period. For example, `buyMonth` has index 3 and column 1, so it is 10 * 3 + 1 +
  // 11 = 42.
  const periods = ['Value', 'Month', 'Year', 'Total'];
  // Different values for all fields, from 11 kWh (produced today) to 64 kWh (discharged in total).
  const energies = ['generation', 'use', 'grid', 'buy', 'charge', 'discharge'].flatMap((flow, index) =>
    periods.map((period, column) => [flow + period, 10 * index + column + 11]),
  );
  // Powers are in watts, so 7900 appears as 7.9 kW, which is 50% of the installed 15.8 kWp.
  // `generationUploadTotalOffset` is 15 while `generationTotal` is 14, and the card has to show 15
  // as the total production.
  const current = {
    ...Object.fromEntries(energies),
    generationUploadTotalOffset: 15,
    generationPower: 7900,
    usePower: 1200,
    wirePower: 3400,
    wireStatus: 'GRID_CONNECTED',
    batteryPower: 2300,
    batteryStatus: 'CHARGE',
    batterySoc: 64,
    lastUpdateTime: toSeconds('2026-12-23T11:00Z'),
  };
  respond(service, '/maintain-s/fast/system/9031', current);
  // Accepts hours from 0 to 9, because the leading zero is fixed. The offset is that of the plant,
  // so these are the hours below its chart.
  const atHour = (hour: number) => toSeconds(`2026-12-23T0${hour}:00+01:00`);
  // Each field has its own factor, so that the values at one time differ. At 06:00, `usePower` is
  // 600, `gridPower` is 120 and `batterySoc` is 66.
  const records = [5, 6, 7].map(hour => ({
    dateTime: atHour(hour),
    generationPower: 1000 * hour,
    usePower: 100 * hour,
    wirePower: 10 * hour,
    gridPower: 20 * hour,
    buyPower: 30 * hour,
    batteryPower: 40 * hour,
    chargePower: 50 * hour,
    dischargePower: 60 * hour,
    batterySoc: 11 * hour,
  }));
  respond(service, '/maintain-s/history/batteryPower/9031/stats/daily', {records});
  respond(service, '/maintain-s/history/batteryPower/9031/stats/month', {records: days});
  // There is no weather for 06:00. The popup is expected to show "Cloudy" at that time, from the
  // record of 05:00.
  respond(service, '/weather-s/weather/record/day', [
    {datetime: atHour(5), weatherPic: 'cloudy'},
    {datetime: atHour(7), weatherPic: 'sunny'},
  ]);

  // The keys are the names of the tabs to select, and the values are the texts expected after
  // that.
  const cards = {
    'PV power production':
      '50.00 % Production power 7.9 kW Installed capacity 15.8 kWp ' +
      'Daily production 11 kWh Monthly production 12 kWh Yearly production 13 kWh Total production 15 kWh',
    'Power consumption':
      'Consumption power 1.2 kW ' +
      'Daily consumption 21 kWh Monthly consumption 22 kWh Yearly consumption 23 kWh Total consumption 24 kWh',
    'Power grid':
      'On-grid Grid power 3.4 kW ' +
      'Daily fed to grid 31 kWh Monthly fed to grid 32 kWh Yearly fed to grid 33 kWh Total fed to grid 34 kWh ' +
      'Daily purchased 41 kWh Monthly purchased 42 kWh Yearly purchased 43 kWh Total purchased 44 kWh',
    'Stored energy':
      'Charge 64.00% Battery power 2.3 kW Charged on the day 51 kWh Charged in the month 52 kWh ' +
      'Charged in the year 53 kWh Cumulative charge 54 kWh Discharged on the day 61 kWh ' +
      'Discharged in the month 62 kWh Discharged in the year 63 kWh Cumulative discharge 64 kWh',
  };

  await openPlant(page, 'amir@vantrelo.test', 'Villa Olivi');
  await expectText(page, '7.9 kW Power production 1.2 kW Power consumption 2.3 kW Battery 3.4 kW Power grid');
  // 11:00 UTC in the time zone of the plant. In the browser's zone it would already be midnight on
  // the next day.
  await expectText(page, 'Last update:2026/12/23 12:00:00 UTC+01:00');
  for (const [name, values] of Object.entries(cards)) {
    await tab(page, name).click();
    await expectText(page, values);
  }

  await tab(page, 'Statistics').click();
  // The name contains the last record, 7000 W at 07:00. The locator is evaluated at each use, so
  // it still finds the chart after the parameters have changed.
  const day = page.getByRole('img', {name: /^Production power: 07:00, 7kW/});
  await button(page, 'Select parameter').click();
  // These six series have to be switched on. The popup below also lists production, consumption,
  // grid power and residual capacity, which are selected from the start.
  const further = ['Weather', 'Grid-connected power', 'Purchased power', 'Battery power', 'Charging power'];
  for (const name of [...further, 'Discharge power']) await page.getByRole('checkbox', {name}).click();
  await button(page, 'OK').click();
  // The units and the highest values of both axes.
  await expect(day.locator('text')).toContainText(['kW', '%', '7.5', '85']);
  await pointAt(page, day, '06:00');
  await expectText(
    page,
    '06:00:00 Production power 6kW Weather Cloudy Consumption power 600W Grid power 60W ' +
      'Grid-connected power 120W Purchased power 180W Battery power 240W Charging power 300W ' +
      'Discharge power 360W Battery residual capacity 66.00%',
  );

  await tab(page, 'Month').click();
  // The label is the day of the month, so the popup shows the first record of `days` with the
  // values from `history`.
  await pointAt(page, page.getByRole('img', {name: /^Daily production/}), '13');
  await expectText(
    page,
    '2026-12-13 Daily production 1kWh Daily consumption 2kWh Daily fed to grid 3kWh Daily purchased 4kWh ' +
      'Charged on the day 5kWh Discharged on the day 6kWh',
  );
});

test('filters the devices of a plant by type and status', async ({page}) => {
  await openPlant(page, 'installer@vantrelo.test', 'Albers house, Austria');
  await tab(page, 'Device').click();
  await button(page, 'Datalogger').click();
  await page.getByRole('radio', {name: 'Inverter'}).click();
  // Shows that the type filter has taken effect before the status filter is added to it.
  await expect(visibleText(page, 'Daily production')).toBeVisible();
  await button(page, 'All').click();
  await page.getByRole('radio', {name: 'Not activated'}).click();
  await expect(page.getByText('No device')).toBeVisible();
});

test('deletes a plant after a confirmation', async ({page}) => {
  await openPlant(page, 'owner@vantrelo.test', 'Garden workshop');
  await more(page).click();
  await button(page, 'Delete power plant').click();
  await button(page, 'Delete').click();
  // Wait for another plant first. While the list is still empty, the deleted plant would count as
  // hidden anyway.
  await expect(plantRow(page, 'Marsh family home')).toBeVisible();
  await expect(plantRow(page, 'Garden workshop')).toBeHidden();
});

test('the plant page ignores a stale response for the previous plant', async ({page, service}) => {
  // Delays "Garden workshop". `openPlant` waits just for the heading, so the test can go back and
  // open the other plant before this response arrives.
  service.controls.force({path: '/maintain-s/station/9002', delay: 2000});
  await openPlant(page, 'owner@vantrelo.test', 'Garden workshop');
  await button(page, 'Back').click();
  await plantRow(page, 'Marsh family home').click();
  // Longer than the delay, so that the stale response has arrived before the page is checked.
  await page.waitForTimeout(2500);
  await expect(page.getByRole('heading', {name: 'Marsh family home'})).toBeVisible();
  // The previous plant has no battery, so this text belongs to the right plant.
  await expect(visibleText(page, 'Battery')).toBeVisible();
});

test('shows the chart of a month that was selected while the plant was still loading', async ({
  page,
  service,
}) => {
  // The delay leaves time to select both tabs before the plant arrives. The chart then has to
  // appear without another click.
  service.controls.force({path: '/maintain-s/station/9001', delay: 5000});
  await openPlant(page, 'owner@vantrelo.test', 'Marsh family home');
  await tab(page, 'Statistics').click();
  await tab(page, 'Month').click();
  await expect(page.getByRole('img', {name: /^Daily production: \d{4}-\d\d-\d\d, [\d.]+kWh/})).toBeVisible();
});

test('the plant page shows an error and the values from the plant list until the plant can be loaded', async ({
  page,
  service,
}) => {
  service.controls.force({path: '/maintain-s/station/9001', status: 500});
  await openPlant(page, 'owner@vantrelo.test', 'Marsh family home');
  await expect(visibleText(page, /^Last update:\d{4}/)).toBeVisible();
  const weather = page.getByRole('button', {name: /℃/});
  // The weather stays away as long as the plant has not been loaded, while the time of the last
  // update is already displayed. Its appearance after the retry shows that loading has succeeded.
  await expect(weather).toBeHidden();

  const failure = page.getByRole('button', {name: /^Loading failed/}).filter({visible: true});
  await failure.click();
  await expect(failure).toBeHidden();
  await weather.click();
  await expect(page.getByText('Weather in the next 7 days')).toBeVisible();
});
