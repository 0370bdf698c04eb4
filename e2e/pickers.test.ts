/** What a picker offers comes from the service, which may fail at first. */
import {expect, test} from './fixtures';
import {button, openSignIn, startRegistration} from './steps';

test('countries that failed to come are there after a double tap, which chooses none', async ({
  page,
  service,
}) => {
  await openSignIn(page);
  await startRegistration(page, 'Individual home users');
  service.controls.force({path: '/region-s/area/searchAreaCountryList', status: 500});
  await page.getByRole('button', {name: 'Country/region'}).click();
  await button(page, 'Loading failed. Click to try again').dblclick({delay: 50});
  await expect(page.getByRole('radio', {name: 'Austria'})).toBeVisible();
  await page.waitForTimeout(500);
  await page.getByRole('radio', {name: 'Austria'}).click();
  await expect(page.getByRole('button', {name: 'Country/region Austria'})).toBeVisible();
});
