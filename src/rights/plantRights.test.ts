import {AccountType} from '@/foundation/enums/accountType';
import * as checks from './plantRights';

const {BUSINESS_MEMBER: member, PERSONAL_USER: user} = AccountType;
const may = (...codes: string[]) => codes.map(code => ({code, isOn: 2}));
const mayNot = (code: string) => [{code, isOn: 0}];
const fromBusiness = {id: 1, sourceEntityType: 1};
const fromUser = {id: 2, sourceEntityType: 2};

const byName: Record<string, (...args: any[]) => boolean> = checks;
type Case = [situation: string, check: keyof typeof checks, args: unknown[], expected: boolean];

test.each<Case>([
  ['a member without the right in the role', 'checkPlantIsCanEdit', [member, [], may('OP/A1')], false],
  ['a member on a plant of the own organisation', 'checkPlantIsCanEdit', [member, may('A/B/A3')], true],
  [
    'a member on a plant from a user who grants it',
    'checkPlantIsCanEdit',
    [member, may('A/B/A3'), may('UP/A1'), fromUser],
    true,
  ],
  [
    'a member on a plant from a business that grants something else',
    'checkPlantIsCanEdit',
    [member, may('A/B/A3'), may('UP/A1'), fromBusiness],
    false,
  ],
  ['a user on an own plant', 'checkPlantIsCanEdit', [user, [], mayNot('OP/A1'), {}], true],
  ['a user on a plant from others', 'checkPlantIsCanEdit', [user, [], mayNot('OP/A1'), fromUser], false],
  ['a user who adds members', 'checkPlantIsCanAddAuthMember', [user, may('A/B/A14')], false],
  ['a user who adds businesses to an own plant', 'checkPlantIsCanAddAuthBusiness', [user], true],
  [
    'a user who adds businesses to a foreign plant',
    'checkPlantIsCanAddAuthBusiness',
    [user, [], [], fromUser],
    false,
  ],
  [
    'a member who deletes a foreign plant',
    'checkPlantIsCanDelete',
    [member, may('A/B/A5'), fromBusiness],
    false,
  ],
  [
    'a member who may not delete, on an own plant',
    'checkPlantIsCanDeleteAndRelease',
    [member, [], {}],
    false,
  ],
  ['the same on a foreign plant', 'checkPlantIsCanDeleteAndRelease', [member, [], fromBusiness], true],
  ['a user on any plant', 'checkPlantIsCanDeleteAndRelease', [user, [], fromUser], true],
])('%s: %s', (_, check, args, expected) => {
  expect(byName[check]!(...args)).toBe(expected);
});
