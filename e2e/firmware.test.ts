/** New firmware for a device: ordering it, following the upgrade, and what is said when it does not work. */
import type {Page} from '@playwright/test';
import type {Installation} from '../service/installation';
import {expect, test} from './fixtures';
import {button, field, openSignIn, signIn} from './steps';

const LINDENWEG = '4109012002';
const SONNENBERG = '4109023002';
const SEEBLICK = '4109016002';

const seen = (page: Page, name: string) => button(page, name).filter({visible: true}).last();
const value = (page: Page, title: string) => page.getByRole('button', {name: new RegExp(`^${title}`)});

/** From the device tab to the firmware page of an inverter. */
async function openFirmware(page: Page, sn: string) {
  await page.getByRole('tab', {name: 'Device', exact: true}).click();
  await button(page, 'Search').click();
  const keyword = page.getByRole('textbox').filter({visible: true});
  await keyword.fill(sn);
  await keyword.press('Enter');
  await page.getByRole('tab', {name: 'Inverter', exact: true}).click();
  await page.getByRole('button', {name: new RegExp(sn)}).click();
  await seen(page, 'More').click();
  await page.getByRole('menuitem', {name: 'Firmware Upgrade'}).click();
}

async function choose(page: Page, packageName: string, way: string) {
  await value(page, 'Firmware package').click();
  await field(page, 'Enter the firmware name to search').fill(packageName);
  await expect(page.getByRole('radio')).toHaveCount(1);
  await page.getByRole('radio').click();
  await seen(page, 'Complete').click();
  await chooseWay(page, way);
}
async function chooseWay(page: Page, way: string) {
  await value(page, 'Upgrade method').click();
  await seen(page, way).click();
}

/** As if the upgrade had begun earlier. */
const passTime = ({worlds}: Installation, seconds: number) => {
  const upgrade = worlds.FOREIGN_1.firmware.upgrades.at(-1);
  expect(upgrade).toBeDefined();
  upgrade!.begin -= seconds * 1000;
};
const soon = {timeout: 6000};

test.beforeEach(async ({page}) => {
  await openSignIn(page);
  await signIn(page, 'installer@vantrelo.test');
});

test('an upgrade is followed to its end, without network and in a new start of the application', async ({
  page,
  service,
}) => {
  await openFirmware(page, LINDENWEG);
  await choose(page, '1.7.22', 'Remote upgrade');
  await seen(page, 'Start to upgrade').click();
  await expect(page.getByText('Device upgrading')).toBeVisible();

  const lastOrder = '**/order-s/order/action/last**';
  await page.route(lastOrder, route => route.abort());
  passTime(service, 20);
  await expect(page.getByRole('alert').first()).toBeVisible(soon);
  await expect(page.getByText('File verification passed')).toHaveCount(0);
  await page.unroute(lastOrder);
  await expect(page.getByText('File verification passed')).toBeVisible(soon);

  await page.reload();
  await openFirmware(page, LINDENWEG);
  await expect(page.getByText('Device upgrading')).toBeVisible();
  passTime(service, 90);
  await expect(page.getByText('Upgrade Successfully')).toBeVisible(soon);
  await expect(page.getByText('1.7.22', {exact: true})).toBeVisible();

  await page.getByRole('tab', {name: 'Log'}).click();
  await expect(page.getByText('VI-H 1.7.22')).toBeVisible();
  await seen(page, 'All results').click();
  await page.getByRole('radio', {name: 'Upgrade failed'}).click();
  await expect(page.getByText('VI-H 1.7.22')).toBeHidden();
  await expect(page.getByText('Reason of failure').first()).toBeVisible();
  await page.getByRole('tab', {name: 'Upgrade', exact: true}).click();
  await seen(page, 'I see').click();
  await expect(seen(page, 'Start to upgrade')).toBeVisible();
});

test('what the service refuses can be put right, and a failed upgrade says why', async ({page, service}) => {
  await openFirmware(page, SONNENBERG);
  await choose(page, '1.7.21', 'Loacl upgrade');
  await field(page, 'Timeout time').fill('45');
  await seen(page, 'Start to upgrade').click();
  await expect(page.getByText('The current inverter does not support this upgrade method')).toBeVisible();
  await seen(page, 'I see').click();
  await expect(value(page, 'Firmware package')).toContainText('VI-H 1.7.21');
  await expect(field(page, 'Timeout time')).toHaveValue('45');

  await chooseWay(page, 'Remote upgrade');
  await seen(page, 'Start to upgrade').click();
  await expect(page.getByText('45 minute')).toBeVisible();
  passTime(service, 60);
  await expect(page.getByText('Device interaction failed (FF02 hardware mismatch)')).toBeVisible(soon);
});

test('a silent device has failed when its time is up', async ({page, service}) => {
  await openFirmware(page, SEEBLICK);
  await choose(page, '1.7.21', 'Remote upgrade');
  await field(page, 'Timeout time').fill('10');
  await seen(page, 'Start to upgrade').click();
  await expect(page.getByText('Device upgrading')).toBeVisible();
  passTime(service, 595);
  await expect(page.getByText('Upgrade failed')).toBeVisible({timeout: 10_000});
  await expect(page.getByText(/^Parsing Failure/)).toBeVisible();
});
