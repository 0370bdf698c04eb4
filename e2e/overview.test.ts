/*
 * Tests the overview page and the page on which its cards are arranged. Most tests start from an
 * overview that has finished loading, while those about an empty or failed list of cards force the
 * response before they sign in. The cards are recognised by their headings on the overview, and by
 * sliders on the page that arranges them, where the value of a slider is the position of its card.
 */
import type {Page} from '@playwright/test';
import {expect, test} from './fixtures';
import {button, openSignIn, plantRow, signIn} from './steps';

/**
 * Waits for the total of 54 plants, so that the callers start with loaded cards and not with
 * placeholders.
 */
async function openOverview(page: Page) {
  await openSignIn(page);
  await signIn(page, 'installer@vantrelo.test');
  await page.getByRole('tab', {name: 'Outline'}).click();
  await expect(page.getByRole('button', {name: 'Total number of power plants 54'})).toBeVisible();
}

/**
 * Matches the beginning of each card title. The locator returns the headings in document order,
 * which is why it can also be used to check the order of the cards.
 */
const headings = (page: Page) => page.getByText(/^(Total number of|General situation of|Overall history of)/);

test('a plant count opens the plant list with the same status filter', async ({page}) => {
  await openOverview(page);
  await page.getByRole('button', {name: 'There is an alarm 3'}).click();
  await expect(button(page, 'There is an alarm(3)')).toBeVisible();
  await expect(plantRow(page, 'Brandt winery, Nuremberg')).toBeVisible();
});

test('an overview without cards shows the button for followed plants, but no retry button', async ({
  page,
  service,
}) => {
  const cards = '/user-s/acc/panel/checked/list/a';
  // An empty list is a successful response, and must not be treated like a failure to load.
  service.controls.force({path: cards, body: []});
  await openSignIn(page);
  await signIn(page, 'installer@vantrelo.test');
  await expect(button(page, 'My following')).toBeVisible();
  // Wait for the end of loading first. Otherwise, the checks for missing elements would succeed
  // before the cards had a chance to appear.
  await expect(page.getByText('Loading')).toBeHidden();
  await expect(page.getByText('Try again')).toBeHidden();
  await expect(headings(page)).toHaveCount(0);
});

test('does not let the user add or save overview cards until the current ones are loaded', async ({
  page,
  service,
}) => {
  const cards = '/user-s/acc/panel/checked/list/a';
  service.controls.force({path: cards, status: 500});
  await openSignIn(page);
  await signIn(page, 'installer@vantrelo.test');
  // A locator is evaluated anew at each use. With the filter for visible elements, it finds the
  // retry button of the overview now, and that of the dashboard page later.
  const again = page.getByRole('button', {name: /try again/}).filter({visible: true});
  await expect(again).toBeVisible();
  await button(page, 'Custom dashboard').click();
  await expect(page.getByRole('heading', {name: 'Custom dashboard'})).toBeVisible();
  await expect(button(page, 'Complete')).toBeHidden();
  await expect(button(page, 'Add card')).toBeHidden();

  await again.click();
  // One slider for each of the three cards: the retry has loaded the current arrangement, and only
  // now may the user complete it.
  await expect(page.getByRole('slider')).toHaveCount(3);
  await expect(button(page, 'Complete')).toBeVisible();
});

test('the production history keeps its period after a refresh, and returns to it if another period cannot be loaded', async ({
  page,
  service,
}) => {
  await openOverview(page);
  const year = page.getByRole('tab', {name: 'Year'});
  service.controls.force({path: '/maintain-s/history/power/stats/year', status: 500});
  await year.click();
  await expect(page.getByRole('alert')).toBeVisible();
  // The failed request must not leave the tab on a period for which there is no data.
  await expect(page.getByRole('tab', {name: 'Month', selected: true})).toBeVisible();

  // Repeats the click until the yearly figures appear. The short timeout inside ends a fruitless
  // attempt after one second, so that there is time for another one.
  await expect(async () => {
    await year.click();
    await expect(page.getByText('Yearly production:')).toBeVisible({timeout: 1000});
  }).toPass();
  await button(page, 'Refresh').press('Enter');
  // The button is enabled again once the refresh has finished. Checking the period earlier would
  // only see the old content.
  await expect(button(page, 'Refresh')).toBeEnabled();
  await expect(page.getByText('Yearly production:')).toBeVisible();
});

test('saves the order of the overview cards after the user has moved, removed and added some', async ({
  page,
  service,
}) => {
  await openOverview(page);
  await expect(headings(page)).toHaveText([/^Total/, /^General/, /^Overall/]);
  // Dragging with the mouse must not select text.
  const heading = (await headings(page).nth(1).boundingBox())!;
  await page.mouse.move(heading.x + 100, heading.y + 20);
  await page.mouse.down();
  // Several intermediate positions make this a drag rather than a single jump.
  await page.mouse.move(heading.x + 200, heading.y - 100, {steps: 5});
  // Checked while the mouse button is still down, since releasing it could clear a selection.
  expect(await page.evaluate(() => String(getSelection()))).toBe('');
  await page.mouse.up();

  await button(page, 'Custom dashboard').click();
  const card = (name: string) => page.getByRole('slider', {name});
  // This is the card whose heading begins with "Total" on the overview.
  const counts = card('power plant status briefing');
  const history = card('Overall history of power production');

  // Drag the card to the bottom edge of the window. There, the page scrolls until the card is the last one.
  await expect(async () => {
    // Release the mouse first: in the previous attempt, it may have missed the card, because the page was still sliding
    // in.
    await page.mouse.up();
    const {x, y} = (await counts.boundingBox())!;
    await page.mouse.move(x + 100, y + 100);
    await page.mouse.down();
    await page.mouse.move(x + 100, page.viewportSize()!.height - 10, {steps: 10});
    // Positions start at 1, so 3 is the last of the three cards. Scrolling takes time, hence the
    // longer timeout.
    await expect(counts).toHaveAttribute('aria-valuenow', '3', {timeout: 5000});
  }).toPass();
  await page.mouse.up();

  // Traced from the start: the drag gives General, Overall, Total, and this key gives Overall,
  // General, Total. Removing the history leaves General, Total, and adding it again puts it last,
  // at position 3.
  await history.press('ArrowUp');
  await button(page, 'Remove: Overall history of power production').click();
  await button(page, 'Add card').click();
  await button(page, 'Add card: Overall history of power production').click();
  await expect(history).toHaveAttribute('aria-valuenow', '3');

  // The first attempt to save fails, and must neither close the page nor lose the arrangement. The
  // second one closes it.
  service.controls.force({path: '/user-s/acc/panel/a', status: 500});
  await button(page, 'Complete').click();
  await expect(page.getByRole('alert')).toBeVisible();
  await expect(history).toHaveAttribute('aria-valuenow', '3');
  await button(page, 'Complete').click();
  await expect(history).toBeHidden();

  const arranged = [/^General/, /^Total/, /^Overall/];
  await expect(headings(page)).toHaveText(arranged);
  // The reload discards the state in the page, so the order has to survive outside it.
  await page.reload();
  await expect(headings(page)).toHaveText(arranged);
});
