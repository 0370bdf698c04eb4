/*
 * Checks how a search result is turned into a list row: which of the two warning fields an account
 * type gets, and what remains of a record without a station.
 */
import {AccountType} from '@/foundation/enums/accountType';
import {initialPlantParameters} from '@/store/records/plantListDefaults';
import {plantListRowOf} from './plantListRow';

const createRow = (station: object, accountType: object = AccountType.BUSINESS_MEMBER) =>
  plantListRowOf({station} as never, accountType, initialPlantParameters());

test('the plant list shows `businessWarningStatus` to organisation accounts and `consumerWarningStatus` to personal accounts', () => {
  const station = {businessWarningStatus: 'ALERTING', consumerWarningStatus: 'NORMAL'};
  expect(createRow(station).warningStatus).toBe('ALERTING');
  expect(createRow(station, AccountType.PERSONAL_USER).warningStatus).toBe('NORMAL');
});

test('creates a list row from an invalid plant record', () => {
  // `station` and `following` are missing and `tags` is not an array, so each fallback is used.
  // The expected keys also fix the order of the columns.
  const row = plantListRowOf({tags: 'none' as never}, AccountType.PERSONAL_USER, initialPlantParameters());
  expect(row).toMatchObject({tags: [], following: false});
  expect(row.plantParamList.map(({key}) => key)).toEqual(['generation_value', 'generation_power']);
});
