/** The very first start: consent, the area of the business, and the sign-in page. */
import {expect, test} from './fixtures';
import {button} from './steps';

test('whoever agrees and chooses an area comes to sign-in, at the next start at once', async ({page}) => {
  await page.goto('/');
  await button(page, 'Disagree').click();
  await page.getByRole('dialog').getByRole('button', {name: 'Agree and continue'}).click();

  await expect(button(page, 'OK')).toBeDisabled();
  await page.getByRole('checkbox', {name: 'Europe'}).click();
  await expect(page.getByRole('radio', {name: 'International'})).toBeChecked();
  await button(page, 'OK').click();
  await expect(button(page, 'Region: International')).toBeVisible();

  const questions = page.getByRole('heading', {name: /Select a region|Service Agreement/});
  await page.reload();
  await expect(button(page, 'Region: International')).toBeVisible();
  await page.waitForLoadState('networkidle');
  await expect(questions).toHaveCount(0);
});

test('whoever refuses twice leaves, and is asked again next time', async ({page}) => {
  await page.goto('/');
  await button(page, 'Disagree').click();
  await button(page, 'If you still disagree').click();
  await expect(page).toHaveURL('about:blank');

  await page.goto('/');
  await expect(button(page, 'Agree and continue')).toBeVisible();
});
