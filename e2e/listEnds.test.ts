/** Long lists are there from their first to their last row, however they are opened and scrolled. */
import type {Locator, Page} from '@playwright/test';
import {expect, test} from './fixtures';
import {button, openPlantList, plantRow} from './steps';

const firstPlant = (page: Page) => plantRow(page, 'Abel garden house, Munich');
const lastPlant = (page: Page) => page.getByRole('button', {name: /^Zimmermann garden house/});

/**
 * The wheel acts on what lies under the pointer, so the mouse goes over the list first. Each round
 * scrolls one step, looks for 200 ms and starts again after 50 ms, which gives further pages time
 * to load. A negative step scrolls up.
 */
async function scrollTo(page: Page, wanted: Locator, step = 800) {
  await page.mouse.move(180, 400);
  await expect(async () => {
    await page.mouse.wheel(0, step);
    await expect(wanted).toBeInViewport({timeout: 200});
  }).toPass({intervals: [50]});
}

test('the plants begin at their top whenever they are asked for anew, and go on to the last', async ({
  page,
}) => {
  await openPlantList(page, 'installer@vantrelo.test');
  await expect(firstPlant(page)).toBeVisible();
  await scrollTo(page, lastPlant(page));

  await page.getByRole('tab', {name: 'Outline'}).click();
  // The list was left at its end, so a kept scroll position would show here as a missing first
  // row.
  await page.getByRole('button', {name: 'Total number of power plants 54'}).click();
  await expect(firstPlant(page)).toBeInViewport();
  await scrollTo(page, lastPlant(page));
});

test('a page of plants that failed comes when one returns to the end', async ({page, service}) => {
  await openPlantList(page, 'installer@vantrelo.test');
  await expect(firstPlant(page)).toBeVisible();
  // Set only after the first rows are visible, so that the failure meets a later page and not the
  // opening of the list.
  service.controls.force({path: '/maintain-s/operating/station/v2/search', status: 500});
  const tryAgain = button(page, 'Try again');
  await scrollTo(page, tryAgain);
  await scrollTo(page, firstPlant(page), -800);
  // Nobody presses the button to try again: coming back to the end has to be enough.
  await scrollTo(page, lastPlant(page));
});

test('plants that are scrolled at once go on after the first rows', async ({page}) => {
  await openPlantList(page, 'installer@vantrelo.test');
  await page.mouse.move(180, 400);
  await firstPlant(page).waitFor();
  // One large turn of the wheel, right after the first row appears, reaches past the rows that are
  // drawn so far.
  await page.mouse.wheel(0, 9000);
  await scrollTo(page, lastPlant(page));
});

test('plants go on after the first rows in a browser that never comes to rest', async ({page}) => {
  await page.addInitScript(() => {
    // The callback is dropped and never run. The script has to be added before the page opens,
    // since it takes effect when a document loads.
    window.requestIdleCallback = () => 1;
  });
  await openPlantList(page, 'installer@vantrelo.test');
  await expect(firstPlant(page)).toBeVisible();
  await scrollTo(page, lastPlant(page));
});
