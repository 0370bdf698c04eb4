/*
 * Runs a selection of the plant checks as a member of an organisation and as a personal account.
 * Each row names a check and lists its arguments; the single test body looks the check up by that
 * name and calls it. The permission codes are written out as strings, so a changed value in
 * `PermissionType` can make rows fail.
 */
import {AccountType} from '@/foundation/enums/accountType';
import * as checks from './plantRights';

const {BUSINESS_MEMBER: member, PERSONAL_USER: user} = AccountType;
const may = (...codes: string[]) => codes.map(code => ({code, isOn: 2}));
/**
 * An entry with 0 is needed for a refusal, because an empty outer list grants everything.
 */
const mayNot = (code: string) => [{code, isOn: 0}];
const fromBusiness = {id: 1, sourceEntityType: 1};
const fromUser = {id: 2, sourceEntityType: 2};

/**
 * The checks differ in their parameters, so they are widened to one type that a single call can
 * use. The compiler then no longer checks `args`.
 */
const byName: Record<string, (...args: any[]) => boolean> = checks;
/**
 * `args` are positional: the relation comes third for the two deletion checks, but fourth, after
 * the list of the plant, for a `PermissionCheck`.
 */
type Case = [title: string, check: keyof typeof checks, args: unknown[], expected: boolean];

// For a member, a plant list with only `UP/A1` passes with `fromUser` and fails with
// `fromBusiness`, since only the former has the outer code exchanged.
test.each<Case>([
  [
    'a member may not edit a plant without the permission in the role',
    'checkPlantIsCanEdit',
    [member, [], may('OP/A1')],
    false,
  ],
  ['a member may edit a plant of the own organisation', 'checkPlantIsCanEdit', [member, may('A/B/A3')], true],
  [
    'a member may edit a plant of a user who grants this',
    'checkPlantIsCanEdit',
    [member, may('A/B/A3'), may('UP/A1'), fromUser],
    true,
  ],
  [
    'a member may not edit a plant of another organisation that does not grant this',
    'checkPlantIsCanEdit',
    [member, may('A/B/A3'), may('UP/A1'), fromBusiness],
    false,
  ],
  ['a personal account may edit its own plant', 'checkPlantIsCanEdit', [user, [], mayNot('OP/A1'), {}], true],
  [
    'a personal account may not edit a plant of a user who does not grant this',
    'checkPlantIsCanEdit',
    [user, [], mayNot('OP/A1'), fromUser],
    false,
  ],
  [
    'a personal account may not give members access to a plant',
    'checkPlantIsCanAddAuthMember',
    [user, may('A/B/A14')],
    false,
  ],
  [
    'a personal account may give organisations access to its own plant',
    'checkPlantIsCanAddAuthBusiness',
    [user],
    true,
  ],
  [
    'a personal account may not give organisations access to a plant of others',
    'checkPlantIsCanAddAuthBusiness',
    [user, [], [], fromUser],
    false,
  ],
  [
    'a member may not delete a plant of another organisation',
    'checkPlantIsCanDelete',
    [member, may('A/B/A5'), fromBusiness],
    false,
  ],
  [
    'a member without the permission may not remove a plant of the own organisation',
    'checkPlantIsCanDeleteAndRelease',
    [member, [], {}],
    false,
  ],
  [
    'a member without the permission may give up the access to a plant of another organisation',
    'checkPlantIsCanDeleteAndRelease',
    [member, [], fromBusiness],
    true,
  ],
  [
    'a personal account may give up the access to a plant of another user',
    'checkPlantIsCanDeleteAndRelease',
    [user, [], fromUser],
    true,
  ],
])('checks what an account may do with a plant: %s (%s)', (_, check, args, expected) => {
  expect(byName[check]!(...args)).toBe(expected);
});
