import {expect, test} from './fixtures';
import {button, openSignIn, signIn} from './steps';

// In Auckland, the next day has already begun. The pages have to show the dates of the plants, not those of the phone.
test.use({timezoneId: 'Pacific/Auckland'});

const LIST = '/maintain-s/operating/station/alert';

test('shows the solution and the chart of an alert, and opens its device', async ({page}) => {
  await openSignIn(page);
  await signIn(page, 'installer@vantrelo.test');
  await page.getByRole('tab', {name: 'Alarm'}).click();

  const fanAlert = page.getByRole('button', {name: /^Fan blocked or faulty Warning Generating/}).first();
  await expect(fanAlert).toBeVisible();
  await page.getByRole('tab', {name: 'Restored'}).click();
  await expect(page.getByRole('button', {name: /Fault Restored/}).first()).toBeVisible();
  await expect(fanAlert).toBeHidden();
  await page.getByRole('tab', {name: 'Generating'}).click();
  await fanAlert.click();

  await expect(page.getByRole('button', {name: /^power plant: Elbaue solar field/})).toBeVisible();
  await expect(page.getByText('The fan of the inverter is blocked or faulty.')).toBeVisible();

  // The page shows when the alert began, such as "2026/12/22 10:00". The chart opens with that day, and has a bar for
  // 10:00.
  const start = await page.getByText(/^20\d\d\/\d\d\/\d\d 10:00$/).textContent();
  const day = start!.slice(0, 10).replaceAll('/', '-');
  await expect(button(page, day)).toBeVisible();
  await expect(page.getByText('Total AC output power')).toBeVisible();
  const bar = page.getByRole('button', {name: /^10:00-/});
  await bar.click();
  await expect(page.getByText(/^10:00-/)).toBeVisible();
  await button(page, 'Previous').click();
  await expect(bar).toBeHidden();
  await button(page, 'Next').click();
  await expect(button(page, day)).toBeVisible();
  await expect(bar).toBeVisible();

  await page.getByRole('button', {name: /^Device:/}).click();
  await expect(button(page, 'Device parameters')).toBeVisible();
});

test('a retry loads the failed page of the alert list instead of skipping it', async ({page, service}) => {
  await openSignIn(page);
  await signIn(page, 'installer@vantrelo.test');
  // The first forced response only delays page 1, so that the error hits page 2.
  service.controls.force({path: LIST, delay: 1});
  service.controls.force({path: LIST, status: 500});
  await page.getByRole('tab', {name: 'Alarm'}).click();
  await page
    .getByRole('button', {name: /Generating/})
    .first()
    .hover();

  const again = button(page, 'Try again');
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    await expect(again).toBeVisible({timeout: 500});
  }).toPass();
  await again.click();
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    await expect(page.getByText('All data loaded')).toBeVisible({timeout: 500});
  }).toPass();
  const pages = service.controls.requests.filter(({path}) => path.startsWith(LIST));
  expect(pages.map(({query}) => query.page)).toEqual(['1', '2', '2', '3']);
});
