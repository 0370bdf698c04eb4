/*
 * Signs in through the helpers in `steps` and checks two ways of narrowing down plants: a search
 * whose results load page by page, and the list of followed plants. The search test makes the
 * service fail on purpose, so it also covers recovery by "Try again".
 */
import {expect, test} from './fixtures';
import {button, openPlantList, openSignIn, plantRow, signIn} from './steps';

test('finds all plants by a part of their name, even if the second page fails to load at first', async ({
  page,
  service,
}) => {
  await openPlantList(page, 'installer@vantrelo.test');
  await button(page, 'Search').click();
  const name = page.getByRole('textbox');
  await expect(name).toBeFocused();
  await name.fill('E');
  await name.press('Enter');
  const found = page.getByRole('button', {name: /e.*,/i});
  await expect(found.first()).toBeVisible();

  // Set only after the first results are visible, so that the failure hits a request for further
  // results.
  service.controls.force({path: '/maintain-s/operating/station/v2/search', status: 500});
  const end = page.getByText('All data loaded');
  // A round may meet the error, rows that are still loading or the end of the list, so each round
  // starts again by looking for "Try again".
  await expect(async () => {
    const again = button(page, 'Try again');
    if (await again.isVisible()) await again.click();
    await found.last().scrollIntoViewIfNeeded();
    await expect(end).toBeInViewport({timeout: 500});
  }).toPass();

  await button(page, 'Clear').click();
  await button(page, 'E').click();
  await expect(found.first()).toBeVisible();
  await expect(name).toHaveValue('E');
});

test('removes a plant from the followed plants, and shows the others in the plant list', async ({page}) => {
  await openSignIn(page);
  await signIn(page, 'installer@vantrelo.test');
  await button(page, 'My following').click();
  const farm = plantRow(page, 'Isarhof farm');
  await expect(farm).toBeVisible();
  await button(page, 'Following: Isarhof farm').click();
  await expect(farm).toBeHidden();

  await button(page, 'View from power plant list').click();
  await expect(button(page, 'All(1)')).toBeVisible();
  await expect(plantRow(page, 'Elbaue solar field')).toBeVisible();
  await expect(farm).toBeHidden();
});
