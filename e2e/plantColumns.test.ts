/*
 * Checks the selection of columns for the plant list, including its limit and its persistence. The
 * name of the button that opens the selection contains the current columns, which makes it the
 * place to read the result.
 */
import {expect, test} from './fixtures';
import {button, openPlantList} from './steps';

test('lets the user select three columns for the plant list, and keeps them after a restart', async ({
  page,
}) => {
  await openPlantList(page, 'installer@vantrelo.test');
  await button(page, 'Production power,Daily production,Installed capacity').click();

  const completion = page.getByRole('checkbox', {name: 'Date of station completion'});
  // Three columns are already selected, so a fourth is refused with a message and stays unchecked.
  await completion.click();
  await expect(page.getByRole('alert').filter({hasText: 'Select up to 3'})).toBeVisible();
  await expect(completion).not.toBeChecked();

  await page.getByRole('checkbox', {name: 'Daily production'}).click();
  await expect(completion).toBeEnabled();
  await page.waitForTimeout(1000);
  await completion.click();
  await button(page, 'OK').click();

  // The new column is added at the end, after the two that have remained.
  const columnsButton = button(page, 'Production power,Installed capacity,Date of station completion');
  await expect(columnsButton).toBeVisible();
  await page.reload();
  await page.getByRole('tab', {name: 'Monitor'}).click();
  await expect(columnsButton).toBeVisible();
});
