import type {Page} from '@playwright/test';
import {expect, test} from './fixtures';
import {button, field, openPlantList, pressUntil, toast} from './steps';

/** The button that opens the tags of the first plant in the list. */
const firstTagsButton = (page: Page) => page.getByRole('button', {name: /^Add label:/}).first();

test('shows a new tag on the plant and in the plant list until the user removes it', async ({
  page,
  service,
}) => {
  await openPlantList(page, 'installer@vantrelo.test');
  await firstTagsButton(page).click();
  await expect(page.getByText('Labels: 0/5')).toBeVisible();

  await button(page, 'Add label').click();
  // Until the page sets its title, the heading may still take the focus from the text field.
  await expect(page).toHaveTitle(/^Add label/);
  await field(page, 'Add label').fill('South');
  await field(page, 'Add label').press('Enter');
  await expect(toast(page, /already|exist|repeat|duplicate/i)).toBeVisible();
  await expect(field(page, 'Add label')).toBeFocused();
  await field(page, 'Add label').fill('  Flat roof ');
  service.controls.force({method: 'POST', path: '/tag-s/tag', delay: 3000});
  await field(page, 'Add label').press('Enter');
  // The field is disabled while the tag is being saved, because later changes would be lost.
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

  // The tag is also added if the user leaves the page before the response arrives.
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

test('adds an existing tag to a plant, and then no longer offers it', async ({page}) => {
  await openPlantList(page, 'installer@vantrelo.test');
  await firstTagsButton(page).click();
  await button(page, 'Add label').click();
  await field(page, 'Add label').fill('sou');
  const existingTag = button(page, 'Add label: South');
  await existingTag.click();
  await expect(page.getByText('Labels: 1/5')).toBeVisible();

  await pressUntil(button(page, 'Add label'), button(page, 'Add label: Service contract'));
  await expect(existingTag).toBeHidden();
});
