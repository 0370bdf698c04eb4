/*
 * Checks the numbers that reach a chart: axis units, grid lines, scaled points, empty bars,
 * weather icons and battery bars. Plant data take two steps: buildPlantOriginChartData turns
 * service records into series by parameter key, then getSelectedParameterChartData puts the
 * selected ones on axes. Device data start as finished series and need the single step
 * processChartData. Two helpers hide this difference, so that one table can drive both paths. The
 * tests share no changing state except the clock, which the test of all years fakes and then
 * restores.
 */
import {PeriodType} from '@/foundation/enums/periodType';
import {TempUnit} from '@/foundation/units/temperature';
import {type ValueKind, VarType} from '@/foundation/units/units';
import {getStartOfDay} from '@/foundation/units/zoneDays';
import {buildPlantOriginChartData, type HistoryRecord} from './buildPlantOriginChartData';
import {buildStateOfChargeChart} from './buildStateOfChargeChart';
import type {ChartParameter} from './chartData';
import {parseChartValue} from './chartValue';
import {createNumberSeries} from './createNumberSeries';
import {getSelectedParameterChartData} from './getSelectedParameterChartData';
import {processChartData} from './processChartData';

/**
 * Without a unit, the parameter counts as weather. buildSeries then skips it, and its points come
 * from the weather records instead.
 */
const createParameter = (key: string, unit?: ValueKind): ChartParameter => ({
  key,
  title: key,
  unit,
  isSelected: true,
  enableInView: true,
  isWeather: !unit,
});
const {ENERGY, POWER, HOUR, PERCENT, TEMP} = VarType;
/**
 * Epoch seconds. Record times are offsets from this value, and the offset becomes x: a record at
 * ZERO_CLOCK + 300 has x = 300.
 */
const ZERO_CLOCK = 1_714_492_800;

/** Builds the chart of a plant for one day, with a value every five minutes. */
function buildPlantChart(unit: ValueKind, ...values: (number | string | null)[]) {
  const dayParameterList = [createParameter('series', unit)];
  // The property name `series` must equal the key of the parameter, because buildSeries looks up
  // values by that key.
  const chartDataList = values.map((series, index) => ({dateTime: ZERO_CLOCK + 300 * index, series}));
  const day = {periodType: PeriodType.Day, dayParameterList, zeroClock: ZERO_CLOCK};
  const originChartData = buildPlantOriginChartData({...day, chartDataList})?.chartData;
  return getSelectedParameterChartData({...day, originChartData, name: '0'});
}

/**
 * Makes the series by hand, with the index as x. The range includes 0, as a lone 96 has to give an
 * axis from 0 upwards.
 */
function buildDeviceChart(unit: ValueKind, ...values: number[]) {
  const datas = values.map((y, x) => ({x, y, value: y, timeStamp: x}));
  const series = {datas, max: Math.max(0, ...values), min: Math.min(0, ...values)};
  return processChartData({series}, [createParameter('series', unit)], PeriodType.Day, '0');
}

// The unit is chosen after the headroom of 5% is added: 960 kWh becomes 1008, so the axis is
// already in MWh. Likewise, 1500 W becomes 1575, which is 1.575 kW, and the top line is the next
// suitable value, 1.6. With negative values alone, 0 stays the top line.
test.each<[typeof buildPlantChart | typeof buildDeviceChart, ValueKind, number[], string, number[], number]>([
  [buildPlantChart, ENERGY, [0, 0], 'kWh', [5, 4, 3, 2, 1, 0], 2],
  [buildPlantChart, ENERGY, [3], 'kWh', [3.2, 2.56, 1.92, 1.28, 0.64, 0], 2],
  [buildPlantChart, ENERGY, [1], 'kWh', [1.1, 0.88, 0.66, 0.44, 0.22, 0], 2],
  [buildPlantChart, ENERGY, [-30, 100], 'kWh', [128, 96, 64, 32, 0, -32], 0],
  [buildPlantChart, ENERGY, [-50], 'kWh', [0, -11, -22, -33, -44, -55], 0],
  [buildPlantChart, POWER, [1500], 'kW', [1.6, 1.28, 0.96, 0.64, 0.32, 0], 2],
  [buildDeviceChart, ENERGY, [960], 'MWh', [1.05, 0.84, 0.63, 0.42, 0.21, 0], 2],
  [buildDeviceChart, POWER, [96], 'W', [105, 84, 63, 42, 21, 0], 0],
  [buildDeviceChart, ENERGY, [120, -30], 'kWh', [128, 96, 64, 32, 0, -32], 0],
  [buildDeviceChart, ENERGY, [0], 'kWh', [5, 4, 3, 2, 1, 0], 2],
  // Device charts correct floating-point errors, but plant charts do not.
  [buildDeviceChart, ENERGY, [3], 'kWh', [3.15, 2.52, 1.89, 1.26, 0.63, 0], 2],
])(
  'the chart built by %p for the %s values %p has a y axis in %s with the grid lines %j',
  (chart, unit, values, axisUnit, intervalList, digits) => {
    const {leftAxisConfig} = chart(unit, ...values);
    // The axis ends at the top grid line, not at the largest value.
    expect(leftAxisConfig).toMatchObject({unit: axisUnit, intervalList, digits, max: intervalList[0]});
  },
);

// The five records lie 300 seconds apart, so the last one has x = 1200 even though the three
// before it yield no point. `y` is divided by 1000 for the axis in kW, while `value` keeps the
// 1500 W for display.
test('a plant chart scales its values to the unit of the y axis, and omits missing values', () => {
  const [series] = buildPlantChart(POWER, '1500', 'null', '', null, 750).dataSets.datas;
  expect(series!.datas.map(({x, y, value}) => [x, y, value])).toEqual([
    [0, 1.5, 1500],
    [1200, 0.75, 750],
  ]);
});

test('a chart with two units has two y axes, and one with three units has a single y axis without labels', () => {
  const units = {energy: ENERGY, hours: HOUR, pr: PERCENT};
  const monthParameterList = Object.entries(units).map(([key, unit]) => createParameter(key, unit));
  const month = {periodType: PeriodType.Month, year: '2024', month: '02', monthParameterList};
  const chartDataList = [{year: 2024, month: 2, day: 3, energy: 40, hours: -4, pr: 80}];
  const originChartData = buildPlantOriginChartData({...month, chartDataList})?.chartData;
  // The source data contain three series throughout; just the number of selected parameters
  // varies.
  const draw = (count: number) =>
    getSelectedParameterChartData({
      ...month,
      monthParameterList: monthParameterList.slice(0, count),
      originChartData,
      name: '2',
    });

  const two = draw(2);
  expect(two.dataSets.datas.map(({axisDependency}) => axisDependency)).toEqual(['left', 'right']);
  expect([two.leftAxisConfig.unit, two.rightAxisConfig?.unit]).toEqual(['kWh', 'h']);

  const three = draw(3);
  expect(three.rightAxisConfig).toBeNull();
  // Each series is divided by its largest absolute value, so 40, -4 and 80 become 1, -1 and 1.
  // Headroom extends this to 1.05 and -1.05, which the grid lines have to enclose.
  expect(three.leftAxisConfig).toMatchObject({
    unit: '',
    drawLabels: false,
    intervalList: [1.59, 1.06, 0.53, 0, -0.53, -1.06],
  });
  // Index 2 is day 3, because empty bars for days 1 and 2 come first.
  expect(three.dataSets.datas.map(({datas}) => datas[2]!.y)).toEqual([1, -1, 1]);
});

test('a chart without selected parameters contains no series', () => {
  const nothing = getSelectedParameterChartData({
    originChartData: null,
    periodType: PeriodType.Day,
    name: '0',
  });
  // The fallback axis has 0 digits, unlike the axis of a series of zeros, which has the same grid
  // lines but 2 digits.
  expect(nothing.leftAxisConfig).toMatchObject({unit: '', intervalList: [5, 4, 3, 2, 1, 0], digits: 0});
  expect(nothing).toMatchObject({dataSets: {datas: []}, rightAxisConfig: null});
});

describe('buildPlantOriginChartData', () => {
  const list = [createParameter('generationValue', ENERGY)];

  test('the chart of a month has a bar for every day, and ignores records of other months', () => {
    // The null on day 10 still counts as a point with height 0. The record of March gets the slot
    // `false`, which becomes 0, and the one without a day gets NaN; neither passes the check x >
    // 0.
    const records: HistoryRecord[] = [
      {year: 2024, month: 2, day: 10, generationValue: null},
      {year: 2024, month: 2, day: 3, generationValue: '12.5'},
      {year: 2024, month: 3, day: 4, generationValue: 99},
      {year: 2024, month: 2, generationValue: 99},
    ];
    const {chartData} = buildPlantOriginChartData({
      periodType: PeriodType.Month,
      monthParameterList: list,
      chartDataList: records,
      year: '2024',
      month: '02',
    })!;
    const {datas, ...range} = chartData.generationValue!;
    // The range is computed before the empty bars are added.
    expect(range).toEqual({max: 12.5, min: 0, isUnitNormalizationEnable: true});
    expect(datas).toHaveLength(29);
    expect(datas[0]).toEqual({x: 1, y: 0, value: null, timeStamp: '2024-02-01'});
    // `value` keeps the string from the service, while `y` is the parsed number.
    expect(datas[2]).toEqual({x: 3, y: 12.5, value: '12.5', timeStamp: '2024-02-03'});
  });

  test('the chart of all years starts in 2020, or in an earlier year with records, and ends with the current year', () => {
    // maxYear depends on Date.now(), so without a fixed clock the expected years would change over
    // time.
    jest.useFakeTimers({now: new Date(2025, 5, 1)});
    const createHistory = (...years: number[]) => ({
      periodType: PeriodType.Total,
      totalParameterList: list,
      chartDataList: years.map(year => ({year, generationValue: 1})),
    });
    const build = (...years: number[]) => buildPlantOriginChartData(createHistory(...years));
    expect(build(2023, 2022)).toMatchObject({minYear: 2020, maxYear: 2025});
    expect(build(2018)).toMatchObject({minYear: 2018, maxYear: 2025});
    // At this time, it is already 2026 in Auckland.
    jest.setSystemTime(new Date('2025-12-31T12:00Z'));
    const farEast = {...createHistory(2023), timezone: 'Pacific/Auckland'};
    expect(buildPlantOriginChartData(farEast)).toMatchObject({maxYear: 2026});
    const originChartData = build(2023, 2022)?.chartData;
    const total = {periodType: PeriodType.Total, totalParameterList: list, name: '4'};
    // Years without records get no bar, so there are two labels although the years run from 2020
    // on.
    expect(getSelectedParameterChartData({...total, originChartData}).xAxisConfig.labelCount).toBe(2);
    // The fake clock would otherwise stay in place for the tests that follow.
    jest.useRealTimers();
  });

  test('the chart of a day contains weather icons, and the temperature in the unit of the user', () => {
    const dayParameterList = [createParameter('weatherPicName')];
    const day = {periodType: PeriodType.Day, dayParameterList, zeroClock: ZERO_CLOCK, tempUnit: TempUnit.F};
    // The first record lies one second before the day, so x is -1 and it is dropped entirely. The
    // last one has no temperature but still gets an icon, and its code is not in iconNames. 20 °C
    // is 68 °F.
    const weatherData = [
      {datetime: ZERO_CLOCK - 1, temp: 1, weatherPic: 'sunny'},
      {datetime: ZERO_CLOCK + 3600, temp: 20, weatherPic: 'rainy-s'},
      {datetime: ZERO_CLOCK + 7200, temp: null, weatherPic: 'hail'},
    ];
    const originChartData = buildPlantOriginChartData({...day, weatherData})?.chartData;
    expect(originChartData?.temp?.datas).toEqual([{x: 3600, y: 68, value: 68, timeStamp: ZERO_CLOCK + 3600}]);
    const {xAxisConfig} = getSelectedParameterChartData({...day, originChartData, name: '0'});
    expect(xAxisConfig.iconSize).toBe(15);
    expect(xAxisConfig.datas?.map(({y, name}) => [y, name])).toEqual([
      ['Drizzling', 'Light rain'],
      ['Unknown', '--'],
    ]);
  });

  // Values that are not arrays count as empty lists. In the array, null is filtered out, and 7 has
  // no date, so it must be dropped before `key in record`, which throws for a number.
  test.each([{}, null, 'odd', [null, 7]])(
    'a chart contains no series if the records in the response are %j',
    odd => {
      const answer = {chartDataList: odd, weatherData: odd} as object;
      for (const periodType of Object.values(PeriodType)) {
        const built = buildPlantOriginChartData({...answer, periodType, dayParameterList: list});
        // `built` is undefined for a week, hence the optional access.
        expect(built?.chartData.generationValue).toBeUndefined();
      }
    },
  );
});

test('the battery chart shows the last state of charge of every half hour', () => {
  // 600 and 1500 both fall into slot 0, where the later reading wins. 48 * 1800 is the start of
  // the next day, slot 48, which has no bar.
  const readings = [
    [600, 40],
    [1500, 50],
    [48 * 1800, 99],
  ] as const;
  const datas = readings.map(([x, y]) => ({x, y, value: y, timeStamp: ZERO_CLOCK + x}));
  const batterySoc = {datas, max: 99, min: 0, isUnitNormalizationEnable: true} as const;
  const {dataSets, leftAxisConfig, xAxisConfig} = buildStateOfChargeChart({batterySoc}, ZERO_CLOCK);
  const bars = dataSets.datas[0]!.datas;
  expect(bars).toHaveLength(48);
  expect(bars[0]).toEqual({x: 0, y: 50, value: 50, timeStamp: ZERO_CLOCK});
  expect(bars[47]).toEqual({x: 47, y: 0, value: null, timeStamp: ZERO_CLOCK + 47 * 1800});
  // Slot 6 starts after 6 * 1800 = 10800 seconds, which is three hours.
  expect(xAxisConfig.intervalList?.[6]).toBe('03:00');
  const fromEmptyToFull = {intervalList: [100, 75, 50, 25, 0], max: 100, min: 0, unit: '%'};
  expect(leftAxisConfig).toMatchObject(fromEmptyToFull);
  // Without data, the series and its fixed scale remain, so the chart shows empty bars instead of
  // nothing.
  expect(buildStateOfChargeChart(null)).toMatchObject({
    dataSets: {datas: [{name: 'batterySoc'}]},
    leftAxisConfig: fromEmptyToFull,
  });
});

// In spring the clock skips an hour before 03:00, so that label starts after two real hours, at
// slot 4. In autumn an hour is repeated, and it starts after four, at slot 8.
test.each([
  ['23 hours', '2024-03-31', 46, 4],
  ['25 hours', '2024-10-27', 50, 8],
])('the battery chart has a bar for every half hour of a day with %s', (_, day, count, threeOClock) => {
  const zone = 'Europe/Berlin';
  const [year = 0, month = 0, date = 0] = day.split('-').map(Number);
  const dayStart = getStartOfDay({year, month, day: date}, zone);
  // This reading falls into the last half hour of the day, slot 45 or 49. With a fixed count of 48
  // bars, the longer day would lose it.
  const reading = {x: (count - 1) * 1800, y: 70, value: 70, timeStamp: dayStart + (count - 1) * 1800};
  const {dataSets, xAxisConfig} = buildStateOfChargeChart(
    {batterySoc: createNumberSeries([reading])},
    dayStart,
    zone,
  );
  expect(dataSets.datas[0]!.datas).toHaveLength(count);
  expect(dataSets.datas[0]!.datas.at(-1)).toMatchObject({y: 70});
  expect(xAxisConfig.intervalList).toHaveLength(count);
  expect(xAxisConfig.intervalList?.indexOf('03:00')).toBe(threeOClock);
});

test('a device chart assigns colours to series that have no colour of their own', () => {
  const series = {datas: [], max: 0, min: 0};
  // `missing` has no data and `unselected` is switched off, so neither appears in the chart.
  const list = [
    createParameter('missing', TEMP),
    {...createParameter('own', TEMP), color: '#123456'},
    createParameter('first', TEMP),
    {...createParameter('unselected', TEMP), isSelected: false},
    createParameter('second', TEMP),
  ];
  const chart = processChartData(
    {own: series, first: series, unselected: series, second: series},
    list,
    0,
    '0',
  );
  expect(chart.dataSets.datas.map(({color}) => color)).toEqual(['#123456', '#3BBCAD', '#7AB2FF']);
});

// Zero must stay a number: buildDaySeries leaves a gap for undefined, whereas buildCalendarSeries
// turns undefined into a bar of height 0.
test.each([
  ['12.5', 12.5],
  ['12abc', 12],
  [0, 0],
  ['', undefined],
  ['--', undefined],
  ['null', undefined],
  [null, undefined],
  [NaN, undefined],
])('the chart value %p is parsed as %p', (value, number) => expect(parseChartValue(value)).toBe(number));
