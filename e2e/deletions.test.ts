/** Plants that are given up while the user does something else. */
import type {Page} from '@playwright/test';
import {expect, steerClock, test} from './fixtures';
import {button, field, openPlantList, plantRow} from './steps';

const shown = (page: Page, name: string) => button(page, name).filter({visible: true});

async function deletePlant(page: Page, name: string) {
  await plantRow(page, name).click();
  await shown(page, 'More').click();
  await button(page, 'Delete power plant').click();
  await button(page, 'Delete').click();
}

test('a deletion that takes long keeps nobody from the next one, nor from a form that he begins', async ({
  page,
  context,
  service,
}) => {
  await steerClock(page);
  await openPlantList(page, 'owner@vantrelo.test');
  let letGo = () => {};
  const isLate = new Promise<void>(resolve => (letGo = resolve));
  await context.route('**/maintain-s/station', async route => isLate.then(() => route.fallback()), {
    times: 1,
  });

  await deletePlant(page, 'Garden workshop');
  // The loading veil gives up before the service does.
  await page.clock.runFor(12_000);
  await shown(page, 'Back').click();
  await deletePlant(page, 'Marsh family home');
  await expect(plantRow(page, 'Marsh family home')).toBeHidden();
  await expect(plantRow(page, 'Garden workshop')).toBeVisible();

  await button(page, 'Create a power plant').click();
  await field(page, 'Address').fill('Barn 1');
  letGo();
  await expect.poll(() => service.worlds.FOREIGN_1.plants.some(({id}) => id === 9002)).toBe(false);
  await page.waitForLoadState('networkidle');
  await expect(field(page, 'Address')).toHaveValue('Barn 1');
  await shown(page, 'Back').click();
  await expect(plantRow(page, 'Lindenweg 4')).toBeVisible();
  await expect(plantRow(page, 'Garden workshop')).toBeHidden();
});
