/*
 * Checks how a plant from a search becomes a list row: which of its two warning fields the account
 * type selects, and what the row contains if the plant has no usable data.
 */
import {AccountType} from '@/foundation/enums/accountType';
import {createInitialPlantColumns} from '@/store/records/plantListDefaults';
import {createPlantListRow} from './createPlantListRow';

const createRow = (station: object, accountType: object = AccountType.BUSINESS_MEMBER) =>
  createPlantListRow({station} as never, accountType, createInitialPlantColumns());

test('the plant list shows `businessWarningStatus` to organisation accounts and `consumerWarningStatus` to personal accounts', () => {
  const station = {businessWarningStatus: 'ALERTING', consumerWarningStatus: 'NORMAL'};
  expect(createRow(station).warningStatus).toBe('ALERTING');
  expect(createRow(station, AccountType.PERSONAL_USER).warningStatus).toBe('NORMAL');
});

test('a plant record without valid data becomes a list row without tags', () => {
  const row = createPlantListRow(
    {tags: 'none' as never},
    AccountType.PERSONAL_USER,
    createInitialPlantColumns(),
  );
  // The missing `following` becomes the text 'undefined', which differs from 'true'. The text in
  // `tags` is not a list, so it counts as no tags.
  expect(row).toMatchObject({tags: [], following: false});
  expect(row.plantParamList.map(({key}) => key)).toEqual(['generation_value', 'generation_power']);
});
