/*
 * Checks which totals `buildPlantChartStatisticsDataList` returns for a plant chart and how it
 * formats them. The number of rows depends on the period and, for a day, on whether `acceptDay` is
 * the current date of `maxDate` in the time zone of the plant.
 */
import {PeriodType} from '@/foundation/enums/periodType';
import {buildPlantChartStatisticsDataList} from './plantStatistics';

/** 2 May in China, but still 1 May in New York. */
const maxDate = new Date('2024-05-01T20:00:00Z');

// `maxDate` is 04:00 on 2 May in China and 16:00 on 1 May in New York. The same day, 20240501, is
// therefore over in the first zone, with nine rows, and still running in the second, with six.
test.each([
  ['only the totals that are already final on the latest day', PeriodType.Day, '20240502', 'PRC', 6],
  ['all totals on an earlier day', PeriodType.Day, '20240501', 'PRC', 9],
  [
    'only the final totals if the day is the latest one in the time zone of the plant',
    PeriodType.Day,
    '20240501',
    'America/New_York',
    6,
  ],
  ['all totals for a month', PeriodType.Month, undefined, 'PRC', 9],
  ['no totals for a week', PeriodType.Week, undefined, 'PRC', 0],
])('a plant chart shows %s', (_, periodType, acceptDay, timezone, count) => {
  // The production is text here, which must be formatted like a number. The other totals are null
  // or absent, yet still get a row.
  const statisticData = {acceptDay, generationValue: '1500', pr: null};
  const rows = buildPlantChartStatisticsDataList({statisticData, periodType, maxDate, timezone});
  expect(rows).toHaveLength(count);
  if (count) expect(String(rows[0]!.value)).toBe('1.5MWh');
  // `count && 1` is 0 for the empty list of the week and 1 otherwise, as only the production has a
  // value.
  expect(rows.filter(({value}) => value.isValid)).toHaveLength(count && 1);
});

test('a plant chart shows each total of a month with its own unit', () => {
  const statisticData = {
    generationValue: 1500,
    fullPowerHoursDay: 2.55,
    irradiate: 3.5,
    theoreticalGeneration: 1600,
    pr: 81.25,
    cpr: 82.75,
    useValue: 700,
    chargeValue: 8,
    dischargeValue: 9,
  };
  const rows = buildPlantChartStatisticsDataList({
    statisticData,
    periodType: PeriodType.Month,
    maxDate,
    timezone: 'PRC',
  });
  // Compares by key, so the order of the rows is not checked. Large energies change their unit, as
  // 1500 becomes 1.5MWh, while 700 stays in kWh.
  expect(Object.fromEntries(rows.map(({key, value}) => [key, String(value)]))).toEqual({
    generationValue: '1.5MWh',
    fullPowerHoursDay: '2.55h',
    irradiate: '3.5kWh/m²',
    theoreticalGeneration: '1.6MWh',
    pr: '81.25%',
    cpr: '82.75%',
    useValue: '700kWh',
    chargeValue: '8kWh',
    dischargeValue: '9kWh',
  });
});

test('a plant chart shows no totals if the response contains no statistics', () => {
  const nothing = {statisticData: null, periodType: PeriodType.Day, maxDate, timezone: 'PRC'};
  expect(buildPlantChartStatisticsDataList(nothing)).toEqual([]);
});
