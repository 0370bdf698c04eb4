/*
 * Runs the permission checks on small hand-made lists, without a store. Two tables go through
 * `checkIsHasPermission4BOrC`, one as a member of an organisation and one as a personal account,
 * because the account type decides whether the role is looked at. Two further tests cover checks
 * on several codes at once and on data scopes. The lists and relations at the top are shared by
 * the tests, so changing one affects many rows.
 */
import {ControlCode, DataResourceType, DataScopeType, PermissionType} from '@/foundation/enums';
import {AccountType} from '@/foundation/enums/accountType';
import {
  checkIsHasInnerAllPermission4B,
  checkIsHasInnerOnePermission4B,
  checkIsHasPermission4BOrC,
  checkObjectDataScope,
} from './permissions';

/**
 * These take the place of a permission code and are decided before any list is searched.
 */
const {NONE, FORBID, OUT_FORBID} = ControlCode;
const {GLOBAL_PLANT_EDIT, GLOBAL_PLANT_SET, OWN_PLANT_EDIT, USER_PLANT_EDIT} = PermissionType;

/** `isOn` is 0 for a permission that is not granted, 1 for a part of it, and 2 for all of it. */
const grants = (...entries: [code: string, isOn: number][]) => entries.map(([code, isOn]) => ({code, isOn}));
const editor = grants([GLOBAL_PLANT_EDIT, 2]);
/**
 * Has no `id`, so `checkObjectIsFromOuter` returns false and the plant counts as the account's
 * own.
 */
const own = {};
/**
 * Any truthy `id` marks another owner, whereas 0 would count as own. A `sourceEntityType` of 1
 * leaves the outer code as it is.
 */
const fromOrganisation = {id: 7, sourceEntityType: 1};
/**
 * For a member, type 2 exchanges `OWN_PLANT_EDIT` for `USER_PLANT_EDIT` before the outer list is
 * searched.
 */
const fromUser = {id: 7, sourceEntityType: 2};

// The columns after the title are the code and list of the role, the code and list of the plant,
// the relation and the result. Where a plant of a user comes with only `OWN_PLANT_EDIT` at 1, the
// check looks for `USER_PLANT_EDIT`, finds no entry, gets `NaN` from `Number(undefined)` and
// refuses.
test.each([
  ['a feature that requires no permission is allowed', NONE, [], NONE, [], own, true],
  ['nothing is allowed until the role is loaded', GLOBAL_PLANT_EDIT, [], NONE, [], own, false],
  [
    'a feature is allowed even if the role grants its permission only in part',
    GLOBAL_PLANT_EDIT,
    grants([GLOBAL_PLANT_EDIT, 1]),
    NONE,
    [],
    own,
    true,
  ],
  [
    'a feature is forbidden if the first of two entries in the role does not grant its permission',
    GLOBAL_PLANT_EDIT,
    grants([GLOBAL_PLANT_EDIT, 0], [GLOBAL_PLANT_EDIT, 2]),
    NONE,
    [],
    own,
    false,
  ],
  [
    'a feature that is forbidden only to personal accounts is allowed',
    GLOBAL_PLANT_EDIT,
    editor,
    FORBID,
    [],
    fromUser,
    true,
  ],
  [
    'editing an own plant requires only the permission in the role',
    GLOBAL_PLANT_EDIT,
    editor,
    OWN_PLANT_EDIT,
    grants([OWN_PLANT_EDIT, 0]),
    own,
    true,
  ],
  [
    'editing a plant of another organisation is forbidden if that organisation does not grant it',
    GLOBAL_PLANT_EDIT,
    editor,
    OWN_PLANT_EDIT,
    grants([OWN_PLANT_EDIT, 0]),
    fromOrganisation,
    false,
  ],
  [
    'editing a plant of another organisation is allowed if that organisation grants it',
    GLOBAL_PLANT_EDIT,
    editor,
    OWN_PLANT_EDIT,
    grants([OWN_PLANT_EDIT, 2]),
    fromOrganisation,
    true,
  ],
  [
    'editing a plant of a user is allowed if the permission for plants of users is granted',
    GLOBAL_PLANT_EDIT,
    editor,
    OWN_PLANT_EDIT,
    grants([USER_PLANT_EDIT, 1]),
    fromUser,
    true,
  ],
  [
    'editing a plant of a user is forbidden if only the permission for plants of organisations is granted',
    GLOBAL_PLANT_EDIT,
    editor,
    OWN_PLANT_EDIT,
    grants([OWN_PLANT_EDIT, 1]),
    fromUser,
    false,
  ],
  [
    'editing a plant of another organisation also requires the permission in the role',
    GLOBAL_PLANT_EDIT,
    [],
    OWN_PLANT_EDIT,
    grants([OWN_PLANT_EDIT, 2]),
    fromOrganisation,
    false,
  ],
  [
    'a feature that is limited to own plants is forbidden for plants of others',
    GLOBAL_PLANT_EDIT,
    editor,
    OUT_FORBID,
    [],
    fromOrganisation,
    false,
  ],
] as const)(
  'checks what a member of an organisation may do: %s',
  (_, innerCode, innerList, outerCode, outerList, object, isAllowed) => {
    const {BUSINESS_MEMBER} = AccountType;
    expect(
      checkIsHasPermission4BOrC(BUSINESS_MEMBER, innerCode, innerList, outerCode, outerList, object),
    ).toBe(isAllowed);
  },
);

// `FORBID` refuses even an own plant because it is tested before ownership, `OUT_FORBID` only
// after it. The outer code is not exchanged for personal accounts, so `USER_PLANT_EDIT` at 2 does
// not help.
test.each([
  ['a feature that requires no permission is allowed', NONE, [], fromOrganisation, true],
  ['a feature that is forbidden to personal accounts is not allowed', FORBID, [], own, false],
  ['editing an own plant requires no permission', OWN_PLANT_EDIT, grants([OWN_PLANT_EDIT, 0]), own, true],
  [
    'editing a plant of others is allowed if the permission list of the plant is empty',
    OWN_PLANT_EDIT,
    [],
    fromOrganisation,
    true,
  ],
  [
    'editing a plant of others is forbidden if the permission list of the plant does not grant it',
    OWN_PLANT_EDIT,
    grants([OWN_PLANT_EDIT, 0]),
    fromOrganisation,
    false,
  ],
  [
    'editing a plant of another user requires `OWN_PLANT_EDIT`, not `USER_PLANT_EDIT`',
    OWN_PLANT_EDIT,
    grants([USER_PLANT_EDIT, 2]),
    fromUser,
    false,
  ],
  [
    'a feature that is limited to own plants is forbidden for plants of others',
    OUT_FORBID,
    [],
    fromUser,
    false,
  ],
  ['a feature that is limited to own plants is allowed for an own plant', OUT_FORBID, [], own, true],
] as const)('checks what a personal account may do: %s', (_, outerCode, outerList, object, isAllowed) => {
  // Without a type, as before a user signs in, the result is the same.
  for (const accountType of [AccountType.PERSONAL_USER, {}, undefined]) {
    // The inner code comes with an empty list, which would refuse a member. Rows that expect true
    // thus also show that the role is not consulted.
    expect(checkIsHasPermission4BOrC(accountType, GLOBAL_PLANT_EDIT, [], outerCode, outerList, object)).toBe(
      isAllowed,
    );
  }
});

test('a role with one of two permissions passes the check for any of them, but not the one for all of them', () => {
  const both = [GLOBAL_PLANT_EDIT, GLOBAL_PLANT_SET];
  expect(checkIsHasInnerAllPermission4B(both, editor)).toBe(false);
  expect(checkIsHasInnerOnePermission4B(both, editor)).toBe(true);
  // `every` is true for an empty array, so the length is checked first: a list without codes gives
  // false.
  expect(checkIsHasInnerAllPermission4B([], editor)).toBe(false);
});

test('the data scope "all" does not match the scope "myself"', () => {
  const list = [{resourceType: DataResourceType.PLANT, scope: DataScopeType.ALL}];
  expect(checkObjectDataScope(list, DataResourceType.PLANT, DataScopeType.ALL)).toBe(true);
  expect(checkObjectDataScope(list, DataResourceType.PLANT, DataScopeType.MYSELF)).toBe(false);
  // The list has no entry for `ANALYSIS`, so its scope falls back to `NONE`. That equals the
  // expected scope, yet the result is false, because an expected `NONE` never matches.
  expect(checkObjectDataScope(list, DataResourceType.ANALYSIS, DataScopeType.NONE)).toBe(false);
});
