import {AccountType} from '@/foundation/enums/accountType';
import {initialPlantParameters} from '@/store/records/plantListDefaults';
import {plantListRowOf} from './plantListRow';

const rowOf = (station: object, accountType: object = AccountType.BUSINESS_MEMBER) =>
  plantListRowOf({station} as never, accountType, initialPlantParameters());

test('members and owners hear of different alerts', () => {
  const station = {businessWarningStatus: 'ALERTING', consumerWarningStatus: 'NORMAL'};
  expect(rowOf(station).warningStatus).toBe('ALERTING');
  expect(rowOf(station, AccountType.PERSONAL_USER).warningStatus).toBe('NORMAL');
});

test('a broken record still makes a row', () => {
  const row = plantListRowOf({tags: 'none' as never}, AccountType.PERSONAL_USER, initialPlantParameters());
  expect(row).toMatchObject({tags: [], following: false});
  expect(row.plantParamList.map(({key}) => key)).toEqual(['generation_value', 'generation_power']);
});
