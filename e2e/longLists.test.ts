/*
 * Scrolls the plant list from its first to its last row under four conditions: reopened from a
 * count, after a failed page, scrolled at once, and without idle time. All tests sign in through
 * openPlantList and use the same scrolling loop, which stops when the wanted row is in view.
 */
import type {Locator, Page} from '@playwright/test';
import {expect, test} from './fixtures';
import {button, openPlantList, plantRow} from './steps';

const firstPlant = (page: Page) => plantRow(page, 'Abel garden house, Munich');
const lastPlant = (page: Page) => page.getByRole('button', {name: /^Zimmermann garden house/});

async function scrollTo(page: Page, wanted: Locator, step = 800) {
  await page.mouse.move(180, 400);
  // One turn of the wheel is not enough, because the list grows while it loads. The loop repeats
  // the turn until the row is seen, and always scrolls at least once, even if the row is in view
  // already.
  await expect(async () => {
    await page.mouse.wheel(0, step);
    await expect(wanted).toBeInViewport({timeout: 200});
  }).toPass({intervals: [50]});
}

test('a press on a plant count opens the plant list at its top, and scrolling down loads all plants again', async ({
  page,
}) => {
  await openPlantList(page, 'installer@vantrelo.test');
  await expect(firstPlant(page)).toBeVisible();
  await scrollTo(page, lastPlant(page));

  await page.getByRole('tab', {name: 'Outline'}).click();
  await page.getByRole('button', {name: 'Total number of power plants 54'}).click();
  // In the viewport, not just visible: a row that is scrolled out of sight still counts as
  // visible.
  await expect(firstPlant(page)).toBeInViewport();
  await scrollTo(page, lastPlant(page));
});

test('loads a failed page of the plant list when the user scrolls to the end again', async ({
  page,
  service,
}) => {
  await openPlantList(page, 'installer@vantrelo.test');
  await expect(firstPlant(page)).toBeVisible();
  service.controls.force({path: '/maintain-s/operating/station/v2/search', status: 500});
  const tryAgain = button(page, 'Try again');
  await scrollTo(page, tryAgain);
  // Moving away from the end and back is what triggers the new request. The test does not press
  // the button.
  await scrollTo(page, firstPlant(page), -800);
  await scrollTo(page, lastPlant(page));
});

test('loads all plants if the user scrolls as soon as the first row is visible', async ({page}) => {
  await openPlantList(page, 'installer@vantrelo.test');
  await page.mouse.move(180, 400);
  await firstPlant(page).waitFor();
  await page.mouse.wheel(0, 9000);
  await scrollTo(page, lastPlant(page));
});

test('shows all plants even if the browser is never idle', async ({page}) => {
  await page.addInitScript(() => {
    // Returns a handle like the real function but never calls back, so rows that wait only for
    // idle time would not appear.
    window.requestIdleCallback = () => 1;
  });
  await openPlantList(page, 'installer@vantrelo.test');
  await expect(firstPlant(page)).toBeVisible();
  await scrollTo(page, lastPlant(page));
});
