/*
 * Changes the notification settings for alerts as a user does, and checks what survives a failed
 * save, a step back in the browser and a double click. Both tests start from a fresh sign-in and
 * open the settings from the alarm tab. The first test saves twice, with a forced failure at the
 * first attempt, and then reopens the page to see the stored values. The second test covers an
 * owner who removes and selects themselves.
 */
import {expect, test} from './fixtures';
import {button, openSignIn, signIn} from './steps';

const RULES = '/message-s/rule/default-rule';

test('keeps the changed notification settings if saving fails, and saves them at the second attempt', async ({
  page,
  service,
}) => {
  await openSignIn(page);
  await signIn(page, 'installer@vantrelo.test');
  await page.getByRole('tab', {name: 'Alarm'}).click();
  await button(page, 'Alarm notification settings').click();

  await page.getByRole('switch', {name: 'Tip'}).click();
  await page.getByRole('radio', {name: '50'}).click();
  await page.getByRole('button', {name: /^Alarm frequency/}).click();
  await page.getByRole('radio', {name: /^Low/}).click();
  await page.getByRole('button', {name: /^Recipient/}).click();
  await button(page, 'Select recipients').click();
  await button(page, 'Clara Novak').click();
  // The next recipient moves up to this position. The second click must not remove them as well.
  await button(page, 'Remove: Jonas Feld').dblclick();
  // The selection is also kept if the user goes back with the button of the browser.
  await page.goBack();
  await expect(page.getByRole('button', {name: /^Recipient.*Clara Novak/})).toBeVisible();

  // Only the first save may meet this error. The second one below has to succeed without any
  // change to the service.
  service.controls.force({method: 'PUT', path: RULES, status: 500});
  await button(page, 'Save').click();
  await expect(page.getByRole('alert')).toContainText('Server error');
  await expect(page.getByRole('switch', {name: 'Tip'})).toBeChecked();
  // The selection is checked while the message is showing. The message then has to disappear by
  // itself before the second attempt.
  await expect(page.getByRole('alert')).toBeHidden();
  await button(page, 'Save').click();
  // This tab belongs to the alert list, so it shows that a successful save has closed the
  // settings.
  await expect(page.getByRole('tab', {name: 'Generating'})).toBeVisible();

  await button(page, 'Alarm notification settings').click();
  await expect(page.getByRole('switch', {name: 'Tip'})).toBeChecked();
  await expect(page.getByRole('radio', {name: '50'})).toBeChecked();
  await expect(page.getByRole('button', {name: 'Alarm frequency Low'})).toBeVisible();
  // Of the recipients, only Clara Novak is left: Jonas Feld was removed, and the summary counts
  // one person.
  await expect(page.getByRole('button', {name: /^Recipient.*1 people such as Clara Novak/})).toBeVisible();

  await page.getByRole('switch', {name: 'Allow notification'}).click();
  await expect(page.getByRole('switch', {name: 'Tip'})).toBeHidden();
});

test('lets an owner select themselves again after removing themselves from the recipients of alert notifications', async ({
  page,
}) => {
  await openSignIn(page);
  await signIn(page, 'owner@vantrelo.test');
  await page.getByRole('tab', {name: 'Alarm'}).click();
  await button(page, 'Alarm notification settings').click();
  await page.getByRole('button', {name: /^Recipient/}).click();
  await button(page, 'Remove: Elena Marsh').click();
  await button(page, 'Select recipients').dblclick({delay: 50});
  await page.getByRole('radio', {name: 'Elena Marsh'}).click();
  // Although the button was clicked twice, one selection must lead to exactly one entry.
  await expect(button(page, 'Remove: Elena Marsh')).toHaveCount(1);
  await page.goBack();
  await button(page, 'Save').click();
  await expect(page.getByRole('tab', {name: 'Generating'})).toBeVisible();
});
