/*
 * Tests the filter panel of the plant list. Confirmed conditions appear as buttons above the list
 * and can be removed one at a time, while closing the panel without confirming has to leave both
 * the list and the panel unchanged.
 */
import {expect, test} from './fixtures';
import {button, openPlantList, plantRow, pressUntil} from './steps';

test('filters the plants by region and capacity, and lets the user remove each filter above the list', async ({
  page,
}) => {
  await openPlantList(page, 'installer@vantrelo.test');
  await button(page, 'Screen').click();
  await page.getByRole('button', {name: /^Region/}).click();
  // The region is selected level by level, and each choice opens the next list.
  await page.getByRole('radio', {name: 'Germany'}).click();
  await page.getByRole('radio', {name: 'Bavaria'}).click();
  await page.getByRole('radio', {name: 'Munich'}).click();
  await button(page, 'Save').click();

  await expect(page.getByRole('button', {name: 'Region Germany > Bavaria > Munich'})).toBeVisible();
  await page.getByRole('textbox', {name: 'Min capacity'}).fill('10');
  await button(page, 'OK').click();

  const house = plantRow(page, 'Abel garden house, Munich');
  const winery = plantRow(page, 'Brandt winery, Nuremberg');
  await expect(button(page, 'Clear: Munich')).toBeVisible();
  await expect(house).toBeVisible();
  // The winery is hidden because of its region, not its capacity: it appears below while the
  // minimum of 10 kWp is still active.
  await expect(winery).toBeHidden();

  await button(page, 'Clear: Munich').click();
  await expect(winery).toBeVisible();
  await button(page, 'Clear: ≥ 10 kWp').click();
  // Without any filter, all 54 plants are counted again.
  await expect(button(page, 'All(54)')).toBeVisible();
});

test('discards the changes to the filter if the user closes the panel without confirming', async ({page}) => {
  await openPlantList(page, 'installer@vantrelo.test');
  await button(page, 'Screen').click();
  const followed = page.getByRole('checkbox', {name: "power plants I'm following"});
  await followed.click();
  await button(page, 'Close').click();
  await expect(page.getByRole('button', {name: /^Clear:/})).toHaveCount(0);
  // Opens the panel again, since the box could have kept its state there even though the list
  // ignored it.
  await pressUntil(button(page, 'Screen'), followed);
  await expect(followed).not.toBeChecked();
});
