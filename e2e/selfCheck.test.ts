/*
 * Runs the self-test of devices from the page that opens in "Mine", after signing in to one of
 * several organisations. Devices are first added to a list, then checked, and the results can be
 * saved as an image. The first test makes time pass by changing `selfChecks` in the service, and
 * reads the downloaded image pixel by pixel, because its text is not available to locators. The
 * second covers a device type without a self-test.
 */
import {readFileSync} from 'node:fs';
import type {Page} from '@playwright/test';
import {expect, test} from './fixtures';
import {button, field, openMine, openSignIn, pressUntil, signIn, toast} from './steps';

/**
 * Pages that are left may stay in the document, so only visible matches count.
 */
const row = (page: Page, text: string | RegExp) =>
  page.getByRole('button', {name: text}).filter({visible: true});

async function openSelfCheck(page: Page) {
  await openSignIn(page);
  await signIn(page, 'group@vantrelo.test');
  await page.getByRole('radio', {name: /Lago Rooftops/}).click();
  await button(page, 'Confirm').click();
  await openMine(page);
  await button(page, 'Device Self-Test').click();
}

/**
 * Ends only when the serial number is visible after the selection, so that calls can follow each
 * other directly.
 */
async function add(page: Page, sn: string) {
  const device = row(page, new RegExp(sn));
  await pressUntil(button(page, 'Adding devices'), device);
  await device.click();
  await expect(page.getByText(sn).filter({visible: true})).toBeVisible();
}

test('runs the self-test of two inverters, and saves all results of one of them as an image', async ({
  page,
  service,
}) => {
  await openSelfCheck(page);
  await add(page, '4109032003');
  await add(page, '4109032004');
  // A double click must not start the test twice: two devices still give exactly two signs of
  // progress.
  await button(page, 'Start checking Self-Test').dblclick();
  await expect(page.getByRole('img', {name: 'In progress'})).toHaveCount(2);

  // Moves the start of each check back, so that the service reports results without the test
  // having to wait.
  for (const check of service.worlds.FOREIGN_1.selfChecks) check.startedAt -= 60;
  // The list ignores "Refresh" while it is loading its second page, which starts with the eleventh row.
  await expect(row(page, /^4109/).nth(10)).toBeVisible();
  await button(page, 'Refresh').press('Enter');
  await expect(page.getByRole('img', {name: 'In progress'})).toHaveCount(0);
  await row(page, /^4109032004/)
    .first()
    .click();
  await expect(page.getByText('59.S1 FAIL')).toBeVisible();
  await page.getByText('81<.S2 PASS').scrollIntoViewIfNeeded();

  // Starts to listen before the click, because a download that begins earlier would be missed.
  const download = page.waitForEvent('download');
  await button(page, 'Saving long image').click();
  const picture = readFileSync(await (await download).path());
  await expect(toast(page, 'Succeeded')).toBeVisible();
  expect(await countResults(page, picture)).toBe(8);
});

/**
 * Counts the results in the image: each table contains one coloured word, "PASS" or "FAIL". Everything else is grey,
 * except for the bar at the top, which is not counted.
 */
const countResults = (page: Page, picture: Buffer) =>
  page.evaluate(
    async address => {
      // This function runs in the browser and cannot see variables of the test, so the image
      // arrives as a data URL in `address`.
      const image = await createImageBitmap(await (await fetch(address)).blob());
      const context = new OffscreenCanvas(image.width, image.height).getContext('2d')!;
      context.drawImage(image, 0, 0);
      const isColoured = (y: number) => {
        const {data} = context.getImageData(0, y, image.width, 1);
        // The data has four bytes per pixel, starting with red, then green. In grey they are
        // nearly equal; red 200 and green 40 differ by 160, which is more than 60.
        return data.some((red, at) => at % 4 === 0 && Math.abs(red - (data[at + 1] ?? 0)) > 60);
      };
      let results = 0;
      let lastColoured = 0;
      for (let y = 0; y < image.height; y++) {
        if (!isColoured(y)) continue;
        // Gaps of up to four rows belong to the same word. If rows 100 to 112 are coloured, row
        // 117 continues the word and row 118 starts a new one. A bar that starts at row 0 never
        // exceeds the limit, so it adds nothing.
        if (y > lastColoured + 5) results++;
        lastColoured = y;
      }
      return results;
    },
    `data:image/jpeg;base64,${picture.toString('base64')}`,
  );

test('lets the user add a battery, and shows that it does not support the self-test', async ({page}) => {
  await openSelfCheck(page);
  await button(page, 'Adding devices').click();
  await button(page, 'Please select the type of device you want to display').click();
  const kind = (name: string) => page.getByRole('checkbox', {name, exact: true});
  await kind('Inverter').click();
  await expect(kind('Inverter')).toBeChecked();
  await kind('Battery').click();
  // The second click clears "Inverter" again, so only "Battery" remains selected.
  await kind('Inverter').click();
  await button(page, 'Complete').click();
  await expect(page.getByRole('tab', {name: 'Battery'})).toHaveAttribute('aria-selected', 'true');

  await button(page, 'Search').click();
  await field(page, 'Input device SN').fill('9031');
  await page.keyboard.press('Enter');
  await row(page, /^Battery, 68/).click();
  await expect(page.getByText('Not supported')).toBeVisible();
  await expect(button(page, 'Start checking Self-Test')).toBeDisabled();

  await page.getByText('Villa Olivi').filter({visible: true}).hover();
  // Drags the row with the mouse in several small moves, like a swipe, to reveal its "Remove"
  // button.
  await page.mouse.down();
  await page.mouse.move(60, 120, {steps: 8});
  await page.mouse.up();
  await page.getByRole('button', {name: /: Remove$/}).click();
  await expect(page.getByText('No device')).toBeVisible();
});
