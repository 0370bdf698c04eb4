/*
 * Fills in the form for a new organisation with an administrator, saves it with several presses,
 * and then reads the service's data to see what was created. The checks follow the links between
 * the records: from the organisation to its administrator by adminId, and from the plant to its
 * grant by relationIds. The form is tried with a wrong address first, and the save is slowed down
 * so that repeated presses meet a pending request.
 */
import {expect, NEW_PASSWORD, test} from './fixtures';
import {button, field, openPlantList, plantRow, toast} from './steps';

const PLANT = 'Albers house, Austria';

test('creates one organisation with its administrator, and gives it access to the plant in the selected role', async ({
  page,
  service,
}) => {
  await openPlantList(page, 'installer@vantrelo.test');
  await plantRow(page, PLANT).click();
  // At first, the plant page cannot load the names of the roles.
  service.controls.force({path: '/auth-s/auth/out/roles', status: 500, times: 2});
  await page.getByRole('tab', {name: 'Authorize', exact: true}).filter({visible: true}).click();
  await button(page, 'Click here to authorize business').click();
  await field(page, 'Name').fill('Olaf Berg');
  // Without an @ the form refuses to save. The second attempt has a leading space, which must be
  // gone in the stored account.
  await field(page, 'Email').fill('olaf');
  await field(page, 'Password').fill(NEW_PASSWORD);
  await button(page, 'Save').click();
  await expect(toast(page, 'Incorrect format')).toBeVisible();
  await field(page, 'Email').fill(' olaf@example.test');

  await button(page, 'Business name Enter business name').click();
  await field(page, 'Business name (English)').fill('Berg Solar');
  await field(page, 'Business name (Deutsch)').fill('Berg Solartechnik');
  // This button saves only the names in the two languages. The form for the organisation is still
  // open afterwards.
  await button(page, 'Save').click();
  await page.getByRole('button', {name: /^Business region/}).click();
  await page.getByRole('radio', {name: 'Austria'}).click();
  await button(page, 'Authorize View power plants only').click();
  await page.getByRole('radio', {name: /^Alert service/}).click();
  await expect(button(page, 'Authorize Alert service')).toBeVisible();

  const {organisations, accounts, relations, plants} = service.worlds.FOREIGN_1;
  // The arrays belong to the running service and grow during the test, so the length is kept as a
  // number. Comparing the array with itself later would prove nothing.
  const before = organisations.length;
  // Three seconds are long enough for the double press and for the one that follows after 1200 ms
  // to fall into the same pending request.
  service.controls.force({path: '/user-s/acc/entity-rel/org', delay: 3000});
  await button(page, 'Save').dblclick();
  // By now, the button accepts another press, but the request is still pending.
  await page.waitForTimeout(1200);
  await button(page, 'Save').click({force: true});
  // The plant page shows the organisation without a manual refresh.
  await expect(page.getByText('Berg Solar', {exact: true})).toBeVisible();
  await expect(page.getByText('Alert service', {exact: true})).toBeVisible();

  expect(organisations).toHaveLength(before + 1);
  const organisation = organisations.at(-1)!;
  // The test selects only Austria as the region, and the area and the time zone have to follow
  // from that.
  expect(organisation).toMatchObject({
    areaId: 16,
    timezone: 'Europe/Vienna',
    category: 1,
    nameList: [
      {language: 'en', name: 'Berg Solar'},
      {language: 'de', name: 'Berg Solartechnik'},
    ],
  });
  const administrator = accounts.find(({id}) => id === organisation.adminId);
  expect(administrator).toMatchObject({name: 'Olaf Berg', email: 'olaf@example.test'});
  const {relationIds} = plants.find(({station}) => station.name === PLANT)!;
  const grants = relations.filter(({id}) => relationIds.includes(id));
  // Compared with an array, toMatchObject also checks the length, so a second grant for the plant
  // would fail here.
  expect(grants).toMatchObject([{to: {kind: 'organisation', id: organisation.id}, roleId: 100}]);
});
