import {PeriodType} from '@/foundation/enums/periodType';
import {VarType} from '@/foundation/units/units';
import {chartParametersOf, parseChartParamList, selectChartParams} from './chartParameters';
import {buildDayChartSeries, buildPeriodChartSeries, yearsOf} from './deviceSeries';

const entries = (...names: string[]) =>
  names.map(storageName => ({storageName, name: storageName, unit: '℃'}));

test.each([
  ['the usual ones', ['T1', 'APo_t1', 'PM1'], ['APo_t1']],
  ['else the first that says something', ['PM1', 'T1', 'T2'], ['T1']],
  ['none where none is offered', ['PM1'], []],
])('a new chart draws %s', (_, names, drawn) => {
  const list = parseChartParamList(chartParametersOf(entries(...names)));
  expect(list.filter(({isSelected}) => isSelected).map(({key}) => key)).toEqual(drawn);
});

test.each([
  [['T2', 'gone'], ['T2'], ['T2', 'gone']],
  [['gone'], ['T1'], ['T1']],
  [[], [], []],
])('of the chosen %j it draws %j', (keys, drawn, selectedKeyList) => {
  const choice = selectChartParams(entries('T1', 'T2'), keys, true);
  expect(choice.selectedKeyList).toEqual(selectedKeyList);
  expect(choice.chartParamList.filter(({isSelected}) => isSelected)).toMatchObject(
    drawn.map(key => ({key, unit: VarType.TEMP_F})),
  );
});

test('missing readings leave gaps in a day, and temperatures are in the unit of the user', () => {
  const detailList = ['20', '--', null, '-5'].map((value, index) => ({collectionTime: 100 + index, value}));
  const {T1} = buildDayChartSeries([{storageName: 'T1', unit: '℃', detailList}], 90, true);
  expect(T1?.datas.map(({x, y}) => [x, y])).toEqual([
    [10, 68],
    [13, 23],
  ]);
  expect(T1).toMatchObject({min: 0, max: 68});
});

test('a month has a bar for each of its days, in the unit of its temperatures', () => {
  const records = [2, 5].map(day => ({
    day: `2024040${day}`,
    year: 2024,
    month: 4,
    T1: day === 2 ? '20' : null,
  }));
  const parameters = chartParametersOf(entries('T1'), true);
  const {T1} = buildPeriodChartSeries(records, parameters, PeriodType.Month);
  expect(T1?.datas).toHaveLength(30);
  expect(T1?.datas.slice(0, 5)).toMatchObject([
    {x: 1, y: 0, value: null, timeStamp: '2024-04-01'},
    {x: 2, y: 68, timeStamp: '2024-04-02'},
    {x: 3},
    {x: 4},
    {x: 5, y: 0, timeStamp: '2024-04-05'},
  ]);
});

test('all years together leave out those without data', () => {
  const records = [
    {year: 2023, E: 2},
    {year: 2021, E: 1},
  ];
  const {E} = buildPeriodChartSeries(records, [], PeriodType.Total);
  expect(E?.datas.map(({x}) => x)).toEqual([2021, 2023]);
  expect(yearsOf(records)).toBe('2021 - 2023');
});
