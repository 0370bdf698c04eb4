import type {ChartParameter, ChartTimeStamp} from '@/charts/data/chartData';
import {PeriodType, type Period} from '@/foundation/enums/periodType';
import {VarType} from '@/foundation/units/units';
import {readHighlight} from './highlightContent';

const {Day, Month, Year, Total} = PeriodType;
/** Noon of the first of May in China. */
const noon = Date.UTC(2024, 4, 1, 4) / 1000;
const at = (hour: number) => noon + (hour - 12) * 3600;

const parameter = (key: string, more?: Partial<ChartParameter>): ChartParameter => ({
  key,
  title: key,
  isSelected: true,
  ...more,
});

function read(periodType: Period, timeStamp: ChartTimeStamp, values = {}, weather: ChartTimeStamp[] = []) {
  const datas = weather.map((time, x) => ({x, y: '', value: '', timeStamp: time, name: `weather ${x}`}));
  const parameterList = [
    parameter('power', {unit: VarType.POWER, enableInView: false}),
    parameter('other', {unit: VarType.POWER, isSelected: false}),
    parameter('weatherPicName'),
    parameter('plain'),
  ];
  const chartData = {periodType, xAxisConfig: {datas, textColor: '', fontSize: 9, centerLabelEnabled: true}};
  const event = {nativeEvent: {highlight: {timeStamp, ...values}}};
  return readHighlight(event, {chartData, parameterList, timezone: 'PRC'});
}

test.each<[Period, ChartTimeStamp, string, string | undefined]>([
  [Day, noon - 1, '11:59:59', 'right'],
  [Day, noon, '12:00:00', 'left'],
  [Month, '2024-05-15', '2024-05-15', 'right'],
  [Month, '2024-05-16', '2024-05-16', 'left'],
  [Year, '2024-06', '2024-06', 'right'],
  [Year, '2024-07', '2024-07', 'left'],
  [Total, 2024, '2024', undefined],
])('period %i at %s', (period, timeStamp, date, side) =>
  expect(read(period, timeStamp)).toMatchObject({side, content: {date}}),
);

test('every selected series has a line, also a hidden one', () => {
  const values = (highlight: object) => read(Day, noon, highlight)?.content.list.map(({value}) => value);
  expect(values({power: '1500', other: 1, plain: 7})).toEqual(['1.5kW', '--', '7']);
  expect(values({power: null, plain: 0})).toEqual(['--', '--', '--']);
});

test.each<[Period, ChartTimeStamp, ChartTimeStamp[], string]>([
  [Day, at(9), [at(8), at(9)], 'weather 0'],
  [Day, at(9.5), [at(8), at(9)], 'weather 1'],
  [Month, '2024-05-02', ['2024-05-01', '2024-05-02', '2024-05-03'], 'weather 1'],
  [Month, '2024-05-09', ['2024-05-01'], '--'],
])('period %i at %s: the weather then', (period, timeStamp, weather, name) =>
  expect(read(period, timeStamp, {}, weather)?.content.list[1]?.value).toBe(name),
);

test('letting go closes the popup', () => {
  const chart = {chartData: {}, parameterList: null};
  expect(readHighlight({nativeEvent: {}}, chart)).toBeUndefined();
  expect(read(Month, '')).toBeUndefined();
});
