/** The plants of an account: by status, in order, followed, and renewed when the service has trouble. */
import {expect, test} from './fixtures';
import {button, openPlantList, plantRow} from './steps';

const SEARCH = '/maintain-s/operating/station/v2/search';

test('a member picks the plants with an alarm, follows one and sorts them', async ({page, service}) => {
  await openPlantList(page, 'installer@vantrelo.test');
  const winery = plantRow(page, 'Brandt winery, Nuremberg');
  const others = plantRow(page, 'Abel garden house, Munich');
  await expect(others).toBeVisible();

  await button(page, 'All(54)').click();
  await page.getByRole('radio', {name: /^There is an alarm/}).click();
  await button(page, 'OK').click();
  await expect(others).toBeHidden();
  await expect(button(page, 'There is an alarm(3)')).toBeVisible();
  await expect(winery).toHaveAccessibleName(/, Alarm, .*, Installed capacity: [\d.]+ kWp$/);

  const stars = page.getByRole('checkbox', {name: /^Following/});
  await expect(stars).toHaveCount(3);
  await stars.first().click();
  await expect(stars.first()).toBeChecked();

  const sizes = page.getByText(/^\s*[kM]Wp$/);
  await expect(sizes).toHaveText(['kWp', 'MWp', 'kWp']);
  await button(page, 'Installed capacity').click();
  await expect(sizes).toHaveText(['kWp', 'kWp', 'MWp']);

  // The way back is as short, and a late answer of the list before changes nothing.
  service.controls.force({path: SEARCH, delay: 2000});
  await button(page, 'Name of power plant').click();
  await button(page, 'There is an alarm(3)').click();
  await page.getByRole('radio', {name: /^All：/}).click();
  await button(page, 'OK').click();
  await expect(others).toBeVisible();
  await page.waitForTimeout(2000);
  await expect(others).toBeVisible();
});

test('plants that could not be renewed stay, and the next attempt brings them', async ({page, service}) => {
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
