/** Opening plants to others, in just the role they need, and taking them back. */
import type {Page} from '@playwright/test';
import type {Installation} from '../service/installation';
import {expect, NEW_PASSWORD, test} from './fixtures';
import {button, field, openPlantList, plantRow, toast} from './steps';

const shown = (page: Page, text: string) => page.getByText(text, {exact: true}).filter({visible: true});
const tab = (page: Page, name: string) => page.getByRole('tab', {name, exact: true}).filter({visible: true});

async function openAccess(page: Page, account: string, plant: string) {
  await openPlantList(page, account);
  await plantRow(page, plant).click();
  await tab(page, 'Authorize').click();
}

async function search(page: Page, keyword: string) {
  const bar = page.getByRole('search').getByRole('textbox');
  await bar.fill(keyword);
  await bar.press('Enter');
}

/** In which roles others have the plant. */
const grantsOf = ({worlds}: Installation, name: string) => {
  const {plants, relations} = worlds.FOREIGN_1;
  const {relationIds} = plants.find(({station}) => station.name === name)!;
  return relations.filter(({id}) => relationIds.includes(id)).map(({to, roleId}) => [to.id, roleId]);
};

test('an owner lets an organisation look after his home, changes its role and takes it back', async ({
  page,
  service,
}) => {
  // Without the plant's record nobody knows whose it is.
  service.controls.force({path: '/maintain-s/station/9001', delay: 3000, times: 2});
  await openAccess(page, 'owner@vantrelo.test', 'Marsh family home');
  await expect(page.getByRole('progressbar').filter({visible: true}).first()).toBeVisible();
  await expect(button(page, 'Authorize business')).toBeHidden();
  await button(page, 'Authorize business').click();

  await search(page, 'tetti');
  await page.getByRole('button', {name: 'Costa Tetti Solari'}).click();
  await page.getByRole('radio', {name: /^Admin/}).click();
  await button(page, 'Save').dblclick();
  await expect(shown(page, 'Admin')).toBeVisible();
  expect(grantsOf(service, 'Marsh family home')).toEqual([
    [501, 4],
    [517, 5],
  ]);

  await button(page, 'Roles: Costa Tetti Solari').click();
  await page.getByRole('radio', {name: /^Ordinary member/}).click();
  await button(page, 'Save').click();
  await expect(shown(page, 'Ordinary member')).toHaveCount(2);

  const remove = async () => {
    await button(page, 'Remove: Costa Tetti Solari').click();
    await expect(page.getByRole('dialog')).toContainText('Costa Tetti Solari');
    await button(page, 'Delete').click();
  };
  service.controls.force({method: 'DELETE', path: '/maintain-s/station/9001/*', status: 500});
  await remove();
  await expect(toast(page, /./)).toBeVisible();
  await remove();
  await expect(shown(page, 'Costa Tetti Solari')).toBeHidden();
  expect(grantsOf(service, 'Marsh family home')).toEqual([[501, 4]]);
});

test('an installer makes one account for the owner of a plant, and a colleague looks after it', async ({
  page,
  service,
}) => {
  const PLANT = 'Albers house, Austria';
  await openAccess(page, 'installer@vantrelo.test', PLANT);
  await button(page, 'Click here to authorize end users.').click();
  await field(page, 'Name').fill('Olaf Berg');
  await field(page, 'Email').fill('olaf@example.test');
  await field(page, 'Password').fill(NEW_PASSWORD);
  service.controls.force({path: '/maintain-s/station/addRelated/user', status: 500});
  await button(page, 'Save').dblclick();

  // The account is there, without the plant.
  await page.getByRole('dialog').getByRole('button', {name: 'Search'}).click();
  await search(page, 'olaf@');
  await page.getByRole('button', {name: 'Olaf Berg'}).click();
  await expect(button(page, 'Remove: Olaf Berg')).toBeVisible();
  const {accounts, relations} = service.worlds.FOREIGN_1;
  const [olaf, ...others] = accounts.filter(({email}) => email === 'olaf@example.test');
  expect(others).toEqual([]);
  expect(relations.filter(({to}) => to.id === olaf?.id)).toHaveLength(1);
  expect(grantsOf(service, PLANT)).toEqual([[olaf?.id, 3]]);

  await button(page, 'Click here to authorize internal members').click();
  await page.getByRole('button', {name: /^Service/}).press('Enter');
  await expect(page.getByRole('button', {name: /^Night shift/})).toBeFocused();
  await page.getByRole('button', {name: 'Hanna Vogel'}).click();
  await expect(button(page, 'Remove: Hanna Vogel')).toBeVisible();
});

test('who may not choose roles hears so before he fills in a form, and finds those who have one', async ({
  page,
  service,
}) => {
  const PLANT = 'Albers house, Austria';
  for (const {codeList} of service.worlds.FOREIGN_1.roles) {
    const right = codeList.find(({code}) => code === 'D/D/A10');
    if (right) right.isOn = 0;
  }
  await openAccess(page, 'installer@vantrelo.test', PLANT);
  await button(page, 'Click here to authorize end users.').click();
  const question = page.getByRole('dialog');
  await expect(question).toContainText('No permission');
  await question.getByRole('button', {name: 'Search'}).click();

  await search(page, 'an');
  await page.getByRole('button', {name: 'Mei Tanaka'}).click();
  await expect(toast(page, /^No permission/)).toBeVisible();
  await search(page, 'Elena');
  await page.getByRole('button', {name: 'Elena Marsh'}).click();
  await expect(button(page, 'Remove: Elena Marsh')).toBeVisible();
  expect(grantsOf(service, PLANT)).toEqual([[1001, 9]]);
});

test('an installer hands a new plant over before he opens it, and may think again', async ({
  page,
  service,
  context,
}) => {
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({latitude: 48.14, longitude: 11.58});
  await openPlantList(page, 'installer@vantrelo.test');
  await button(page, 'Create a power plant').click();
  await expect(button(page, 'Region Germany/Bavaria/Munich')).toBeVisible();
  await field(page, 'Name of power plant').fill('A new roof');
  await field(page, 'Address').fill('Am Feld 1');
  await field(page, 'Installed capacity(kWp)').fill('12');
  await button(page, 'Save').click();
  await button(page, 'Ignore').click();
  const handOver = page.getByRole('button', {name: /^Authorized end user/});
  await expect(async () => {
    // It takes one press a second.
    if (!(await handOver.isVisible())) await button(page, 'Save').click({timeout: 500});
    await expect(handOver).toBeVisible({timeout: 2000});
  }).toPass();
  const handToElena = async () => {
    await handOver.click();
    await page.getByRole('link', {name: /Click here/}).click();
    await search(page, 'Elena');
    await page.getByRole('button', {name: 'Elena Marsh'}).click();
  };
  await handToElena();
  await expect(shown(page, 'View + edit power plant')).toBeVisible();
  expect(grantsOf(service, 'A new roof')).toEqual([[1001, 9]]);

  await button(page, 'Delete').click();
  await button(page, 'Delete').last().click();
  await expect(handOver).toBeVisible();
  expect(grantsOf(service, 'A new roof')).toEqual([]);

  // He waits neither for the logger nor for her.
  service.controls.force({method: 'POST', path: '/maintain-s/power/system/*', delay: 3000});
  await page.getByRole('button', {name: /^Add datalogger/}).click();
  await button(page, 'Enter SN').click();
  await field(page, 'Serial number').fill('2799990002');
  await button(page, 'OK').click();
  await page.goBack();
  await page.goBack();
  await expect(shown(page, 'Datalogger added')).toBeVisible();
  await button(page, 'Delete').click();
  await expect(shown(page, 'Datalogger added')).toBeHidden();

  let release = () => {};
  const isReleased = new Promise<void>(resolve => (release = resolve));
  await page.route('**/maintain-s/station/addRelated/user', route => isReleased.then(() => route.fallback()));
  await handToElena();
  await page.goBack();
  await page.goBack();
  await expect(handOver).toBeVisible();
  // An earlier response would have shown Elena before the check above.
  release();
  await expect(shown(page, 'Elena Marsh')).toBeVisible();
  await expect(handOver).toBeHidden();
});

test('who comes back from the roles finds the search as it was, and all else at work', async ({page}) => {
  await openAccess(page, 'installer@vantrelo.test', 'Albers house, Austria');
  await button(page, 'Click here to authorize end users.').click();
  await page.getByRole('link', {name: /Click here/}).click();
  await search(page, 'an');
  // The list asks anew on the way back, and for more as soon as it is drawn.
  await page.getByRole('button', {name: 'Mei Tanaka'}).click();
  await expect(page.getByRole('radio').first()).toBeVisible();
  await button(page, 'Back').click();
  await expect(page.getByRole('button', {name: 'Mei Tanaka'})).toBeVisible();
  await page.waitForLoadState('networkidle');

  await search(page, 'diego');
  await expect(page.getByRole('button', {name: 'Mei Tanaka'})).toBeHidden();
  await expect(page.getByRole('button', {name: 'Diego Prieto'})).toBeVisible();
});
