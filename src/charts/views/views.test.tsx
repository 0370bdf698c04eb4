/*
 * Checks charts from two sides. Some tests render the whole chart with its popup, give it a size
 * by hand, and then read the drawn tree, the popup or the accessibility label. The others call the
 * functions for bars, curves, labels and axes directly, with identity scales or round layouts, so
 * that the expected coordinates can be worked out by hand. The rendered charts start from the same
 * small data builder, whose points lie one hour apart.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {State} from 'react-native-gesture-handler';
import {fireGestureHandler, getByGestureTestId} from 'react-native-gesture-handler/jest-utils';
import {ChartWithPopup} from '@/charts/ChartWithPopup';
import type {ChartData, ChartParameter} from '@/charts/data/chartData';
import {processChartData} from '@/charts/data/processChartData';
import {PeriodType, type Period} from '@/foundation/enums/periodType';
import {VarType, type ValueKind} from '@/foundation/units/units';
import {buildBarsPath, getBarGroupLayout} from './bars';
import {buildCurvePaths} from './curves';
import {removeOverlappingLabels} from './labels';
import {hourAxis, barGroupAxis} from './xAxis';

/**
 * In seconds, as the time stamps of points are. Date.UTC counts months from 0, so 4 is May.
 */
const MIDNIGHT = Date.UTC(2024, 4, 1) / 1000;
const createParameter = (key: string, unit: ValueKind): ChartParameter => ({
  key,
  title: key,
  unit,
  isSelected: true,
});
const parameterList = [createParameter('power', VarType.POWER)];

/**
 * Points are 3600 seconds apart for every period, so a chart of a month built here has hourly time
 * stamps too.
 */
function buildChart(periodType: Period, ...values: (number | string)[]): ChartData {
  const datas = values.map((y, index) => ({
    x: index * 3600,
    y,
    value: y,
    timeStamp: MIDNIGHT + index * 3600,
  }));
  // Text such as '12.5' becomes a number for the limits only; the points keep the text. The 0 in
  // both limits keeps them finite for an empty list, where Math.max alone gives -Infinity. The
  // text 'null' turns both into NaN, which is what the case with invalid values feeds in.
  const numbers = values.map(Number);
  const power = {datas, max: Math.max(0, ...numbers), min: Math.min(0, ...numbers)};
  return processChartData({power}, parameterList, periodType, '');
}

/**
 * The time zone does not exist on purpose: the popup is still expected to show times, counted from
 * midnight UTC.
 */
function renderChart(chartData: Partial<ChartData> | null) {
  render(<ChartWithPopup chartData={chartData} parameterList={parameterList} timezone="Nowhere/Land" />);
  const chart = screen.queryByRole('img');
  // The test renderer lays nothing out, so the size has to be reported by hand. Some cases have no
  // chart at all, hence the query that may return null.
  if (chart) fireEvent(chart, 'layout', {nativeEvent: {layout: {width: 300, height: 200}}});
}

test.each<[string, Partial<ChartData> | null]>([
  ['without data', null],
  ['with an empty object as data', {}],
  ['without points', buildChart(PeriodType.Day)],
  ['with one point', buildChart(PeriodType.Day, 3)],
  ['with the value 0 only', buildChart(PeriodType.Month, 0, 0)],
  ['with negative values only', buildChart(PeriodType.Month, -3, -40)],
  ['with numbers as text and very large values', buildChart(PeriodType.Day, '12.5', 1e12)],
  ['with invalid values', buildChart(PeriodType.Day, 'null', NaN)],
])('a chart %s contains no NaN or Infinity', (_, chartData) => {
  renderChart(chartData);
  // Coordinates end up inside texts such as SVG path data, where a failed calculation stays
  // readable as NaN or Infinity.
  expect(JSON.stringify(screen.toJSON())).not.toMatch(/NaN|Infinity/);
});

describe('touching the chart of a day', () => {
  // The gesture begins at the first place and becomes active at each place in turn, so the last
  // one decides what is shown. The asynchronous act lets the state updates finish before the test
  // reads the screen.
  const drag = (...places: number[]) =>
    act(async () =>
      fireGestureHandler(getByGestureTestId('drag'), [
        {state: State.BEGAN, x: places[0]},
        ...places.map(x => ({state: State.ACTIVE, x})),
        {state: State.END},
      ]),
    );
  const tap = (x: number) =>
    act(async () =>
      fireGestureHandler(getByGestureTestId('tap'), [
        {state: State.BEGAN, x},
        {state: State.ACTIVE, x},
        {state: State.END, x},
      ]),
    );
  // The seconds in the pattern tell the time in the popup from axis labels such as 12:00.
  // Undefined means that no popup is open.
  const getShownTime = () => screen.queryByText(/^\d\d:00:00$/)?.props.children;

  // Each value equals its hour, so the time and the power in the popup must agree: 23W belongs to
  // 23:00.
  beforeEach(() => renderChart(buildChart(PeriodType.Day, ...Array.from({length: 24}, (_, hour) => hour))));

  test('shows the values of the nearest point, and hides them after a tap on the same point', async () => {
    // The axis runs on to 24:00, so 299 lies to the right of the last point, 23:00, which must
    // still be found.
    await drag(0, 80, 299);
    expect(getShownTime()).toBe('23:00:00');
    expect(screen.getByText('power 23W')).toBeTruthy();
    await tap(299);
    expect(getShownTime()).toBeUndefined();
  });

  test('shows the values of a point again after the user has closed the popup', async () => {
    await tap(0);
    await act(async () => fireEvent.press(screen.getByRole('button', {name: 'Close'})));
    expect(getShownTime()).toBeUndefined();
    // If closing left the point selected, this tap would count as a second tap on it and hide the
    // popup instead of opening it.
    await tap(0);
    expect(getShownTime()).toBe('00:00:00');
  });

  test('opens a popup that disappears when the data of the chart change', async () => {
    await tap(0);
    const other = buildChart(PeriodType.Day, 5);
    screen.rerender(<ChartWithPopup chartData={other} parameterList={parameterList} />);
    expect(getShownTime()).toBeUndefined();
  });
});

// A day speaks the last value, 20W at 02:00, although 1500 is higher. The month picks 1500, the
// second point, with its raw time stamp: midnight plus 3600.
test.each<[string, ChartData, string]>([
  ['the last value of a day', buildChart(PeriodType.Day, 5, 1500, 20), 'power: 02:00, 20W'],
  ['the highest value of a month', buildChart(PeriodType.Month, 5, 1500, 20), 'power: 1714525200, 1.5kW'],
  ['"--" if there are no values', buildChart(PeriodType.Day), 'power: --'],
])('the accessibility label of a chart contains %s', (_, chartData, words) => {
  renderChart(chartData);
  expect(screen.getByRole('img', {name: words})).toBeTruthy();
});

test('the x axis of a month labels each day even if the chart only shows the weather', () => {
  const datas = [1, 2, 3].map(x => ({x, y: 'Sunny', value: 'Sunny', timeStamp: `2024-05-0${x}`}));
  // Three slots share 300 points, so each is 100 wide and the centres are 50, 150 and 250. The
  // cast is needed because only the fields that the axis reads are given.
  const layout = {left: 0, right: 300, fontSize: 9} as Parameters<typeof barGroupAxis.build>[0];
  expect(barGroupAxis.build(layout, [], {datas}).labels).toEqual([
    {text: '1', x: 50},
    {text: '2', x: 150},
    {text: '3', x: 250},
  ]);
});

const identity = (value: number) => value;

test('a curve is interrupted where readings are missing, and shows a single reading as a dot', () => {
  // Steps of 5 and 10 stay connected, steps of 40 do not. That leaves three runs, starting at 0,
  // 60 and 100, and the middle one is a single reading. It is drawn as a line of length 0, which
  // round line ends turn into a dot.
  const points = [0, 5, 10, 20, 60, 100, 105].map(x => ({x, y: 1, value: 1, timeStamp: x}));
  const {line, dots} = buildCurvePaths(points, identity, identity);
  expect(line.match(/M[\d.]+/g)).toEqual(['M0', 'M60', 'M100']);
  expect(dots).toBe('M60 1h0');
});

test('a monthly chart with too many series for bars shows dots with straight lines between them', () => {
  const days = buildChart(PeriodType.Month, ...Array.from({length: 30}, (_, day) => day % 7));
  const [series] = days.dataSets.datas;
  // Six bars of at least 1.5 points need 9 points per day, while 30 days share a chart only 300
  // points wide, including its margins.
  const datas = Array.from({length: 6}, (_, index) => ({...series!, name: String(index)}));
  renderChart({...days, dataSets: {...days.dataSets, datas}});
  const drawn = JSON.stringify(screen.toJSON());
  // One move and 29 straight lines connect 30 days; the next pattern expects a dot for each of
  // them.
  expect(drawn).toMatch(/"d":"M[\d. ]+(L[\d. ]+){29}"/);
  expect(drawn).toMatch(/"d":"(M[\d. ]+h0){30}"/);
});

// The first case tests the upper limit of 18. Six bars of 1.5 fill 9 points exactly. Twelve would
// need 18 points but have 8, so they must overlap: their starts can be at most (8 - 1.5) / 11, or
// about 0.59, apart.
test.each([
  [1, 200],
  [6, 9],
  [12, 8],
])(
  'a group of %i bars fits into a slot with a width of %i points, and each bar is visible',
  (count, slotWidth) => {
    const {width, getOffset} = getBarGroupLayout(count, slotWidth);
    expect(width).toBeGreaterThanOrEqual(1.5);
    expect(width).toBeLessThanOrEqual(18);
    expect(getOffset(0)).toBeGreaterThanOrEqual(-slotWidth / 2);
    expect(getOffset(count - 1) + width).toBeLessThanOrEqual(slotWidth / 2);
  },
);

test('very small positive and negative values have a visible bar, and the value 0 has none', () => {
  const points = [0.001, -0.001, 0].map((y, x) => ({x, y, value: y, timeStamp: x}));
  const bars = buildBarsPath(points, 4, identity, value => 100 - value)
    .split('z')
    .filter(Boolean);
  // The captured number is the vertical direction of the rounded corner. SVG counts downwards, so
  // -1 is the bar of 0.001 and 1 that of -0.001. Three points give two entries because 0 draws
  // nothing.
  expect(bars.map(bar => /q0 (-?\d)/.exec(bar)?.[1])).toEqual(['-1', '1']);
});

test('the x axis omits labels that would overlap', () => {
  // Two labels share the position 20, as when the clock skips an hour. Step 1 would draw both, so
  // step 2 keeps the indexes 0, 2 and 4.
  const anHourIsMissing = [0, 10, 20, 20, 30, 40].map(x => ({text: String(x), x}));
  expect(removeOverlappingLabels(anHourIsMissing, 0, Infinity, [1, 2, 3]).map(({text}) => text)).toEqual([
    '0',
    '20',
    '30',
  ]);

  const labels = Array.from({length: 31}, (_, index) => ({text: String(index + 1), x: index * 8}));
  // Every second label would still leave 16, more than the 15 allowed; every third leaves 11.
  const kept = removeOverlappingLabels(labels, 9, 15);
  expect(kept.map(({text}) => text)).toEqual(['1', '4', '7', '10', '13', '16', '19', '22', '25', '28', '31']);
});

// The clock changes in the night, so noon comes 11 or 13 real hours after midnight. The offset in
// each text fixes midnight in Berlin.
test.each([
  ['a day with 23 hours', '2024-03-31T00:00+01:00', 11, 23],
  ['a day with 25 hours', '2024-10-27T00:00+02:00', 13, 25],
  ['a day with 24 hours', '2024-05-01T00:00+02:00', 12, 24],
])('the x axis of %s has the label 12:00 at noon', (_, begin, hoursToNoon, length) => {
  const midnight = Date.parse(begin) / 1000;
  // The axis takes the start of the day from the first point, as its time stamp minus x. With x at
  // 0, that is midnight itself.
  const chart = buildChart(PeriodType.Day, 1).dataSets.datas.map(series => ({
    ...series,
    datas: [{x: 0, y: 1, value: 1, timeStamp: midnight}],
  }));
  // Ten points per real hour put noon at 110, 130 or 120, and 24:00 on the right edge.
  const layout = {left: 0, right: length * 10, fontSize: 9} as Parameters<typeof hourAxis.build>[0];
  const {labels} = hourAxis.build(layout, chart, undefined, 'Europe/Berlin');
  expect(labels.find(({text}) => text === '12:00')?.x).toBeCloseTo(hoursToNoon * 10);
  expect(labels.at(-1)).toEqual({text: '24:00', x: length * 10});
});
