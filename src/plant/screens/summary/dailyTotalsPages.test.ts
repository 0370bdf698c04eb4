/*
 * Checks the pages of a day through `createDailyTotalsPages` alone: the rounding of the
 * percentages, the choice between analysed and measured totals, and the number of pages per grid
 * type. Each case starts from one complete plant and overrides only the fields that matter to it.
 */
import {createInitialPlantDetail, type PlantDetailState} from '@/store/records/plantDetailRecord';
import {createDailyTotalsPages} from './dailyTotalsPages';

/**
 * 20:00 UTC on 1 May is 05:00 on 2 May in Tokyo, so the analysis key matches only if the day is
 * taken in the time zone of the plant. Some numbers are text on purpose, since both forms have to
 * work.
 */
const plant = (values: Partial<PlantDetailState>): PlantDetailState => ({
  ...createInitialPlantDetail(),
  powerSystemType: 'BATTERY_BACKUP',
  timezone: 'Asia/Tokyo',
  // 2 May in Tokyo.
  maxDate: new Date(Date.UTC(2024, 4, 1, 20)),
  analysisOf: '0 2024-5-2',
  analysisResult: 1,
  generationValueDay: 7,
  analysisGenValue: '1250',
  analysisGenForGridRatio: 33.4,
  analysisGenForUseRatio: '20.9',
  analysisGenForChargeRatio: 45.7,
  ...values,
});

const getPercentages = (values: Partial<PlantDetailState>, page: number) =>
  createDailyTotalsPages(plant(values))[page]?.shares?.map(({percent}) => percent);

// The parts are first cut to 33, 20 and 45, and the last one becomes 100 - 33 - 20 = 47. Without a
// battery the third part is dropped, so 66 becomes 67. A last part of 0 stays 0.
test('the percentages of the energy analysis are rounded to a sum of 100, unless the last one is 0', () => {
  expect(getPercentages({}, 1)).toEqual([33, 20, 47]);
  expect(getPercentages({powerSystemType: 'EXCESS', analysisGenForUseRatio: 66.6}, 1)).toEqual([33, 67]);
  expect(getPercentages({analysisGenForChargeRatio: 0}, 1)).toEqual([33, 20, 0]);
});

test.each<[string, Partial<PlantDetailState>, (string | undefined)[]]>([
  ['the production of the energy analysis replaces the measured one', {}, [undefined, '1.25', undefined]],
  [
    'the measured totals are shown if there is no energy analysis',
    {analysisResult: 0, useValueDay: 3},
    [undefined, '7', '3'],
  ],
  [
    'an energy analysis of the previous day is ignored',
    {analysisOf: '0 2024-5-1'},
    [undefined, '7', undefined],
  ],
  [
    'a plant that measures only its production has no page for consumption',
    {powerSystemType: 'DISTRIBUTED_FULLY', analysisResult: 0},
    [undefined, '7'],
  ],
  [
    'an off-grid plant has only the page for its income',
    {powerSystemType: 'OFF_GRID', incomeValue: 0},
    ['0.00'],
  ],
])('in the summary of a day, %s', (_, values, expectedValues) => {
  expect(createDailyTotalsPages(plant(values)).map(({value}) => value)).toEqual(expectedValues);
});

// Page 2 is consumption. Its three shares still exist, but have no percentage.
test('the summary of a day without an energy analysis contains no percentages', () => {
  expect(getPercentages({analysisResult: 0}, 2)).toEqual([undefined, undefined, undefined]);
});
