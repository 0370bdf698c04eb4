import {ControlCode, DataResourceType, DataScopeType, PermissionType} from '@/foundation/enums';
import {AccountType} from '@/foundation/enums/accountType';
import {
  checkIsHasInnerAllPermission4B,
  checkIsHasInnerOnePermission4B,
  checkIsHasPermission4BOrC,
  checkObjectDataScope,
} from './permissions';

const {NONE, FORBID, OUT_FORBID} = ControlCode;
const {GLOBAL_PLANT_EDIT, GLOBAL_PLANT_SET, OWN_PLANT_EDIT, USER_PLANT_EDIT} = PermissionType;

/** `isOn` is 0 for a permission that is not granted, 1 for a part of it, and 2 for all of it. */
const grants = (...entries: [code: string, isOn: number][]) => entries.map(([code, isOn]) => ({code, isOn}));
const editor = grants([GLOBAL_PLANT_EDIT, 2]);
const own = {};
const fromOrganisation = {id: 7, sourceEntityType: 1};
const fromUser = {id: 7, sourceEntityType: 2};

describe('a member of an organisation', () => {
  test.each([
    ['may do what requires no permission', NONE, [], NONE, [], own, true],
    ['may do nothing until the role is loaded', GLOBAL_PLANT_EDIT, [], NONE, [], own, false],
    [
      'may do what the role grants only in part',
      GLOBAL_PLANT_EDIT,
      grants([GLOBAL_PLANT_EDIT, 1]),
      NONE,
      [],
      own,
      true,
    ],
    [
      'may not do what the first of two entries with the same code forbids',
      GLOBAL_PLANT_EDIT,
      grants([GLOBAL_PLANT_EDIT, 0], [GLOBAL_PLANT_EDIT, 2]),
      NONE,
      [],
      own,
      false,
    ],
    [
      'may do what is forbidden only to personal accounts',
      GLOBAL_PLANT_EDIT,
      editor,
      FORBID,
      [],
      fromUser,
      true,
    ],
    [
      'needs only the permission in the role for an own plant',
      GLOBAL_PLANT_EDIT,
      editor,
      OWN_PLANT_EDIT,
      grants([OWN_PLANT_EDIT, 0]),
      own,
      true,
    ],
    [
      'may not edit a plant of another organisation that does not grant this',
      GLOBAL_PLANT_EDIT,
      editor,
      OWN_PLANT_EDIT,
      grants([OWN_PLANT_EDIT, 0]),
      fromOrganisation,
      false,
    ],
    [
      'may edit a plant of another organisation that grants this',
      GLOBAL_PLANT_EDIT,
      editor,
      OWN_PLANT_EDIT,
      grants([OWN_PLANT_EDIT, 2]),
      fromOrganisation,
      true,
    ],
    [
      'may edit a plant of a user who grants this by the code for users',
      GLOBAL_PLANT_EDIT,
      editor,
      OWN_PLANT_EDIT,
      grants([USER_PLANT_EDIT, 1]),
      fromUser,
      true,
    ],
    [
      'may not edit a plant of a user if only the code for organisations is granted',
      GLOBAL_PLANT_EDIT,
      editor,
      OWN_PLANT_EDIT,
      grants([OWN_PLANT_EDIT, 1]),
      fromUser,
      false,
    ],
    [
      'may not edit a plant of another organisation without the permission in the role',
      GLOBAL_PLANT_EDIT,
      [],
      OWN_PLANT_EDIT,
      grants([OWN_PLANT_EDIT, 2]),
      fromOrganisation,
      false,
    ],
    [
      'may not do with plants of others what is allowed only for own plants',
      GLOBAL_PLANT_EDIT,
      editor,
      OUT_FORBID,
      [],
      fromOrganisation,
      false,
    ],
  ] as const)('%s', (_, innerCode, innerList, outerCode, outerList, object, isAllowed) => {
    const {BUSINESS_MEMBER} = AccountType;
    expect(
      checkIsHasPermission4BOrC(BUSINESS_MEMBER, innerCode, innerList, outerCode, outerList, object),
    ).toBe(isAllowed);
  });
});

describe('a personal account', () => {
  test.each([
    ['may do what requires no permission', NONE, [], fromOrganisation, true],
    ['may not do what is forbidden to personal accounts', FORBID, [], own, false],
    ['may edit an own plant without a permission', OWN_PLANT_EDIT, grants([OWN_PLANT_EDIT, 0]), own, true],
    [
      'may edit a plant of others if its permission list is empty',
      OWN_PLANT_EDIT,
      [],
      fromOrganisation,
      true,
    ],
    [
      'may not edit a plant of others if its permission list forbids this',
      OWN_PLANT_EDIT,
      grants([OWN_PLANT_EDIT, 0]),
      fromOrganisation,
      false,
    ],
    [
      'may not edit a plant of a user if only the code for users is granted',
      OWN_PLANT_EDIT,
      grants([USER_PLANT_EDIT, 2]),
      fromUser,
      false,
    ],
    ['may not do with plants of others what is allowed only for own plants', OUT_FORBID, [], fromUser, false],
    ['may do with own plants what is not allowed for plants of others', OUT_FORBID, [], own, true],
  ] as const)('%s', (_, outerCode, outerList, object, isAllowed) => {
    // Without a type, as before a user signs in, the result is the same.
    for (const accountType of [AccountType.PERSONAL_USER, {}, undefined]) {
      expect(
        checkIsHasPermission4BOrC(accountType, GLOBAL_PLANT_EDIT, [], outerCode, outerList, object),
      ).toBe(isAllowed);
    }
  });
});

test('a role with one of two permissions passes the check for any of them, but not the check for all of them', () => {
  const both = [GLOBAL_PLANT_EDIT, GLOBAL_PLANT_SET];
  expect(checkIsHasInnerAllPermission4B(both, editor)).toBe(false);
  expect(checkIsHasInnerOnePermission4B(both, editor)).toBe(true);
  expect(checkIsHasInnerAllPermission4B([], editor)).toBe(false);
});

test('the data scope "all" does not match the scope "myself"', () => {
  const list = [{resourceType: DataResourceType.PLANT, scope: DataScopeType.ALL}];
  expect(checkObjectDataScope(list, DataResourceType.PLANT, DataScopeType.ALL)).toBe(true);
  expect(checkObjectDataScope(list, DataResourceType.PLANT, DataScopeType.MYSELF)).toBe(false);
  expect(checkObjectDataScope(list, DataResourceType.ANALYSIS, DataScopeType.NONE)).toBe(false);
});
