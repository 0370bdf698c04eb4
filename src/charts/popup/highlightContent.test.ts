/*
 * Checks which side, date and values `buildHighlightPopup` returns for a highlight event.
 * `buildPopup` wraps a period, a time and optional values and weather records into an event and a
 * chart with a fixed parameter list, so each table row holds only what differs. Expected values
 * follow the order of that list.
 */
import type {ChartParameter, ChartTimeStamp} from '@/charts/data/chartData';
import {type Period, PeriodType} from '@/foundation/enums/periodType';
import {VarType} from '@/foundation/units/units';
import {buildHighlightPopup} from './highlightContent';

const {Day, Month, Year, Total} = PeriodType;
/** 12:00 on 1 May 2024 in China, in epoch seconds. */
const noon = Date.UTC(2024, 4, 1, 4) / 1000;
/**
 * Fractions of an hour work too: 9.5 gives `noon - 9000`, which is 09:30.
 */
const getTimeStamp = (hour: number) => noon + (hour - 12) * 3600;

/**
 * `more` is spread last, so it can replace the defaults, such as `isSelected`.
 */
const createParameter = (key: string, more?: Partial<ChartParameter>): ChartParameter => ({
  key,
  title: key,
  isSelected: true,
  ...more,
});

function buildPopup(
  periodType: Period,
  timeStamp: ChartTimeStamp,
  values = {},
  weather: ChartTimeStamp[] = [],
) {
  // The name holds the index of the record, so a result such as "weather 1" tells which record was
  // picked.
  const datas = weather.map((time, x) => ({x, y: '', value: '', timeStamp: time, name: `weather ${x}`}));
  // The order matters: without "other", which is not selected, the weather is at index 1 of the
  // popup's list, where the weather test reads it.
  const parameterList = [
    createParameter('power', {unit: VarType.POWER, enableInView: false}),
    createParameter('other', {unit: VarType.POWER, isSelected: false}),
    createParameter('weatherPicName'),
    createParameter('plain'),
  ];
  const chartData = {periodType, xAxisConfig: {datas, textColor: '', fontSize: 9, centerLabelEnabled: true}};
  const event = {nativeEvent: {highlight: {timeStamp, ...values}}};
  return buildHighlightPopup(event, {chartData, parameterList, timezone: 'PRC'});
}

// The rows sit on both sides of each limit: hour 11 or 12, day 15 or 16, month 6 or 7.
test.each<[string, Period, ChartTimeStamp, string, string | undefined]>([
  ['on the right for a time before noon', Day, noon - 1, '11:59:59', 'right'],
  ['on the left for a time from noon on', Day, noon, '12:00:00', 'left'],
  ['on the right in the first half of a month', Month, '2024-05-15', '2024-05-15', 'right'],
  ['on the left in the second half of a month', Month, '2024-05-16', '2024-05-16', 'left'],
  ['on the right in the first half of a year', Year, '2024-06', '2024-06', 'right'],
  ['on the left in the second half of a year', Year, '2024-07', '2024-07', 'left'],
  ['on its current side in the chart of all years', Total, 2024, '2024', undefined],
])('the popup with the values of the highlighted point is %s', (_, period, timeStamp, date, side) =>
  expect(buildPopup(period, timeStamp)).toMatchObject({side, content: {date}}),
);

test('the popup of a chart lists the values of all selected parameters, including hidden ones', () => {
  const values = (highlight: object) =>
    buildPopup(Day, noon, highlight)?.content.list.map(({value}) => value);
  // The second value is the weather, which is "--" because no records are passed. "other" has a
  // value but is left out.
  expect(values({power: '1500', other: 1, plain: 7})).toEqual(['1.5kW', '--', '7']);
  // A 0 counts as no value for a parameter without a unit.
  expect(values({power: null, plain: 0})).toEqual(['--', '--', '--']);
});

// Within a day a record must be strictly earlier than the highlight, so at 9:00 the record of 8:00
// still applies. In a month the dates must be equal.
test.each<[string, Period, ChartTimeStamp, ChartTimeStamp[], string]>([
  [
    'the previous weather record at the exact time of a new one',
    Day,
    getTimeStamp(9),
    [getTimeStamp(8), getTimeStamp(9)],
    'weather 0',
  ],
  [
    'the last weather record at a later time',
    Day,
    getTimeStamp(9.5),
    [getTimeStamp(8), getTimeStamp(9)],
    'weather 1',
  ],
  [
    'the weather of the highlighted day in a month',
    Month,
    '2024-05-02',
    ['2024-05-01', '2024-05-02', '2024-05-03'],
    'weather 1',
  ],
  ['"--" for a day without a weather record', Month, '2024-05-09', ['2024-05-01'], '--'],
])('the popup of a chart shows %s', (_, period, timeStamp, weather, name) =>
  expect(buildPopup(period, timeStamp, {}, weather)?.content.list[1]?.value).toBe(name),
);

test('a chart has no popup if no point is highlighted', () => {
  // The missing highlight is noticed before the chart is read, so an empty one is enough.
  const chart = {chartData: {}, parameterList: null};
  expect(buildHighlightPopup({nativeEvent: {}}, chart)).toBeUndefined();
  expect(buildPopup(Month, '')).toBeUndefined();
});
