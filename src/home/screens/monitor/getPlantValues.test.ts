/*
 * Covers the two conversions that need more than a plain lookup: the creation date, which depends
 * on the plant's time zone, and the percentage, which arrives as a fraction. The plants hold only
 * the fields needed, hence the casts.
 */
import {createInitialPlantColumns} from '@/store/records/plantListDefaults';
import {getPlantValues} from './getPlantValues';

/**
 * Chosen close to midnight, at 22:13 UTC, so that UTC and UTC+8 give different days.
 */
const createdDate = 1_700_000_000;

test.each([
  ['in the time zone of the plant', {createdDate, regionTimezone: 'PRC'}, '23/11/15'],
  ['in UTC if the time zone is unknown', {createdDate, regionTimezone: 'Moon'}, '23/11/14'],
  ['as missing if the service sends 0', {createdDate: 0, regionTimezone: 'PRC'}, null],
])('shows the creation date %s', (_, plant, expected) => {
  const values = getPlantValues({id: 1, following: false, ...plant} as never, createInitialPlantColumns());
  expect(values.find(({key}) => key === 'created_date')?.value.getValue()).toBe(expected);
});

// Takes the fraction as text or number: 0.8125 times 100 is 81.25.
test.each([
  ['0.8125', '81.25%'],
  [0, '0.00%'],
  ['', null],
  [null, null],
])('formats the power normalisation %p as %p', (generationCapacity, expected) => {
  const values = getPlantValues(
    {id: 1, following: false, generationCapacity} as never,
    createInitialPlantColumns(),
  );
  expect(values.find(({key}) => key === 'generation_capacity')?.value.toString()).toBe(expected);
});
