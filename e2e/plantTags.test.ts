/** The labels of a plant: made, taken off, and seen in the list. */
import {expect, test} from './fixtures';
import {button, field, openPlantList, toast} from './steps';

test('a new label is on the plant and in its row, until it is taken off', async ({page}) => {
  await openPlantList(page, 'installer@vantrelo.test');
  await button(page, 'Add label').first().click();
  await expect(page.getByText('Labels: 0/5')).toBeVisible();

  await button(page, 'Add label').click();
  await field(page, 'Add label').fill('South');
  await button(page, 'Save').click();
  await expect(toast(page, /already|exist|repeat|duplicate/i)).toBeVisible();
  await field(page, 'Add label').fill('  Flat roof ');
  await field(page, 'Add label').press('Enter');
  await expect(page.getByText('Labels: 1/5')).toBeVisible();

  await page.goBack();
  const label = button(page, 'Flat roof');
  await expect(label).toBeVisible();
  await label.click();
  await button(page, 'Clear all').click();
  await button(page, 'OK').click();
  await expect(page.getByText('Labels: 0/5')).toBeVisible();
  await page.goBack();
  await expect(button(page, 'Add label').first()).toBeVisible();
  await expect(label).toBeHidden();
});

test('a label that other plants have is given to this one as well, once', async ({page}) => {
  await openPlantList(page, 'installer@vantrelo.test');
  await button(page, 'Add label').first().click();
  await button(page, 'Add label').click();
  await field(page, 'Add label').fill('sou');
  const known = button(page, 'Add label: South');
  await known.click();
  await expect(page.getByText('Labels: 1/5')).toBeVisible();

  await button(page, 'Add label').click();
  await expect(button(page, 'Add label: Service contract')).toBeVisible();
  await expect(known).toBeHidden();
});
