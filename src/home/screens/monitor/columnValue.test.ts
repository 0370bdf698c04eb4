/*
 * Runs sample plants through the conversion with the initial columns and looks up one column by
 * its key. It covers the time zone of the creation date and the difference between zero and a
 * missing percentage.
 */
import {initialPlantParameters} from '@/store/records/plantListDefaults';
import {plantValuesOf} from './columnValue';

/**
 * In seconds: 22:13 UTC on 14 November 2023, which is already 15 November at UTC+8.
 */
const created = 1_700_000_000;

test.each([
  ['in the zone of the plant', {createdDate: created, regionTimezone: 'PRC'}, '23/11/15'],
  [
    'in universal time where nobody knows the zone',
    {createdDate: created, regionTimezone: 'Moon'},
    '23/11/14',
  ],
  ['not at all without a date', {createdDate: 0, regionTimezone: 'PRC'}, null],
])('the date of creation stands %s', (_, plant, expected) => {
  const values = plantValuesOf({id: 1, following: false, ...plant} as never, initialPlantParameters());
  expect(values.find(({key}) => key === 'created_date')?.value.getValue()).toBe(expected);
});

// A numeric 0 is a real value and is shown, whereas an empty string and null count as missing.
test.each([
  ['0.8125', '81.25%'],
  [0, '0.00%'],
  ['', null],
  [null, null],
])('a power normalisation of %p is %p', (generationCapacity, expected) => {
  const values = plantValuesOf(
    {id: 1, following: false, generationCapacity} as never,
    initialPlantParameters(),
  );
  expect(values.find(({key}) => key === 'generation_capacity')?.value.toString()).toBe(expected);
});
