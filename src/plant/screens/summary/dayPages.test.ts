/*
 * Checks the pages that dayPagesOf builds for one day of a plant. Each case overrides a few fields
 * of one analysed battery plant and compares the figures, or the percentages of one page, with the
 * expected list.
 */
import {initialPlantDetail, type PlantDetailState} from '@/store/records/plantDetailRecord';
import {dayPagesOf} from './dayPages';

/**
 * 20:00 UTC on 1 May is 05:00 on 2 May in Tokyo, the day named in `analysisOf`, so the analysis
 * counts unless a case overrides one of these fields.
 */
const plant = (values: Partial<PlantDetailState>): PlantDetailState => ({
  ...initialPlantDetail(),
  powerSystemType: 'BATTERY_BACKUP',
  timezone: 'Asia/Tokyo',
  // Already the second there.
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

const percentsOf = (values: Partial<PlantDetailState>, page: number) =>
  dayPagesOf(plant(values))[page]?.shares?.map(({percent}) => percent);

// The shares are not rounded one by one: 33.4 gives 33, 20.9 gives 20, and the last takes the
// rest, 100 - 33 - 20 = 47. A charge ratio of 0 stays 0 instead of taking that rest.
test('the shares of an analysed day are whole numbers that add up to all', () => {
  expect(percentsOf({}, 1)).toEqual([33, 20, 47]);
  expect(percentsOf({powerSystemType: 'EXCESS', analysisGenForUseRatio: 66.6}, 1)).toEqual([33, 67]);
  expect(percentsOf({analysisGenForChargeRatio: 0}, 1)).toEqual([33, 20, 0]);
});

// With a valid analysis the production comes from `analysisGenValue`, 1250 shown as 1.25;
// otherwise it falls back to `generationValueDay`, 7.
test.each<[string, Partial<PlantDetailState>, (string | undefined)[]]>([
  ['an analysed day', {}, [undefined, '1.25', undefined]],
  ['a day without an analysis', {analysisResult: 0, useValueDay: 3}, [undefined, '7', '3']],
  ['a day after the one that was analysed', {analysisOf: '0 2024-5-1'}, [undefined, '7', undefined]],
  [
    'a plant that meters nothing else',
    {powerSystemType: 'DISTRIBUTED_FULLY', analysisResult: 0},
    [undefined, '7'],
  ],
  ['a plant without a grid', {powerSystemType: 'OFF_GRID', incomeValue: 0}, ['0.00']],
])('%s has its pages', (_, values, figures) => {
  expect(dayPagesOf(plant(values)).map(({value}) => value)).toEqual(figures);
});

test('nobody guesses the shares of a day without an analysis', () => {
  expect(percentsOf({analysisResult: 0}, 2)).toEqual([undefined, undefined, undefined]);
});
