import {AccountType} from '@/foundation/enums/accountType';
import {initialPlantParameters} from '@/store/plantListDefaults';
import {plantListRowOf} from './plantListRow';

const rowOf = (station: object, accountType: object = AccountType.BUSINESS_MEMBER) =>
  plantListRowOf({station} as never, accountType, initialPlantParameters());

const updated = {lastUpdateTime: 1_700_000_000, createdDate: 1_700_000_000};

test.each([
  [
    'in the zone of the plant',
    {...updated, regionTimezone: 'PRC'},
    '2023/11/15 06:13:20 UTC+08:00',
    '23/11/15',
  ],
  [
    'in universal time where nobody knows the zone',
    {...updated, regionTimezone: 'Moon'},
    '2023/11/14 22:13:20 UTC+00:00',
    '23/11/14',
  ],
  ['not at all without a time', {lastUpdateTime: 0, regionTimezone: 'PRC'}, '--', '--'],
])('dates stand %s', (_, station, lastUpdateTime, createdDate) => {
  expect(rowOf(station)).toMatchObject({lastUpdateTime, createdDate});
});

test('members and owners hear of different alerts', () => {
  const station = {businessWarningStatus: 'ALERTING', consumerWarningStatus: 'NORMAL'};
  expect(rowOf(station).warningStatus).toBe('ALERTING');
  expect(rowOf(station, AccountType.PERSONAL_USER).warningStatus).toBe('NORMAL');
});

test('a broken record still makes a row', () => {
  const row = plantListRowOf({tags: 'none' as never}, AccountType.PERSONAL_USER, initialPlantParameters());
  expect(row).toMatchObject({tags: [], following: false, lastUpdateTime: '--'});
  expect(row.plantParamList.map(({key}) => key)).toEqual(['generation_value', 'generation_power']);
});
