/*
 * Checks that the second tap on a retry button does not hit the list that takes its place.
 */
import {expect, test} from './fixtures';
import {button, openSignIn, startRegistration} from './steps';

test('a double tap on the retry button loads the countries, but does not select one', async ({
  page,
  service,
}) => {
  await openSignIn(page);
  await startRegistration(page, 'Individual home users');
  service.controls.force({path: '/region-s/area/searchAreaCountryList', status: 500});
  await page.getByRole('button', {name: 'Country/region'}).click();
  await button(page, 'Loading failed. Click to try again').dblclick({delay: 50});
  await expect(page.getByRole('radio', {name: 'Austria'})).toBeVisible();
  // Leaves time for a late effect of the second tap. If it had selected a country, the list would
  // be gone, and the next click would find nothing.
  await page.waitForTimeout(500);
  await page.getByRole('radio', {name: 'Austria'}).click();
  await expect(page.getByRole('button', {name: 'Country/region Austria'})).toBeVisible();
});
