/*
 * Checks how a device's values become chart parameters and then series: which values are selected
 * at first, how gaps are treated in each period, and where Celsius turns into Fahrenheit.
 */
import {PeriodType} from '@/foundation/enums/periodType';
import {VarType} from '@/foundation/units/units';
import {createChartParameters, parseChartParamList, selectChartParams} from './chartParameters';
import {buildDayChartSeries, buildPeriodChartSeries, formatYearRange} from './deviceSeries';

const entries = (...names: string[]) =>
  names.map(storageName => ({storageName, name: storageName, unit: '℃'}));

// `PM1` is in `BLOCK_2_SHOW`, so it is dropped before the first value is chosen as the fallback.
test.each([
  ['the default values', ['T1', 'APo_t1', 'PM1'], ['APo_t1']],
  ['the first available value if the device has no default ones', ['PM1', 'T1', 'T2'], ['T1']],
  ['no value if none is available', ['PM1'], []],
])('a device chart first shows %s', (_, names, selected) => {
  const list = parseChartParamList(createChartParameters(entries(...names)));
  expect(list.filter(({isSelected}) => isSelected).map(({key}) => key)).toEqual(selected);
});

// Keys that the device lacks stay in `selectedKeyList` as long as one other key matches. If none
// matches, the list is replaced by the first value's key. Without keys, the result has no
// parameters at all.
test.each([
  [['T2', 'gone'], ['T2'], ['T2', 'gone']],
  [['gone'], ['T1'], ['T1']],
  [[], [], []],
])(
  'if the values %j are selected, the chart of a device with the values T1 and T2 shows %j',
  (keys, shownKeys, selectedKeyList) => {
    const selection = selectChartParams(entries('T1', 'T2'), keys, true);
    expect(selection.selectedKeyList).toEqual(selectedKeyList);
    expect(selection.chartParamList.filter(({isSelected}) => isSelected)).toMatchObject(
      shownKeys.map(key => ({key, unit: VarType.TEMP_F})),
    );
  },
);

test('the day chart of a device skips missing values, and converts temperatures to Fahrenheit', () => {
  // The collection times are 100 to 103. With a day start of 90, the two readable values land at x
  // 10 and 13.
  const detailList = ['20', '--', null, '-5'].map((value, index) => ({collectionTime: 100 + index, value}));
  const {T1} = buildDayChartSeries([{storageName: 'T1', unit: '℃', detailList}], 90, true);
  expect(T1?.datas.map(({x, y}) => [x, y])).toEqual([
    [10, 68],
    [13, 23],
  ]);
  // The minimum is 0 although the lowest point is 23.
  expect(T1).toMatchObject({min: 0, max: 68});
});

test('the month chart of a device has a bar for every day, and converts temperatures to Fahrenheit', () => {
  const records = [2, 5].map(day => ({
    day: `2024040${day}`,
    year: 2024,
    month: 4,
    T1: day === 2 ? '20' : null,
  }));
  // The unit set here, `TEMP_F`, is what makes `buildPeriodChartSeries` convert the readings.
  const parameters = createChartParameters(entries('T1'), true);
  const {T1} = buildPeriodChartSeries(records, parameters, PeriodType.Month);
  expect(T1?.datas).toHaveLength(30);
  // Day 5 has a record without a reading, while days 1, 3 and 4 have no record and are filled in
  // from the calendar.
  expect(T1?.datas.slice(0, 5)).toMatchObject([
    {x: 1, y: 0, value: null, timeStamp: '2024-04-01'},
    {x: 2, y: 68, timeStamp: '2024-04-02'},
    {x: 3},
    {x: 4},
    {x: 5, y: 0, timeStamp: '2024-04-05'},
  ]);
});

test('the chart of all years of a device has no bars for years without data', () => {
  // Newest first and without 2022: the points are expected in ascending order, with no bar for the
  // gap.
  const records = [
    {year: 2023, E: 2},
    {year: 2021, E: 1},
  ];
  const {E} = buildPeriodChartSeries(records, [], PeriodType.Total);
  expect(E?.datas.map(({x}) => x)).toEqual([2021, 2023]);
  expect(formatYearRange(records)).toBe('2021 - 2023');
});
