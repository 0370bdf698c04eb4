/** The labels of a plant: made, taken off, and seen in the list. */
import type {Page} from '@playwright/test';
import {expect, test} from './fixtures';
import {button, field, openPlantList, toast} from './steps';

/** Leads from the first plant in the list to its labels. */
const firstLabels = (page: Page) => page.getByRole('button', {name: /^Add label:/}).first();

test('a new label is on the plant and in its row, until it is taken off', async ({page, service}) => {
  await openPlantList(page, 'installer@vantrelo.test');
  await firstLabels(page).click();
  await expect(page.getByText('Labels: 0/5')).toBeVisible();

  await button(page, 'Add label').click();
  // Nobody types before a page has settled, and until then the focus may go to its heading.
  await expect(page).toHaveTitle(/^Add label/);
  await field(page, 'Add label').fill('South');
  await field(page, 'Add label').press('Enter');
  await expect(toast(page, /already|exist|repeat|duplicate/i)).toBeVisible();
  await expect(field(page, 'Add label')).toBeFocused();
  await field(page, 'Add label').fill('  Flat roof ');
  service.controls.force({method: 'POST', path: '/tag-s/tag', delay: 3000});
  await field(page, 'Add label').press('Enter');
  // A correction would be lost by now, so the field takes none.
  await page.locator('textarea').focus();
  await page.keyboard.type('Barn');
  await expect(page.locator('textarea')).toHaveValue('  Flat roof ');
  await expect(page.getByText('Labels: 1/5')).toBeVisible();

  await page.goBack();
  const label = page.getByRole('button', {name: /^Flat roof:/});
  await expect(label).toBeVisible();
  await label.click();
  await button(page, 'Clear all').click();
  await button(page, 'OK').click();
  await expect(page.getByText('Labels: 0/5')).toBeVisible();

  // Who does not wait for the answer has the new label all the same.
  await button(page, 'Add label').click();
  await field(page, 'Add label').fill('Barn');
  service.controls.force({method: 'POST', path: '/tag-s/tag', delay: 2000});
  await button(page, 'Save').click();
  await page.goBack();
  await expect(page.getByText('Labels: 0/5')).toBeVisible();
  await expect(page.getByText('Labels: 1/5')).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('button', {name: /^Barn:/})).toBeVisible();
  await expect(label).toBeHidden();
});

test('a label that other plants have is given to this one as well, once', async ({page}) => {
  await openPlantList(page, 'installer@vantrelo.test');
  await firstLabels(page).click();
  await button(page, 'Add label').click();
  await field(page, 'Add label').fill('sou');
  const known = button(page, 'Add label: South');
  await known.click();
  await expect(page.getByText('Labels: 1/5')).toBeVisible();

  // A second press on the same button counts only after a moment.
  await expect(async () => {
    await button(page, 'Add label').click();
    await expect(button(page, 'Add label: Service contract')).toBeVisible({timeout: 2000});
  }).toPass();
  await expect(known).toBeHidden();
});
