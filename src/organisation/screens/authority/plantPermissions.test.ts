/*
 * Checks how many permissions are listed for each of two account types, and which of them are
 * granted for a plant with the given relation. The counts follow from the lists: 9 shared
 * permissions plus 3 for members make 12, and 9 plus 1 make 10.
 */
import {AccountType} from '@/foundation/enums/accountType';
import {i18nt} from '@/foundation/i18n/i18n';
import {getPlantPermissionChecks} from './plantPermissions';

const may = (...codes: string[]) => codes.map(code => ({code, isOn: 2}));

test.each([
  [
    'a member of an organisation',
    AccountType.BUSINESS_MEMBER,
    may('A/B/A3', 'A/B/A5', 'A/B/A7', 'A/B/A14'),
    {id: 7, sourceEntityType: 1},
    12,
    ['Edit power plant', 'Authorize power plant to internal members'],
  ],
  [
    'a personal account',
    AccountType.PERSONAL_USER,
    [],
    {id: 7, sourceEntityType: 2},
    10,
    ['Edit power plant'],
  ],
])('lists the permissions of %s for the plant of another owner', (_, type, role, relation, all, had) => {
  const permissions = getPlantPermissionChecks(type);
  expect(permissions).toHaveLength(all);
  expect(
    permissions
      .filter(({isGranted}) => isGranted(type, role, may('OP/A1'), relation))
      .map(({title}) => i18nt(title)),
  ).toEqual(had);
});
