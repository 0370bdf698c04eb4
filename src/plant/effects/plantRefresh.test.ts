/*
 * Runs the combined plant effects in a test store against mocked HTTP responses, and checks the
 * resulting `plantDetail` state and the requested addresses. The tests begin with `start`, which
 * installs the mocks and returns helpers that dispatch a reload and read state and requests. A
 * later `mockResponses` call changes what the following requests receive, and `delayResponses`
 * wraps the `fetch` installed at that moment, so it has to come after the mocks it should delay.
 * Expectations placed directly after a dispatch check what happens synchronously, while those
 * after `waitForPromises` check the settled state.
 */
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
import {createTestStore, mockResponses, waitForPromises} from '@/testing/testStore';
import {plantEffects} from './plantEffects';

/** 6:00 on 1 May 2024 in Tokyo, which is still 30 April in Europe and America. */
const lastUpdateTime = Date.UTC(2024, 3, 30, 21) / 1000;

/**
 * Keys are parts of addresses. The two `/system/7` entries overlap on purpose: `usePower` is 0 in
 * the fast one and 9 in the other, so a zero must count as a value, whereas the null `wirePower`
 * must give way to -4.
 */
const responses = {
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

/**
 * Pass `changes` under a key that differs from those in `responses`, such as `station/7?` without
 * the leading slash. With an identical key, the default would overwrite the change, because
 * `responses` is spread last.
 */
function start(changes: Record<string, unknown> = {}) {
  const store = createTestStore(plantEffects);
  publishStore(store);
  store.dispatch({type: UPDATE_ACCOUNT_TYPE, payload: AccountType.PERSONAL_USER});
  // This list belongs to the mocks installed here. Tests that install others and check later
  // requests read the list returned by their own `mockResponses` call.
  const requests = mockResponses({...changes, ...responses});
  const refresh = async () => {
    store.dispatch({type: REQUEST_PLANT_DETAIL_DATA, payload: {plantId: 7}});
    await waitForPromises();
  };
  // The greedy pattern cuts each address up to its last `-s`, so that expectations can start at
  // the path, for example `/history/power/7`. The filter sees only the shortened address.
  const findRequests = (part: string) =>
    requests.map(({address}) => address.replace(/^.*-s/, '')).filter(address => address.includes(part));
  // `plant` is a function because each call must read the current state, not the one at the start
  // of the test.
  return {...store, refresh, findRequests, plant: () => store.getState().plantDetail};
}

/** Delays the responses from these addresses until the returned function is called. */
function delayResponses(...parts: string[]) {
  // Captures the current `fetch`, so calls can be nested: a second delay wraps the first, and each
  // is released separately.
  const fetchImmediately = globalThis.fetch;
  // The promise executor runs synchronously, so the real resolver has replaced this placeholder
  // before the function returns.
  let release = () => {};
  const released = new Promise<void>(resolve => (release = resolve));
  globalThis.fetch = async (address, options) => {
    if (parts.some(part => String(address).includes(part))) await released;
    return fetchImmediately(address, options);
  };
  return release;
}

test('reloading a plant combines the current values from two endpoints, and loads the charts of the latest day', async () => {
  const {refresh, findRequests, plant} = start();
  await refresh();

  expect(plant()).toMatchObject({
    name: 'Hillside',
    // Values from the faster endpoint take precedence.
    generationPower: 5,
    usePower: 0,
    wirePower: -4,
    generationValueTotal: 100,
    lastUpdateTime: '2024/05/01 06:00:00 UTC+09:00',
  });
  // The 120 comes from `generationUploadTotalOffset`, while `generationValueTotal` above holds the
  // 100 from `generationTotal`.
  expect(plant().genDataList?.[3]?.value.value).toBe('120');
  // Sorted, because the order of the two requests does not matter. Both must ask for 1 May, the
  // day in Tokyo, although it is still 30 April in UTC.
  expect(findRequests('/history').sort()).toEqual([
    '/history/power/7/record?year=2024&month=05&day=01',
    '/history/power/analysis/7/day?year=2024&month=5&day=1',
  ]);
  // The point lies at 6:00 in Tokyo, expressed as 21,600 seconds after midnight.
  expect(plant().chartData.dataSets?.datas[0]?.datas).toMatchObject([{x: 6 * 3600}]);
  // The personal view shows no weather in its charts.
  expect(findRequests('/weather/record')).toEqual([]);
});

test('the energy analysis switches to the next day with data, whichever of the two endpoints responds first', async () => {
  const {refresh, plant} = start();
  // The offset is in days. 0.1 adds 8,640 seconds, which gives 8:24 on the same day in Tokyo, and
  // 1 gives 6:00 on 2 May.
  const mockLatestData = (day: number) => {
    const later = {lastUpdateTime: lastUpdateTime + day * 86_400};
    mockResponses({...responses, '/fast/system/7': later});
  };
  mockLatestData(0.1);
  // Holds back the endpoint with the later time, so the older time arrives first in this round.
  // The second round has no delay.
  const releaseResponse = delayResponses('/fast/system/7');
  await refresh();
  releaseResponse();
  await waitForPromises();

  mockLatestData(1);
  await refresh();
  expect(plant().analysisDayDate).toEqual(new Date((lastUpdateTime + 86_400) * 1000));
});

test('loads no charts for a plant after the user has opened another one', async () => {
  jest.useFakeTimers();
  const {dispatch, findRequests} = start();
  // `/system/7` matches both endpoints for current values, so neither can start the charts of
  // plant 7. Only the timeout in `getPlantDataBoardData` could still do so.
  delayResponses('/system/7', '/station/8');
  const open = async (plantId: number) => {
    dispatch({type: REQUEST_PLANT_DETAIL_DATA, payload: {plantId}});
    // The timeout for plant 7 must not expire within these first four seconds, while that plant is
    // still open, or its charts would be requested legitimately.
    await jest.advanceTimersByTimeAsync(4000);
  };
  await open(7);
  await open(8);
  // Restored before the expectation, so that a failure does not leave fake timers to the following
  // tests.
  jest.useRealTimers();
  expect(findRequests('/history')).toEqual([]);
});

test('reloading a plant keeps a chart that is still loading, and retries one that has failed', async () => {
  const {dispatch, refresh, findRequests, plant} = start();
  await refresh();
  const choose = (periodType: number) => {
    const date = new Date(2024, 3, 2, 12);
    dispatch({type: REQUEST_PLANT_CHART_DATA, payload: {plantId: 7, periodType, date}});
  };

  choose(PeriodType.Month);
  const chosen = {chartPeriodType: PeriodType.Month, chartMonthDate: new Date(2024, 3, 2, 12)};
  // Checked without waiting: the selection changes at once, but the previous day chart stays until
  // the month data arrive.
  expect(plant()).toMatchObject({...chosen, chartData: {periodType: PeriodType.Day}});
  await refresh();
  expect(plant()).toMatchObject({...chosen, chartData: {periodType: PeriodType.Month}});
  // One request for the day chart and one for the month chart. A third would mean that the reload
  // had repeated a chart in the state `awaited`. The energy analysis does not count, since its
  // path is `/history/power/analysis/7`.
  expect(findRequests('/history/power/7')).toHaveLength(2);

  mockResponses({'/stats/year': 500, ...responses});
  choose(PeriodType.Year);
  await waitForPromises();
  expect(plant()).toMatchObject({
    chartPeriodType: PeriodType.Year,
    chartData: {dataSets: {datas: []}},
    chartSource: {state: 'failed'},
  });

  const again = mockResponses({
    '/stats/year': {records: [{year: 2024, month: 4, generationValue: 8}]},
    ...responses,
  });
  // The selection is unchanged, but its state is `failed`, so `reloadChartIfNeeded` requests the
  // year again.
  await refresh();
  expect(again.filter(({address}) => address.includes('/stats/year?year=2024'))).toHaveLength(1);
  expect(plant().chartData.dataSets?.datas).toHaveLength(1);
});

test('selecting a period while the plant is loading loads the chart as soon as the plant is loaded', async () => {
  const {dispatch, refresh, findRequests, plant} = start();
  // Not awaited: `refresh` dispatches synchronously before its first pause, so the selection below
  // arrives while the plant is loading.
  const pendingReload = refresh();
  const choice = {plantId: 7, periodType: PeriodType.Month, date: new Date()};
  dispatch({type: REQUEST_PLANT_CHART_DATA, payload: choice});
  await pendingReload;
  // The selected date is today, yet the single request asks for May 2024, the month of the latest
  // data.
  expect(findRequests('/stats/month')).toEqual(['/history/power/7/stats/month?year=2024&month=05']);
  expect(plant().chartData.dataSets?.datas).not.toEqual([]);
});

test('the chart of all years ends with the current year in the time zone of the plant', async () => {
  const {dispatch, refresh, findRequests} = start();
  await refresh();
  // 20:00 UTC on 31 December is 5:00 on 1 January 2025 in Tokyo, hence `endYear=2025`. The spy
  // affects `Date.now()` but not `new Date()`, so the effect must read the time from the former.
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.UTC(2024, 11, 31, 20));
  dispatch({type: REQUEST_PLANT_CHART_DATA, payload: {plantId: 7, periodType: PeriodType.Total}});
  await waitForPromises();
  now.mockRestore();
  expect(findRequests('/stats/total')).toEqual(['/history/power/7/stats/total?startYear=2005&endYear=2025']);
});

test('reloading a plant replaces an empty chart of the current month by the chart of the latest month with data', async () => {
  const {dispatch, refresh, plant} = start();
  // Now neither endpoint reports an update time, so the latest day falls back to today. The mocked
  // monthly records are from 2024 and leave the current month empty.
  mockResponses({...responses, '/operating/system/7': {}});
  await refresh();
  const today = {plantId: 7, periodType: PeriodType.Month, date: new Date()};
  dispatch({type: REQUEST_PLANT_CHART_DATA, payload: today});
  await waitForPromises();
  expect(plant().chartData.dataSets?.datas).toEqual([]);

  const requests = mockResponses(responses);
  await refresh();
  expect(requests.map(({address}) => address)).toContainEqual(
    expect.stringContaining('/stats/month?year=2024&month=05'),
  );
});

test('selecting a period for the chart also reloads the plant if loading it has failed before', async () => {
  const {dispatch, refresh, plant} = start({'station/7?': 500});
  await refresh();
  expect(plant().hasRecordFailed).toBe(true);

  mockResponses(responses);
  const choice = {plantId: 7, periodType: PeriodType.Month, date: new Date()};
  dispatch({type: REQUEST_PLANT_CHART_DATA, payload: choice});
  await waitForPromises();
  expect(plant()).toMatchObject({hasRecordFailed: false, chartData: {periodType: PeriodType.Month}});
});

test.each([true, false])(
  'a chart waits for the weather data only if it shows the weather (shown: %s)',
  async isShown => {
    const {dispatch, refresh, plant} = start({'/weather/': [{datetime: lastUpdateTime, temp: 1}]});
    // Must precede the reload, because the personal view set by `start` has no weather in its
    // charts.
    dispatch({type: UPDATE_ACCOUNT_TYPE, payload: AccountType.BUSINESS_MEMBER});
    await refresh();
    const parameterList = plant().chartDayParameterList!.map(one =>
      one.isWeather ? {...one, isSelected: isShown} : one,
    );
    dispatch({type: SET_PLANT_CHART_PARAMETER, payload: {parameterList, periodType: PeriodType.Day}});

    const releaseResponse = delayResponses('/weather/');
    // A day other than the loaded 1 May, so that a new chart is requested while the weather is
    // held back.
    dispatch({type: REQUEST_PLANT_CHART_DATA, payload: {plantId: 7, date: new Date(2024, 3, 30)}});
    await waitForPromises();
    expect(plant().chartSource?.state).toBe(isShown ? 'awaited' : 'incomplete');
    // Keeps the reference, because the last expectation compares identity: an equal but newly
    // built chart would count as replaced.
    const {chartData} = plant();
    releaseResponse();
    await waitForPromises();
    expect(plant().chartSource?.state).toBe('whole');
    // Late weather data only replace a chart that shows the weather. Replacing another chart would deselect its
    // highlighted point.
    expect(plant().chartData === chartData).toBe(!isShown);
  },
);

test('reloading a plant keeps its previous values until both endpoints have responded', async () => {
  const {refresh, plant} = start();
  // `incomeValue` comes only from this endpoint, `generationPower` only from the other one, and
  // `usePower` from both.
  mockResponses({...responses, '/fast/system/7': {usePower: 3, incomeValue: 12, lastUpdateTime}});
  await refresh();
  expect(plant()).toMatchObject({generationPower: 3, usePower: 3, incomeValue: 12});

  mockResponses({...responses, '/fast/system/7': {usePower: 4, incomeValue: null, lastUpdateTime}});
  const releaseResponse = delayResponses('/operating/system/');
  await refresh();
  // The null income does not clear the 12 yet, since the pending endpoint could still supply a
  // value. The new `usePower` is shown immediately.
  expect(plant()).toMatchObject({generationPower: 3, usePower: 4, incomeValue: 12});
  releaseResponse();
  await waitForPromises();
  expect(plant()).toMatchObject({generationPower: 3, usePower: 4, incomeValue: undefined});
});

test('a chart has the same series as its legend after the user hides a series and after a reload', async () => {
  const {dispatch, refresh, plant} = start();
  await refresh();
  dispatch({
    type: REQUEST_PLANT_CHART_DATA,
    payload: {plantId: 7, periodType: PeriodType.Month, date: new Date(2024, 3, 2)},
  });
  await waitForPromises();
  const drawn = () => plant().chartData.dataSets?.datas.map(({name, color}) => [name, color]);
  // The legend lists enabled series whose key also occurs in the loaded data, so a parameter
  // without data is left out on both sides.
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
  // In the personal view, hiding a series applies to all bar charts.
  expect(plant().chartYearParameterList!.find(({key}) => key === 'generationValue')?.enableInView).toBe(
    false,
  );

  await refresh();
  expect(drawn()).toEqual(shown());
  // The reload shows both mocked series again, including the hidden one. The count also rules out
  // two equal but empty lists.
  expect(drawn()).toHaveLength(2);
});

test('a swipe on the battery chart switches the page of its card, even after a press on the legend', async () => {
  const {dispatch, refresh, plant} = start({
    'station/7?': {...responses['/station/7?'], gridInterconnectionType: 'BATTERY_BACKUP'},
  });
  await refresh();
  expect(plant().batteryChartData?.xScalable).toBe(false);
  // The list is passed back unchanged, which is enough to redraw the chart from the legend.
  const payload = {parameterList: plant().batteryChartDayParameterList, periodType: PeriodType.Day};
  dispatch({type: SET_PLANT_BATTERY_CHART_PARAMETER, payload});
  expect(plant().batteryChartData?.xScalable).toBe(false);
});

test('ignores responses for a plant after the user has opened another one', async () => {
  const {dispatch, refresh, plant} = start();
  const pendingReload = refresh();
  dispatch({type: 'EFFECT/PLANT_ID', payload: {plantId: 8}});
  dispatch({type: REQUEST_PLANT_DETAIL_DATA, payload: {plantId: 8}});
  await pendingReload;
  expect(plant()).toMatchObject({plantId: 8, name: null, plantInfo: {}, follow: false, chartDayDate: null});
});

test('returning to the page of another plant removes the data of the previous one', async () => {
  const {dispatch, refresh, plant} = start();
  await refresh();
  dispatch({type: REQUEST_PLANT_DETAIL_DATA, payload: {plantId: 8}});
  // No waiting here: the dispatch itself must clear the old values, before any response for plant
  // 8.
  expect(plant()).toMatchObject({plantId: 8, name: null, generationPower: null});
});

test('a plant that is closed while its chart is loading, and opened again immediately, shows the chart', async () => {
  const {dispatch, refresh, plant} = start();
  await refresh();
  const releaseChart = delayResponses('/history/power/7');
  const choice = {plantId: 7, periodType: PeriodType.Day, date: new Date(2024, 4, 1)};
  dispatch({type: REQUEST_PLANT_CHART_DATA, payload: choice});
  const releaseRecord = delayResponses('/station/7?');
  dispatch({type: 'EFFECT/PLANT_ID', payload: {plantId: 7}});
  const pendingReload = refresh();
  // The chart is released first, so its data arrive after the plant was reopened but while its
  // record is still missing.
  releaseChart();
  await pendingReload;
  releaseRecord();
  await waitForPromises();
  expect(plant().chartData.dataSets?.datas).toMatchObject([{datas: [{x: 6 * 3600}]}]);
});
