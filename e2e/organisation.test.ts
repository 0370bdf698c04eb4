/*
 * Changes an organisation through the user interface and compares the result with the record that
 * the simulated service holds. The first test works on the registration form, with a failed save
 * and a concurrent change by somebody else. The second uploads a logo and checks the pages that
 * show it. Both read the record through the same helper, which looks it up anew at each call.
 */
import type {Installation} from '../service/installation';
import {expect, test} from './fixtures';
import {button, choosePicture, field, openMine, openSignIn, signIn} from './steps';

/**
 * Leaves `name` out, so that comparisons cover the rest of the record only. The copy is shallow:
 * `nameList` is still the array of the service, and must be replaced rather than changed in place
 * if an earlier copy is to keep its old value.
 */
const getOrganisation = ({worlds}: Installation) => {
  const {name: _, ...record} = worlds.FOREIGN_1.organisations.find(({id}) => id === 501)! as any;
  return record;
};

test('saves only the changed fields of the organisation, and keeps a name that a colleague has added', async ({
  page,
  service,
}) => {
  await openSignIn(page);
  await signIn(page, 'installer@vantrelo.test');
  // This response contains fewer fields of the organisation, and arrives after the complete record.
  service.controls.force({path: '/user-s/acc/org/login-user', delay: 6000});
  await openMine(page);
  const before = getOrganisation(service);

  await page.getByRole('button', {name: 'Feld Solar'}).click();
  await expect(page.getByText('Germany')).toBeVisible();
  await button(page, 'Registration information').click();
  await page.getByRole('button', {name: 'Business type'}).click();
  await page.getByRole('radio', {name: 'Distributor'}).click();
  // In the meantime, a colleague adds a name.
  const names = [...before.nameList, {language: 'de', name: 'Feld Solartechnik'}];
  service.worlds.FOREIGN_1.organisations.find(({id}) => id === 501)!.nameList = names;
  // Only the first attempt to save fails. The form has to keep the selected type, so that pressing
  // "Save" again is enough.
  service.controls.force({method: 'POST', path: '/user-s/acc/org/my', status: 500, body: {}});
  await button(page, 'Save').click();
  await expect(page.getByRole('alert')).toBeVisible();
  await expect(button(page, 'Business type Distributor')).toBeVisible();
  await button(page, 'Save').click();
  await expect(page.getByText('Feld Solartechnik')).toBeVisible();
  // The name list has to be the one with the colleague's addition, although the form was opened
  // before it existed. A form that sends back all its fields would overwrite it.
  expect(getOrganisation(service)).toEqual({...before, nameList: names, category: 3});
  await expect(page.getByText('Distributor')).toBeVisible();

  await button(page, 'Registration information').click();
  await page.getByRole('button', {name: 'Business name'}).click();
  await field(page, 'Business name (English)').fill('Feld & Sons');
  await button(page, 'Save').click();
  // The number includes the colleague's name, so the form now works with the reloaded list. This
  // "Save" only closed the page of names; the next one sends the form.
  await expect(button(page, 'Business name 3 names such as Feld & Sons')).toBeVisible();
  await button(page, 'Save').click();
  await expect(button(page, 'Registration information')).toBeVisible();
  // The English name is the first entry. Only this entry may change, and the others have to keep
  // their content and order.
  const [english, ...others] = names;
  expect(getOrganisation(service)).toEqual({
    ...before,
    nameList: [{...english, name: 'Feld & Sons'}, ...others],
    category: 3,
  });
  await page.goBack();
  await expect(page.getByRole('button', {name: 'Feld & Sons'})).toBeVisible();
});

test('shows a new logo on all pages of the organisation', async ({page, service}) => {
  await openSignIn(page);
  await signIn(page, 'installer@vantrelo.test');
  await openMine(page);
  await page.getByRole('button', {name: 'Feld Solar'}).click();
  await expect(page.getByText('Germany')).toBeVisible();
  // The new logo also has to appear if the organisation cannot be reloaded.
  service.controls.force({path: '/user-s/acc/org', status: 500});
  await choosePicture(page, 'logo');
  // The upload continues after the picture has been chosen, so the record is read repeatedly until
  // it contains the new address.
  await expect.poll(() => getOrganisation(service).logo).toContain('/uploads/');
  await expect(button(page, 'logo').locator('img')).toHaveAttribute('src', getOrganisation(service).logo);
  await page.goBack();
  await expect(page.getByRole('button', {name: 'Feld Solar'}).locator('img')).toHaveAttribute(
    'src',
    getOrganisation(service).logo,
  );
});
