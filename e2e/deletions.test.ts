/*
 * Holds back the deletion of one plant while the user deletes a second one and starts to create a
 * third. The route keeps the first request until the test calls `release`, and the controlled
 * clock makes the overlay disappear without a real wait. The late response must then neither close
 * the form nor clear its input, and the plant must be missing from the list afterwards.
 */
import type {Page} from '@playwright/test';
import {expect, steerClock, test} from './fixtures';
import {button, field, openPlantList, plantRow} from './steps';
import {waitForResponses} from './waiting';

const visibleButton = (page: Page, name: string) => button(page, name).filter({visible: true});

async function deletePlant(page: Page, name: string) {
  await plantRow(page, name).click();
  await visibleButton(page, 'More').click();
  await button(page, 'Delete power plant').click();
  await button(page, 'Delete').click();
}

test('while the deletion of a plant is pending, the user can delete another plant and fill in a form', async ({
  page,
  context,
  service,
}) => {
  await steerClock(page);
  await openPlantList(page, 'owner@vantrelo.test');
  let release = () => {};
  // The promise runs its callback immediately, so `release` is already the real function when the
  // route is set up.
  const isReleased = new Promise<void>(resolve => (release = resolve));
  // With `times: 1`, only the first deletion waits. The second one goes straight to the service.
  await context.route('**/maintain-s/station', async route => isReleased.then(() => route.fallback()), {
    times: 1,
  });

  await deletePlant(page, 'Garden workshop');
  // The loading overlay disappears after ten seconds, although the request is still pending.
  await page.clock.runFor(12_000);
  await visibleButton(page, 'Back').click();
  await deletePlant(page, 'Marsh family home');
  await expect(plantRow(page, 'Marsh family home')).toBeHidden();
  await expect(plantRow(page, 'Garden workshop')).toBeVisible();

  await button(page, 'Create a power plant').click();
  await field(page, 'Address').fill('Barn 1');
  release();
  await expect.poll(() => service.worlds.FOREIGN_1.plants.some(({id}) => id === 9002)).toBe(false);
  // The service has deleted the plant by now, but the page may not have handled the response yet.
  // Without this wait, the next check could pass too early.
  await waitForResponses(page);
  await expect(field(page, 'Address')).toHaveValue('Barn 1');
  await visibleButton(page, 'Back').click();
  await expect(plantRow(page, 'Lindenweg 4')).toBeVisible();
  await expect(plantRow(page, 'Garden workshop')).toBeHidden();
});
