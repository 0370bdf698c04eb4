/*
 * Runs the plant list in a browser and uses `service.controls` to delay or fail the search
 * request. The steps of the first test build on each other: the alarm filter leaves three rows,
 * these are sorted, and then two searches overlap. The second test lets a refresh fail and expects
 * the old rows to stay until the retry succeeds.
 */
import {expect, test} from './fixtures';
import {button, openPlantList, plantRow} from './steps';

const SEARCH = '/maintain-s/operating/station/v2/search';

test('filters, follows and sorts plants, and ignores a stale response for an earlier filter', async ({
  page,
  service,
}) => {
  await openPlantList(page, 'installer@vantrelo.test');
  const winery = plantRow(page, 'Brandt winery, Nuremberg');
  const plantWithoutAlarm = plantRow(page, 'Abel garden house, Munich');
  await expect(plantWithoutAlarm).toBeVisible();

  await button(page, 'All(54)').click();
  await page.getByRole('radio', {name: /^There is an alarm/}).click();
  await button(page, 'OK').click();
  await expect(plantWithoutAlarm).toBeHidden();
  await expect(button(page, 'There is an alarm(3)')).toBeVisible();
  await expect(winery).toHaveAccessibleName(/, Alarm, .*, Installed capacity: [\d.]+ kWp$/);

  const stars = page.getByRole('checkbox', {name: /^Following/});
  await expect(stars).toHaveCount(3);
  await stars.first().click();
  await expect(stars.first()).toBeChecked();

  // Matches just the unit of a capacity, which is enough to see the order: sorting by capacity
  // moves the plant in MWp from the second to the last place.
  const sizes = page.getByText(/^\s*[kM]Wp$/);
  await expect(sizes).toHaveText(['kWp', 'MWp', 'kWp']);
  await button(page, 'Installed capacity').click();
  await expect(sizes).toHaveText(['kWp', 'kWp', 'MWp']);

  // The response for the sorted list arrives after the user has removed the filter.
  service.controls.force({path: SEARCH, delay: 2000});
  await button(page, 'Name of power plant').click();
  await button(page, 'There is an alarm(3)').click();
  await page.getByRole('radio', {name: /^All：/}).click();
  await button(page, 'OK').click();
  await expect(plantWithoutAlarm).toBeVisible();
  // The row is visible before the delayed response arrives. Without this wait, the test would end
  // before the older, filtered result could replace the list.
  await page.waitForTimeout(2000);
  await expect(plantWithoutAlarm).toBeVisible();
});

test('keeps the plants if a refresh fails, and hides the error after a retry', async ({page, service}) => {
  await openPlantList(page, 'owner@vantrelo.test');
  const plant = plantRow(page, 'Lindenweg 4');
  await expect(plant).toBeVisible();

  service.controls.force({path: SEARCH, status: 500});
  await button(page, 'Refresh').press('Enter');
  const again = button(page, 'Loading failed. Click to try again');
  await expect(again).toBeVisible();
  await expect(plant).toBeVisible();
  await again.click();
  await expect(again).toBeHidden();
  await expect(plant).toBeVisible();
});
