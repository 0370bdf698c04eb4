/*
 * Tests who may use a plant and how that access is given, changed and revoked, for organisations,
 * end users and internal members. The tests operate the pages, and then read the relations of the
 * plant directly from the simulated service to see what was really stored. Several of them delay
 * or fail a response at a critical moment, for example between creating an account and linking it,
 * or after the user has left the page.
 */
import type {Page} from '@playwright/test';
import type {Installation} from '../service/installation';
import {expect, NEW_PASSWORD, test} from './fixtures';
import {button, field, openPlantList, plantRow, toast} from './steps';

/**
 * Ignores hidden matches, so that the same text on a page in the background does not disturb the
 * check.
 */
const visibleText = (page: Page, text: string) => page.getByText(text, {exact: true}).filter({visible: true});
const tab = (page: Page, name: string) => page.getByRole('tab', {name, exact: true}).filter({visible: true});

/**
 * The common start of most tests here: signs in, opens the plant and shows the tab with its access
 * rights.
 */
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

/** Returns the ID and the role of each user or organisation with access to the plant. */
const getGrants = ({worlds}: Installation, name: string) => {
  const {plants, relations} = worlds.FOREIGN_1;
  const {relationIds} = plants.find(({station}) => station.name === name)!;
  // The result follows the order of `relations`, not that of `relationIds`, so the expected lists
  // have to be in that order too. A duplicate relation would appear as an additional pair.
  return relations.filter(({id}) => relationIds.includes(id)).map(({to, roleId}) => [to.id, roleId]);
};

test('an owner gives an organisation access to a plant, changes its role, and revokes the access', async ({
  page,
  service,
}) => {
  // Until the plant is loaded, the application does not know its owner, and offers no actions.
  service.controls.force({path: '/maintain-s/station/9001', delay: 3000, times: 2});
  await openAccess(page, 'owner@vantrelo.test', 'Marsh family home');
  await expect(page.getByRole('progressbar').filter({visible: true}).first()).toBeVisible();
  await expect(button(page, 'Authorize business')).toBeHidden();
  // The click waits until the button exists, that is, until the delayed plant has arrived.
  await button(page, 'Authorize business').click();

  await search(page, 'tetti');
  await page.getByRole('button', {name: 'Costa Tetti Solari'}).click();
  await page.getByRole('radio', {name: /^Admin/}).click();
  // A double click must not add the organisation twice. The list of grants below would show it.
  await button(page, 'Save').dblclick();
  await expect(visibleText(page, 'Admin')).toBeVisible();
  expect(getGrants(service, 'Marsh family home')).toEqual([
    [501, 4],
    [517, 5],
  ]);

  await button(page, 'Roles: Costa Tetti Solari').click();
  await page.getByRole('radio', {name: /^Ordinary member/}).click();
  await button(page, 'Save').click();
  // The role now appears twice: for the organisation that had access from the beginning, and for
  // the one just changed.
  await expect(visibleText(page, 'Ordinary member')).toHaveCount(2);

  const remove = async () => {
    await button(page, 'Remove: Costa Tetti Solari').click();
    await expect(page.getByRole('dialog')).toContainText('Costa Tetti Solari');
    await button(page, 'Delete').click();
  };
  // The first attempt to revoke the access fails, so the entry must still be there for the second
  // one.
  service.controls.force({method: 'DELETE', path: '/maintain-s/station/9001/*', status: 500});
  await remove();
  await expect(toast(page, /./)).toBeVisible();
  await remove();
  await expect(visibleText(page, 'Costa Tetti Solari')).toBeHidden();
  // Only the new grant is gone. The one of organisation 501 has to stay untouched.
  expect(getGrants(service, 'Marsh family home')).toEqual([[501, 4]]);
});

test('does not create a second account for an end user if the first attempt to give them access fails', async ({
  page,
  service,
}) => {
  const PLANT = 'Albers house, Austria';
  await openAccess(page, 'installer@vantrelo.test', PLANT);
  await button(page, 'Click here to authorize end users.').click();
  await field(page, 'Name').fill('Olaf Berg');
  await field(page, 'Email').fill('olaf@example.test');
  await field(page, 'Password').fill(NEW_PASSWORD);
  // Saving takes two steps: creating the account, and linking it to the plant. Only the second one
  // fails here.
  service.controls.force({path: '/maintain-s/station/addRelated/user', status: 500});
  await button(page, 'Save').dblclick();

  // The account exists, but has no access to the plant yet.
  await page.getByRole('dialog').getByRole('button', {name: 'Search'}).click();
  await search(page, 'olaf@');
  await page.getByRole('button', {name: 'Olaf Berg'}).click();
  await expect(button(page, 'Remove: Olaf Berg')).toBeVisible();
  const {accounts, relations} = service.worlds.FOREIGN_1;
  // `others` would contain any further account with the same address, whether from the double
  // click or from the retry.
  const [olaf, ...others] = accounts.filter(({email}) => email === 'olaf@example.test');
  expect(others).toEqual([]);
  // Counts the relations of the whole service, so a link that does not belong to this plant would
  // be noticed as well.
  expect(relations.filter(({to}) => to.id === olaf?.id)).toHaveLength(1);
  expect(getGrants(service, PLANT)).toEqual([[olaf?.id, 3]]);

  await button(page, 'Click here to authorize internal members').click();
  // With the keyboard, opening a group has to move the focus to its first entry. Otherwise,
  // keyboard users would lose their place.
  await page.getByRole('button', {name: /^Service/}).press('Enter');
  await expect(page.getByRole('button', {name: /^Night shift/})).toBeFocused();
  await page.getByRole('button', {name: 'Hanna Vogel'}).click();
  await expect(button(page, 'Remove: Hanna Vogel')).toBeVisible();
});

test('without the permission to select roles, the user can only give access to users who already have a role', async ({
  page,
  service,
}) => {
  const PLANT = 'Albers house, Austria';
  // Switches the right off in each role that lists it, before the user signs in, so that the
  // application starts without it.
  for (const {codeList} of service.worlds.FOREIGN_1.roles) {
    const right = codeList.find(({code}) => code === 'D/D/A10');
    if (right) right.isOn = 0;
  }
  await openAccess(page, 'installer@vantrelo.test', PLANT);
  await button(page, 'Click here to authorize end users.').click();
  const dialog = page.getByRole('dialog');
  await expect(dialog).toContainText('No permission');
  await dialog.getByRole('button', {name: 'Search'}).click();

  await search(page, 'an');
  // This user has no role yet, and so would need the selection that is not permitted. Elena
  // already has role 9, which is simply used again.
  await page.getByRole('button', {name: 'Mei Tanaka'}).click();
  await expect(toast(page, /^No permission/)).toBeVisible();
  await search(page, 'Elena');
  await page.getByRole('button', {name: 'Elena Marsh'}).click();
  await expect(button(page, 'Remove: Elena Marsh')).toBeVisible();
  expect(getGrants(service, PLANT)).toEqual([[1001, 9]]);
});

test('an installer can give the owner access to a new plant, and revoke it, before opening the plant', async ({
  page,
  service,
  context,
}) => {
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({latitude: 48.14, longitude: 11.58});
  await openPlantList(page, 'installer@vantrelo.test');
  await button(page, 'Create a power plant').click();
  // Wait until the region has been filled in from the position, because the plant needs one before
  // it can be saved.
  await expect(button(page, 'Region Germany/Bavaria/Munich')).toBeVisible();
  await field(page, 'Name of power plant').fill('A new roof');
  await field(page, 'Address').fill('Am Feld 1');
  await field(page, 'Installed capacity(kWp)').fill('12');
  await button(page, 'Save').click();
  await button(page, 'Ignore').click();
  const accessButton = page.getByRole('button', {name: /^Authorized end user/});
  // The outcome of a press is visible only through the access button, so the block checks for it
  // before it presses "Save" again. Once the plant is saved, no further press is made.
  await expect(async () => {
    // The button ignores a second press within 300 ms.
    if (!(await accessButton.isVisible())) await button(page, 'Save').click({timeout: 500});
    await expect(accessButton).toBeVisible({timeout: 2000});
  }).toPass();
  // Used twice: once with a normal response, and once with a response that is held back.
  const giveElenaAccess = async () => {
    await accessButton.click();
    await page.getByRole('link', {name: /Click here/}).click();
    await search(page, 'Elena');
    await page.getByRole('button', {name: 'Elena Marsh'}).click();
  };
  await giveElenaAccess();
  await expect(visibleText(page, 'View + edit power plant')).toBeVisible();
  expect(getGrants(service, 'A new roof')).toEqual([[1001, 9]]);

  await button(page, 'Delete').click();
  // The first press opens the confirmation. There, the button with the same name comes last.
  await button(page, 'Delete').last().click();
  await expect(accessButton).toBeVisible();
  expect(getGrants(service, 'A new roof')).toEqual([]);

  // Add a data logger, and give Elena access again. Leave both pages before the responses arrive.
  service.controls.force({method: 'POST', path: '/maintain-s/power/system/*', delay: 3000});
  await page.getByRole('button', {name: /^Add datalogger/}).click();
  await button(page, 'Enter SN').click();
  await field(page, 'Serial number').fill('2799990002');
  await button(page, 'OK').click();
  await page.goBack();
  await page.goBack();
  // The result has to reach the page that is open now, although the page that sent the request has
  // gone.
  await expect(visibleText(page, 'Datalogger added')).toBeVisible();
  await button(page, 'Delete').click();
  await expect(visibleText(page, 'Datalogger added')).toBeHidden();

  let release = () => {};
  const isReleased = new Promise<void>(resolve => (release = resolve));
  // Unlike the fixed delay above, this response waits for `release`, so the check in between does
  // not depend on timing.
  await page.route('**/maintain-s/station/addRelated/user', route => isReleased.then(() => route.fallback()));
  await giveElenaAccess();
  await page.goBack();
  await page.goBack();
  // Access is not shown before the service has confirmed it.
  await expect(accessButton).toBeVisible();
  // The response only arrives now, after the user has returned.
  release();
  await expect(visibleText(page, 'Elena Marsh')).toBeVisible();
  await expect(accessButton).toBeHidden();
});

test('keeps the search results when the user returns from the list of roles, and accepts another search', async ({
  page,
}) => {
  await openAccess(page, 'installer@vantrelo.test', 'Albers house, Austria');
  await button(page, 'Click here to authorize end users.').click();
  await page.getByRole('link', {name: /Click here/}).click();
  await search(page, 'an');
  // When the user returns, the list reloads, and requests its next page as soon as it is rendered.
  await page.getByRole('button', {name: 'Mei Tanaka'}).click();
  await expect(page.getByRole('radio').first()).toBeVisible();
  await button(page, 'Back').click();
  await expect(page.getByRole('button', {name: 'Mei Tanaka'})).toBeVisible();
  // Let the reloading and the request for the next page finish first, so that the new search
  // starts from a settled list.
  await page.waitForLoadState('networkidle');

  await search(page, 'diego');
  // The new results have to replace the old ones, not to be added to them.
  await expect(page.getByRole('button', {name: 'Mei Tanaka'})).toBeHidden();
  await expect(page.getByRole('button', {name: 'Diego Prieto'})).toBeVisible();
});
