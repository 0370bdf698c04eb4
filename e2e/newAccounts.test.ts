/** Accounts that an installer makes for the owner of a finished plant, together with the plant. */
import type {Page} from '@playwright/test';
import type {Installation} from '../service/installation';
import {expect, NEW_PASSWORD, test} from './fixtures';
import {button, field, openPlantList} from './steps';

const PLANT = 'Albers house, Austria';

/** How many accounts and relations there are, and to how many the plant is open. */
const count = ({worlds}: Installation) => {
  // Read straight from the data of the service. The tests compare only differences, so they do not
  // depend on how many entries there are at the start.
  const {accounts, relations, plants} = worlds.FOREIGN_1;
  const {relationIds} = plants.find(({station}) => station.name === PLANT)!;
  return [accounts.length, relations.length, relationIds.length];
};

/**
 * Fills in the form and selects a role, but leaves the saving to the caller, who can count and
 * prepare failures first.
 */
async function typeNewcomer(page: Page) {
  await openPlantList(page, 'installer@vantrelo.test');
  await button(page, PLANT).click();
  // Other pages of the application may stay in the document while hidden, so only the visible tab
  // is wanted.
  await page.getByRole('tab', {name: 'Authorize', exact: true}).filter({visible: true}).click();
  await button(page, 'Click here to authorize end users.').click();
  await field(page, 'Name').fill('Olaf Berg');
  // The leading space is deliberate: an address pasted with a space must still be accepted.
  await field(page, 'Email').fill(' olaf@example.test');
  await field(page, 'Password').fill(NEW_PASSWORD);
  await page.getByRole('button', {name: /^Authorize/}).click();
  await page
    .getByRole('radio', {name: /^View \+ edit power plant/})
    .first()
    .click();
  await expect(button(page, 'Authorize View + edit power plant')).toBeVisible();
}

test('two presses make one account, one relation and one grant', async ({page, service}) => {
  await typeNewcomer(page);
  const [accounts = 0, relations = 0, grants = 0] = count(service);
  // The delay keeps the request for the account pending while the further presses arrive.
  service.controls.force({path: '/user-s/acc/user', delay: 1500});
  await button(page, 'Save').dblclick();
  // A third press, forced past the checks for a covered or disabled button. The button may be gone
  // by then, so a failure within the second is ignored.
  await button(page, 'Save')
    .click({force: true, timeout: 1000})
    .catch(() => undefined);
  // Without a refresh by hand.
  await expect(page.getByText('Olaf Berg', {exact: true})).toBeVisible();
  expect(count(service)).toEqual([accounts + 1, relations + 1, grants + 1]);
});

test('an account that did not get the plant is found by the search', async ({page, service}) => {
  await typeNewcomer(page);
  const [accounts = 0, relations = 0, grants = 0] = count(service);
  // The account is created, but linking it to the plant fails, which leaves the user with half of
  // the work done.
  service.controls.force({path: '/maintain-s/station/addRelated/user', status: 500, body: {}});
  await button(page, 'Save').click();
  const notice = page.getByRole('dialog');
  await expect(notice).toContainText('The account has been created');
  await notice.getByRole('button', {name: 'Search'}).click();

  const bar = page.getByRole('search').getByRole('textbox');
  await bar.fill('olaf');
  await bar.press('Enter');
  await page.getByRole('button', {name: /^Olaf Berg/}).click();
  await expect(button(page, 'Remove: Olaf Berg')).toBeVisible();
  // The same totals as after an undisturbed save: the search has led to the existing account, and
  // no second one was made.
  expect(count(service)).toEqual([accounts + 1, relations + 1, grants + 1]);
});
