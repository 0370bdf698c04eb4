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

const grants = (...entries: [code: string, isOn: number][]) => entries.map(([code, isOn]) => ({code, isOn}));
const editor = grants([GLOBAL_PLANT_EDIT, 2]);
const own = {};
const fromOrganisation = {id: 7, sourceEntityType: 1};
const fromUser = {id: 7, sourceEntityType: 2};

describe('a member of an organisation', () => {
  test.each([
    ['needs no right where none is asked for', NONE, [], NONE, [], own, true],
    ['may do nothing before the role is loaded', GLOBAL_PLANT_EDIT, [], NONE, [], own, false],
    [
      'may do what the role grants in part',
      GLOBAL_PLANT_EDIT,
      grants([GLOBAL_PLANT_EDIT, 1]),
      NONE,
      [],
      own,
      true,
    ],
    [
      'is judged by the first of two entries',
      GLOBAL_PLANT_EDIT,
      grants([GLOBAL_PLANT_EDIT, 0], [GLOBAL_PLANT_EDIT, 2]),
      NONE,
      [],
      own,
      false,
    ],
    [
      'is not stopped by what personal accounts may never do',
      GLOBAL_PLANT_EDIT,
      editor,
      FORBID,
      [],
      fromUser,
      true,
    ],
    [
      'needs no grant on an own plant',
      GLOBAL_PLANT_EDIT,
      editor,
      OWN_PLANT_EDIT,
      grants([OWN_PLANT_EDIT, 0]),
      own,
      true,
    ],
    [
      'needs the grant of the other organisation',
      GLOBAL_PLANT_EDIT,
      editor,
      OWN_PLANT_EDIT,
      grants([OWN_PLANT_EDIT, 0]),
      fromOrganisation,
      false,
    ],
    [
      'has the grant of the other organisation',
      GLOBAL_PLANT_EDIT,
      editor,
      OWN_PLANT_EDIT,
      grants([OWN_PLANT_EDIT, 2]),
      fromOrganisation,
      true,
    ],
    [
      'has the grant of a user, under its own code',
      GLOBAL_PLANT_EDIT,
      editor,
      OWN_PLANT_EDIT,
      grants([USER_PLANT_EDIT, 1]),
      fromUser,
      true,
    ],
    [
      'has no use for the grant of an organisation on the plant of a user',
      GLOBAL_PLANT_EDIT,
      editor,
      OWN_PLANT_EDIT,
      grants([OWN_PLANT_EDIT, 1]),
      fromUser,
      false,
    ],
    [
      'still needs the right in the role',
      GLOBAL_PLANT_EDIT,
      [],
      OWN_PLANT_EDIT,
      grants([OWN_PLANT_EDIT, 2]),
      fromOrganisation,
      false,
    ],
    [
      'may not do to outside plants what is for own ones',
      GLOBAL_PLANT_EDIT,
      editor,
      OUT_FORBID,
      [],
      fromOrganisation,
      false,
    ],
  ] as const)('%s', (_, innerCode, innerList, outerCode, outerList, object, verdict) => {
    const {BUSINESS_MEMBER} = AccountType;
    expect(
      checkIsHasPermission4BOrC(BUSINESS_MEMBER, innerCode, innerList, outerCode, outerList, object),
    ).toBe(verdict);
  });
});

describe('a personal account', () => {
  test.each([
    ['may do what needs no right', NONE, [], fromOrganisation, true],
    ['may not do what is forbidden', FORBID, [], own, false],
    ['may do everything with an own plant', OWN_PLANT_EDIT, grants([OWN_PLANT_EDIT, 0]), own, true],
    ['is not limited by a relation without a list', OWN_PLANT_EDIT, [], fromOrganisation, true],
    [
      'is limited by a relation with one',
      OWN_PLANT_EDIT,
      grants([OWN_PLANT_EDIT, 0]),
      fromOrganisation,
      false,
    ],
    [
      'needs the code itself, also from a user',
      OWN_PLANT_EDIT,
      grants([USER_PLANT_EDIT, 2]),
      fromUser,
      false,
    ],
    ['may not do to outside plants what is for own ones', OUT_FORBID, [], fromUser, false],
    ['may do it to own ones', OUT_FORBID, [], own, true],
  ] as const)('%s', (_, outerCode, outerList, object, verdict) => {
    // Before a sign-in there is no type, which counts the same.
    for (const accountType of [AccountType.PERSONAL_USER, {}, undefined]) {
      expect(
        checkIsHasPermission4BOrC(accountType, GLOBAL_PLANT_EDIT, [], outerCode, outerList, object),
      ).toBe(verdict);
    }
  });
});

test('several rights at once', () => {
  const both = [GLOBAL_PLANT_EDIT, GLOBAL_PLANT_SET];
  expect(checkIsHasInnerAllPermission4B(both, editor)).toBe(false);
  expect(checkIsHasInnerOnePermission4B(both, editor)).toBe(true);
  expect(checkIsHasInnerAllPermission4B([], editor)).toBe(false);
});

test('a wider data scope does not stand in for a narrower one', () => {
  const list = [{resourceType: DataResourceType.PLANT, scope: DataScopeType.ALL}];
  expect(checkObjectDataScope(list, DataResourceType.PLANT, DataScopeType.ALL)).toBe(true);
  expect(checkObjectDataScope(list, DataResourceType.PLANT, DataScopeType.MYSELF)).toBe(false);
  expect(checkObjectDataScope(list, DataResourceType.ANALYSIS, DataScopeType.NONE)).toBe(false);
});
