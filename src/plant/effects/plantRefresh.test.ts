import {AccountType} from '@/foundation/enums/accountType';
import {PeriodType} from '@/foundation/enums/periodType';
import {publishStore} from '@/foundation/holders/globalStore';
import {
  REQUEST_PLANT_CHART_DATA,
  REQUEST_PLANT_DETAIL_DATA,
  SET_PLANT_BATTERY_CHART_PARAMETER,
  SET_PLANT_CHART_PARAMETER,
  UPDATE_ACCOUNT_TYPE,
} from '@/store/actionTypes';
import {serve, settle, startStore} from '@/testing/testStore';
import {plantEffects} from './plantEffects';

/** 1 May 2024, 06:00 in Tokyo; in Europe and America it is still April. */
const lastUpdateTime = Date.UTC(2024, 3, 30, 21) / 1000;

const answers = {
  '/station/7?': {
    name: 'Hillside',
    gridInterconnectionType: 'EXCESS',
    region: {nationId: 1, level1: 2, level2: '', timezone: 'Asia/Tokyo'},
  },
  '/metering': {cumulativeElectricMethod: 'TOTAL_FROM_DEVICE_UPLOAD'},
  '/fast/system/7': {generationPower: 5, usePower: 0, wirePower: null, lastUpdateTime: null},
  '/operating/system/7': {
    generationPower: 3,
    usePower: 9,
    wirePower: -4,
    generationTotal: 100,
    generationUploadTotalOffset: 120,
    lastUpdateTime,
  },
  '/record?': {records: [{dateTime: lastUpdateTime, generationPower: '2', usePower: 4}]},
  '/stats/month?': {
    records: [4, 5].map(month => ({year: 2024, month, day: 1, generationValue: 8, useValue: 6})),
  },
};

function start(changes: Record<string, unknown> = {}) {
  const store = startStore(plantEffects);
  publishStore(store);
  store.dispatch({type: UPDATE_ACCOUNT_TYPE, payload: AccountType.PERSONAL_USER});
  const requests = serve({...changes, ...answers});
  const refresh = async () => {
    store.dispatch({type: REQUEST_PLANT_DETAIL_DATA, payload: {plantId: 7}});
    await settle();
  };
  const asked = (part: string) =>
    requests.map(({address}) => address.replace(/^.*-s/, '')).filter(address => address.includes(part));
  return {...store, refresh, asked, plant: () => store.getState().plantDetail};
}

/** Holds up the answers to these addresses until the returned function is called. */
function holdUp(...parts: string[]) {
  const answerAtOnce = globalThis.fetch;
  let release = () => {};
  const released = new Promise<void>(resolve => (release = resolve));
  globalThis.fetch = async (address, options) => {
    if (parts.some(part => String(address).includes(part))) await released;
    return answerAtOnce(address, options);
  };
  return release;
}

test('a refresh joins both answers about the moment, and ends with the charts of the plant’s own day', async () => {
  const {refresh, asked, plant} = start();
  await refresh();

  expect(plant()).toMatchObject({
    name: 'Hillside',
    // The sooner answer counts where it knows something.
    generationPower: 5,
    usePower: 0,
    wirePower: -4,
    generationValueTotal: 100,
    lastUpdateTime: '2024/05/01 06:00:00 UTC+09:00',
  });
  expect(plant().genDataList?.[3]?.value.value).toBe('120');
  expect(asked('/history').sort()).toEqual([
    '/history/power/7/record?year=2024&month=05&day=01',
    '/history/power/analysis/7/day?year=2024&month=5&day=1',
  ]);
  expect(plant().chartData.dataSets?.datas[0]?.datas).toMatchObject([{x: 6 * 3600}]);
  // Owners never see it there.
  expect(asked('/weather/record')).toEqual([]);
});

test('the analysis goes on with the days, also when the slower of two answers has come first', async () => {
  const {refresh, plant} = start();
  const reportOnDay = (day: number) => {
    const later = {lastUpdateTime: lastUpdateTime + day * 86_400};
    serve({...answers, '/fast/system/7': later});
  };
  reportOnDay(0.1);
  const answerSoon = holdUp('/fast/system/7');
  await refresh();
  answerSoon();
  await settle();

  reportOnDay(1);
  await refresh();
  expect(plant().analysisDayDate).toEqual(new Date((lastUpdateTime + 86_400) * 1000));
});

test('nothing more is asked for a plant that has been left for one that answers slowly', async () => {
  jest.useFakeTimers();
  const {dispatch, asked} = start();
  holdUp('/system/7', '/station/8');
  const open = async (plantId: number) => {
    dispatch({type: REQUEST_PLANT_DETAIL_DATA, payload: {plantId}});
    await jest.advanceTimersByTimeAsync(4000);
  };
  await open(7);
  await open(8);
  jest.useRealTimers();
  expect(asked('/history')).toEqual([]);
});

test('a refresh leaves the chart that was asked for, and loads one again that failed', async () => {
  const {dispatch, refresh, asked, plant} = start();
  await refresh();
  const choose = (periodType: number) => {
    const date = new Date(2024, 3, 2, 12);
    dispatch({type: REQUEST_PLANT_CHART_DATA, payload: {plantId: 7, periodType, date}});
  };

  choose(PeriodType.Month);
  const chosen = {chartPeriodType: PeriodType.Month, chartMonthDate: new Date(2024, 3, 2, 12)};
  expect(plant()).toMatchObject({...chosen, chartData: {periodType: PeriodType.Day}});
  await refresh();
  expect(plant()).toMatchObject({...chosen, chartData: {periodType: PeriodType.Month}});
  expect(asked('/history/power/7')).toHaveLength(2);

  serve({'/stats/year': 500, ...answers});
  choose(PeriodType.Year);
  await settle();
  expect(plant()).toMatchObject({
    chartPeriodType: PeriodType.Year,
    chartData: {dataSets: {datas: []}},
    chartSource: {state: 'failed'},
  });

  const again = serve({'/stats/year': {records: [{year: 2024, month: 4, generationValue: 8}]}, ...answers});
  await refresh();
  expect(again.filter(({address}) => address.includes('/stats/year?year=2024'))).toHaveLength(1);
  expect(plant().chartData.dataSets?.datas).toHaveLength(1);
});

test('a period that is chosen before anything is known of the plant has its chart as soon as that is possible', async () => {
  const {dispatch, refresh, asked, plant} = start();
  const opened = refresh();
  const choice = {plantId: 7, periodType: PeriodType.Month, date: new Date()};
  dispatch({type: REQUEST_PLANT_CHART_DATA, payload: choice});
  await opened;
  expect(asked('/stats/month')).toEqual(['/history/power/7/stats/month?year=2024&month=05']);
  expect(plant().chartData.dataSets?.datas).not.toEqual([]);
});

test('all years end with the one that it is at the plant', async () => {
  const {dispatch, refresh, asked} = start();
  await refresh();
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.UTC(2024, 11, 31, 20));
  dispatch({type: REQUEST_PLANT_CHART_DATA, payload: {plantId: 7, periodType: PeriodType.Total}});
  await settle();
  now.mockRestore();
  expect(asked('/stats/total')).toEqual(['/history/power/7/stats/total?startYear=2005&endYear=2025']);
});

test('a chart of days that the plant turns out to have no data of gives way to one that it has', async () => {
  const {dispatch, refresh, plant} = start();
  serve({...answers, '/operating/system/7': {}});
  await refresh();
  const today = {plantId: 7, periodType: PeriodType.Month, date: new Date()};
  dispatch({type: REQUEST_PLANT_CHART_DATA, payload: today});
  await settle();
  expect(plant().chartData.dataSets?.datas).toEqual([]);

  const requests = serve(answers);
  await refresh();
  expect(requests.map(({address}) => address)).toContainEqual(
    expect.stringContaining('/stats/month?year=2024&month=05'),
  );
});

test('a period that is pressed when the plant could not be loaded loads it', async () => {
  const {dispatch, refresh, plant} = start({'station/7?': 500});
  await refresh();
  expect(plant().hasRecordFailed).toBe(true);

  serve(answers);
  const choice = {plantId: 7, periodType: PeriodType.Month, date: new Date()};
  dispatch({type: REQUEST_PLANT_CHART_DATA, payload: choice});
  await settle();
  expect(plant()).toMatchObject({hasRecordFailed: false, chartData: {periodType: PeriodType.Month}});
});

test.each([
  ['waits for the weather that it shows', true],
  ['does not wait for weather that nobody has chosen', false],
])('a chart %s', async (_, isShown) => {
  const {dispatch, refresh, plant} = start({'/weather/': [{datetime: lastUpdateTime, temp: 1}]});
  dispatch({type: UPDATE_ACCOUNT_TYPE, payload: AccountType.BUSINESS_MEMBER});
  await refresh();
  const parameterList = plant().chartDayParameterList!.map(one =>
    one.isWeather ? {...one, isSelected: isShown} : one,
  );
  dispatch({type: SET_PLANT_CHART_PARAMETER, payload: {parameterList, periodType: PeriodType.Day}});

  const answerSlowly = holdUp('/weather/');
  dispatch({type: REQUEST_PLANT_CHART_DATA, payload: {plantId: 7, date: new Date(2024, 3, 30)}});
  await settle();
  expect(plant().chartSource?.state).toBe(isShown ? 'awaited' : 'incomplete');
  const {chartData} = plant();
  answerSlowly();
  await settle();
  expect(plant().chartSource?.state).toBe('whole');
  // Nobody who reads it is disturbed.
  expect(plant().chartData === chartData).toBe(!isShown);
});

test('what comes first is shown at once, and what nobody knows any more goes', async () => {
  const {refresh, plant} = start();
  serve({...answers, '/fast/system/7': {usePower: 3, incomeValue: 12, lastUpdateTime}});
  await refresh();
  expect(plant()).toMatchObject({generationPower: 3, usePower: 3, incomeValue: 12});

  serve({...answers, '/fast/system/7': {usePower: 4, incomeValue: null, lastUpdateTime}});
  const answerSlowly = holdUp('/operating/system/');
  await refresh();
  expect(plant()).toMatchObject({generationPower: 3, usePower: 4, incomeValue: 12});
  answerSlowly();
  await settle();
  expect(plant()).toMatchObject({generationPower: 3, usePower: 4, incomeValue: undefined});
});

test('legend and chart agree after another choice of series and after a refresh', async () => {
  const {dispatch, refresh, plant} = start();
  await refresh();
  dispatch({
    type: REQUEST_PLANT_CHART_DATA,
    payload: {plantId: 7, periodType: PeriodType.Month, date: new Date(2024, 3, 2)},
  });
  await settle();
  const drawn = () => plant().chartData.dataSets?.datas.map(({name, color}) => [name, color]);
  const shown = () =>
    plant()
      .chartMonthParameterList!.filter(
        ({enableInView, key}) => enableInView && key in plant().originChartData!,
      )
      .map(({key, color}) => [key, color]);
  expect(drawn()).toEqual(shown());

  const parameterList = plant().chartMonthParameterList!.map(one => ({
    ...one,
    enableInView: one.key === 'useValue',
  }));
  dispatch({type: SET_PLANT_CHART_PARAMETER, payload: {parameterList, periodType: PeriodType.Month}});
  expect(drawn()).toEqual([['useValue', expect.any(String)]]);
  expect(drawn()).toEqual(shown());
  // Owners hide a series once for all bars.
  expect(plant().chartYearParameterList!.find(({key}) => key === 'generationValue')?.enableInView).toBe(
    false,
  );

  await refresh();
  expect(drawn()).toEqual(shown());
  expect(drawn()).toHaveLength(2);
});

test('a swipe over the battery turns the page, also when its legend has been pressed', async () => {
  const {dispatch, refresh, plant} = start({
    'station/7?': {...answers['/station/7?'], gridInterconnectionType: 'BATTERY_BACKUP'},
  });
  await refresh();
  expect(plant().batteryChartData?.xScalable).toBe(false);
  const payload = {parameterList: plant().batteryChartDayParameterList, periodType: PeriodType.Day};
  dispatch({type: SET_PLANT_BATTERY_CHART_PARAMETER, payload});
  expect(plant().batteryChartData?.xScalable).toBe(false);
});

test('answers about a plant that has been left do not reach the next one', async () => {
  const {dispatch, refresh, plant} = start();
  const left = refresh();
  dispatch({type: 'EFFECT/PLANT_ID', payload: {plantId: 8}});
  dispatch({type: REQUEST_PLANT_DETAIL_DATA, payload: {plantId: 8}});
  await left;
  expect(plant()).toMatchObject({plantId: 8, name: null, plantInfo: {}, follow: false, chartDayDate: null});
});

test('the way back to the page of another plant keeps nothing of the one before', async () => {
  const {dispatch, refresh, plant} = start();
  await refresh();
  dispatch({type: REQUEST_PLANT_DETAIL_DATA, payload: {plantId: 8}});
  expect(plant()).toMatchObject({plantId: 8, name: null, generationPower: null});
});

test('a plant that is left while its chart loads, and opened again at once, has its chart', async () => {
  const {dispatch, refresh, plant} = start();
  await refresh();
  const answerChart = holdUp('/history/power/7');
  const choice = {plantId: 7, periodType: PeriodType.Day, date: new Date(2024, 4, 1)};
  dispatch({type: REQUEST_PLANT_CHART_DATA, payload: choice});
  const answerRecord = holdUp('/station/7?');
  dispatch({type: 'EFFECT/PLANT_ID', payload: {plantId: 7}});
  const opened = refresh();
  answerChart();
  await opened;
  answerRecord();
  await settle();
  expect(plant().chartData.dataSets?.datas).toMatchObject([{datas: [{x: 6 * 3600}]}]);
});
