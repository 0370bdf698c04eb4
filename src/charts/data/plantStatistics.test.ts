import {PeriodType} from '@/foundation/enums/periodType';
import {buildPlantChartStatisticsDataList} from './plantStatistics';

/** Already the second of May in China. */
const maxDate = new Date('2024-05-01T20:00:00Z');

test.each([
  ['leaves out what only a whole day can tell', PeriodType.Day, '20240502', 'PRC', 6],
  ['shows everything of an earlier day', PeriodType.Day, '20240501', 'PRC', 9],
  ['takes the day of the plant', PeriodType.Day, '20240501', 'America/New_York', 6],
  ['shows everything of a month', PeriodType.Month, undefined, 'PRC', 9],
  ['has no rows for a week', PeriodType.Week, undefined, 'PRC', 0],
])('%s', (_, periodType, acceptDay, timezone, count) => {
  const statisticData = {acceptDay, generationValue: '1500', pr: null};
  const rows = buildPlantChartStatisticsDataList({statisticData, periodType, maxDate, timezone});
  expect(rows).toHaveLength(count);
  if (count) expect(String(rows[0]!.value)).toBe('1.5MWh');
  expect(rows.filter(({value}) => value.isValid)).toHaveLength(count && 1);
});

test('without statistics there are no rows', () => {
  const nothing = {statisticData: null, periodType: PeriodType.Day, maxDate, timezone: 'PRC'};
  expect(buildPlantChartStatisticsDataList(nothing)).toEqual([]);
});
