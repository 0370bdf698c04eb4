/*
 * Follows firmware upgrades of inverters from the form to success, rejection or failure. Each test
 * uses an inverter of its own, which it opens after the shared sign-in, and then selects a package
 * and a method. Instead of waiting for minutes, the tests move the start of the upgrade into the
 * past with `makeOlder`, and the page learns the later stage from its next status request. This
 * works only after the service has recorded the upgrade.
 */
import type {Page} from '@playwright/test';
import type {Installation} from '../service/installation';
import {expect, test} from './fixtures';
import {button, field, openSignIn, signIn} from './steps';

// Serial numbers of inverters, named after their plants.
const LINDENWEG = '4109012002';
/**
 * The service rejects the local method for this inverter, and its remote upgrade fails with a
 * hardware mismatch.
 */
const SONNENBERG = '4109023002';
/**
 * The upgrade of this inverter runs into the timeout.
 */
const SEEBLICK = '4109016002';

/**
 * Several visible buttons can have the same name, and `click` fails if its locator matches more
 * than one element.
 */
const visibleButton = (page: Page, name: string) => button(page, name).filter({visible: true}).last();
/**
 * Compares just the beginning, because a row also contains its current value, such as "VI-H
 * 1.7.21". The title becomes part of a pattern, so it must not contain special characters.
 */
const row = (page: Page, title: string) => page.getByRole('button', {name: new RegExp(`^${title}`)});

/** Opens the firmware page of an inverter. */
async function openFirmware(page: Page, sn: string) {
  await page.getByRole('tab', {name: 'Device', exact: true}).click();
  await button(page, 'Search').click();
  const keyword = page.getByRole('textbox').filter({visible: true});
  await keyword.fill(sn);
  await keyword.press('Enter');
  await page.getByRole('tab', {name: 'Inverter', exact: true}).click();
  await page.getByRole('button', {name: new RegExp(sn)}).click();
  await visibleButton(page, 'More').click();
  await page.getByRole('menuitem', {name: 'Firmware Upgrade'}).click();
}

async function selectPackage(page: Page, packageName: string, method: string) {
  await row(page, 'Firmware package').click();
  await field(page, 'Enter the firmware name to search').fill(packageName);
  // Wait until the search has narrowed the list to one package. Before that, the click below could
  // match several radio buttons.
  await expect(page.getByRole('radio')).toHaveCount(1);
  await page.getByRole('radio').click();
  await visibleButton(page, 'Complete').click();
  await selectMethod(page, method);
}
async function selectMethod(page: Page, method: string) {
  await row(page, 'Upgrade method').click();
  await visibleButton(page, method).click();
}

/** Moves the start of the latest upgrade back, as if this number of seconds had passed. */
const makeOlder = ({worlds}: Installation, seconds: number) => {
  // `at(-1)` returns undefined if no upgrade has been started, and the next line then fails the
  // test.
  const upgrade = worlds.FOREIGN_1.firmware.upgrades.at(-1);
  expect(upgrade).toBeDefined();
  // `begin` is in milliseconds, so 20 seconds subtract 20,000. Calls for the same upgrade add up:
  // 20 and then 90 make it 110 seconds older.
  upgrade!.begin -= seconds * 1000;
};

test.beforeEach(async ({page}) => {
  await openSignIn(page);
  await signIn(page, 'installer@vantrelo.test');
});

test('shows the progress of a firmware upgrade, also after a lost connection and a restart of the application', async ({
  page,
  service,
}) => {
  await openFirmware(page, LINDENWEG);
  await selectPackage(page, '1.7.22', 'Remote upgrade');
  await visibleButton(page, 'Start to upgrade').click();
  await expect(page.getByText('Device upgrading')).toBeVisible();
  // Wait for the first response, which contains the start time. It has to arrive before `makeOlder` advances the
  // upgrade.
  await expect(page.getByText(/^2026.* UTC/)).toBeVisible();

  const statusRequests = '**/order-s/order/action/last**';
  // `abort` makes the requests fail like a lost connection, without any response from the service.
  await page.route(statusRequests, route => route.abort());
  makeOlder(service, 20);
  await expect(page.getByRole('alert').first()).toBeVisible();
  // The alert above shows that a request has failed by now. The upgrade has moved on in the
  // service, but the page must not display a stage that it has not received.
  await expect(page.getByText('File verification passed')).toHaveCount(0);
  await page.unroute(statusRequests);
  await expect(page.getByText('File verification passed')).toBeVisible();

  // Reloading discards the state of the page, so the running upgrade has to come from the service
  // again.
  await page.reload();
  await openFirmware(page, LINDENWEG);
  await expect(page.getByText('Device upgrading')).toBeVisible();
  makeOlder(service, 90);
  await expect(page.getByText('Upgrade Successfully')).toBeVisible();
  await expect(page.getByText('1.7.22', {exact: true})).toBeVisible();

  await page.getByRole('tab', {name: 'Log'}).click();
  await expect(page.getByText('VI-H 1.7.22')).toBeVisible();
  await visibleButton(page, 'All results').click();
  await page.getByRole('radio', {name: 'Upgrade failed'}).click();
  // The upgrade has succeeded, so the filter for failed ones must remove it from the log.
  await expect(page.getByText('VI-H 1.7.22')).toBeHidden();
  await expect(page.getByText('Reason of failure').first()).toBeVisible();
  await page.getByRole('tab', {name: 'Upgrade', exact: true}).click();
  await visibleButton(page, 'I see').click();
  await expect(visibleButton(page, 'Start to upgrade')).toBeVisible();
});

test('keeps the form filled in if the service rejects a firmware upgrade, and shows why the next upgrade has failed', async ({
  page,
  service,
}) => {
  await openFirmware(page, SONNENBERG);
  await selectPackage(page, '1.7.21', 'Loacl upgrade');
  await field(page, 'Timeout time').fill('45');
  await visibleButton(page, 'Start to upgrade').click();
  await expect(page.getByText('The current inverter does not support this upgrade method')).toBeVisible();
  await visibleButton(page, 'I see').click();
  // The rejection must not cost the user the input. The second attempt below changes just the
  // method and relies on the package and the timeout still being there.
  await expect(row(page, 'Firmware package')).toContainText('VI-H 1.7.21');
  await expect(field(page, 'Timeout time')).toHaveValue('45');

  await selectMethod(page, 'Remote upgrade');
  await visibleButton(page, 'Start to upgrade').click();
  await expect(page.getByText('45 minute')).toBeVisible();
  // 60 seconds are far below the timeout of 45 minutes, or 2,700 seconds, so the failure below
  // comes from the device and not from the timeout.
  makeOlder(service, 60);
  await expect(page.getByText('Device interaction failed (FF02 hardware mismatch)')).toBeVisible();
});

test('a firmware upgrade fails if the device does not respond within the timeout that the user has entered', async ({
  page,
  service,
}) => {
  await openFirmware(page, SEEBLICK);
  await selectPackage(page, '1.7.21', 'Remote upgrade');
  await field(page, 'Timeout time').fill('10');
  await visibleButton(page, 'Start to upgrade').click();
  await expect(page.getByText('Device upgrading')).toBeVisible();
  // The timeout of 10 minutes is 600 seconds. At most 5 seconds are left after this step, and they
  // pass in real time while the page is open.
  makeOlder(service, 595);
  await expect(page.getByText('Upgrade failed')).toBeVisible();
  await expect(page.getByText(/^Parsing Failure/)).toBeVisible();
});
