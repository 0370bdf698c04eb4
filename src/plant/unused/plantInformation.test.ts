/*
 * Runs the effects that load plant data in a test store with mocked responses, and checks the
 * `plantDetail` state that results. `start` registers three generators under action types of its
 * own beside `plantEffects`, so that actions put by these generators are handled too. Tests
 * dispatch through `run`, which lets pending promises settle before it reads the state.
 */
import {PeriodType} from '@/foundation/enums/periodType';
import {plantEffects} from '@/plant/effects/plantEffects';
import {
  REQUEST_COMPLEX_PLANT_INFO,
  REQUEST_PLANT_DETAIL_CHART,
  REQUEST_PLANT_DETAIL_CHART_MONTH,
} from '@/store/actionTypes';
import {createTestStore, mockResponses, waitForPromises} from '@/testing/testStore';
import {getPlantInformation, getPlantRealtimeData} from './plantInformation';
import {getPowerAnalysisData} from './powerAnalysisCards';

const INFORMATION = 'information';
const REAL_TIME = 'realTime';
const ANALYSIS = 'analysis';

function start(responses: Record<string, unknown>) {
  const requests = mockResponses(responses);
  const store = createTestStore(plantEffects, {
    [INFORMATION]: getPlantInformation,
    [REAL_TIME]: getPlantRealtimeData,
    [ANALYSIS]: getPowerAnalysisData,
  });
  // `getPlantInformation` takes the plant id from the state and ends early without one, so a plant
  // has to be open before the first `run`.
  store.dispatch({type: 'openPlantDetail', payload: 7});
  const run = async (type: string, payload?: object) => {
    store.dispatch({type, payload});
    // `dispatch` returns before the requests of an effect are answered, so reading the state at
    // once would show the old values.
    await waitForPromises();
    return store.getState().plantDetail;
  };
  return {...store, run, requests};
}

test('loads the record and the values of a plant, and whether any of its meters have to be configured', async () => {
  const {run} = start({
    '/station/7?': {installedCapacity: 1500, gridInterconnectionType: 'EXCESS'},
    '/metering': {},
    '/fast/system/7': {generationPower: 5},
    '/unconfigured': [{deviceId: 1}],
  });
  // The record says 1500 and the state gets 1.5 with the unit MWp, kept as two fields. A list with
  // one unconfigured meter is enough to set the flag.
  expect(await run(INFORMATION)).toMatchObject({
    realTimePowerView: {capacity: '1.5', capacityUnit: 'MWp'},
    gridInterconnectionType: 'EXCESS',
    generationPower: 5,
    plantNeedConfigMeter: true,
  });
});

test('loads the current values and the totals of all periods with one request', async () => {
  const {run} = start({
    '/current/flow/7': {
      installedCapacity: 4,
      stationCurrentDto: {usePower: 0},
      stationStatisticValueDto: {generationValueDay: 12, generationValueTotal: '2000'},
    },
  });
  const plant = await run(REAL_TIME, {plantId: 7, year: 2024, month: 5, day: 1});
  // A power of 0 is a real reading and has to arrive as 0, not as a missing value.
  expect(plant).toMatchObject({installedCapacity: 4, usePower: 0, generationValueDay: 12});
  // The first entry is the day and the last is the total. The answer has no month or year, so
  // these stay null, while the text '2000' is converted to 2MWh.
  expect(plant.genDataList?.map(({value}) => value.toString())).toEqual(['12kWh', null, null, '2MWh']);
});

const may = {year: 2024, month: 5, day: 1};

// Each row holds a description, the answer of the service, the grid type, the expected names of
// missing values and the expected production rows.
test.each([
  [
    'how the produced energy was used',
    {analysisResult: 1, genValue: 9, gvForUse: 6, gvForUseRatio: 66, gvForCharge: 1, gvForGrid: 2},
    'BATTERY_BACKUP',
    null,
    ['6kWh', '1kWh', '2kWh'],
  ],
  [
    'no battery for a plant without one',
    {analysisResult: 1, gvForUse: 6, gvForGrid: 2},
    'EXCESS',
    null,
    ['6kWh', '2kWh'],
  ],
  [
    'the names of missing values',
    {analysisResult: 0, noResultValueList: ['genValue', 'odd', 'buyValue']},
    'EXCESS',
    'Production, Purchased',
    [],
  ],
])('the cards of an energy analysis show %s', async (_, answer, gridType, missDatas, generation) => {
  const {run} = start({'/analysis/7/month?year=2024&month=5': answer});
  // `date` is the current moment, yet the mocked address asks for May 2024: the request must take
  // its period from `dateObject`.
  const request = {plantId: 7, periodType: PeriodType.Month, date: new Date(), dateObject: may, gridType};
  const cards = (await run(ANALYSIS, request)).powerAnalysisDataList;
  expect(cards).toMatchObject({missDatas, generation: {title: 'Monthly Production'}});
  // The `in` check narrows the type for TypeScript. If there were no cards, the expression would
  // be false and the comparison would fail.
  expect('generation' in cards && cards.generation.list.map(({value}) => value.toString())).toEqual(
    generation,
  );
});

test('the data of the plant form are loaded even if an area and the currencies are unavailable', async () => {
  const lifecycleFunc = {onError: jest.fn(), onFinish: jest.fn()};
  const {run, getState} = start({
    '/station/7/detail': {station: {id: 7, region: {nationId: 1, level1: 2, level2: 3, level3: null}}},
    '/searchAreaById/1?': {id: 1},
    '/searchAreaById/2?': 404,
    '/searchAreaById/3?': {id: 3},
    '/listTimezone': [{code: 'PRC', displayName: 'China'}],
    '/listCurrency': 500,
  });
  const {plantDetailInfo} = await run(REQUEST_COMPLEX_PLANT_INFO, {param: {plantId: 7}, lifecycleFunc});
  // The area that failed leaves `undefined` in its place, so the third area does not move up to
  // the second position. The empty `level3` adds no entry.
  expect(plantDetailInfo?.regionDetail).toEqual([{id: 1}, undefined, {id: 3}]);
  expect(getState().common).toMatchObject({timezoneList: [{code: 'PRC'}], currencyList: []});
  expect(lifecycleFunc.onError).not.toHaveBeenCalled();
  expect(lifecycleFunc.onFinish).toHaveBeenCalledTimes(1);
});

test('the header chart keeps the selected series for the same period, and resets them for another one', async () => {
  const {run, dispatch} = start({
    '/record?': {records: []},
    '/stats/month?': {records: [], statistics: {pr: 80}},
  });
  const onCallBack = jest.fn();
  const payload = {
    ...may,
    isHome: false,
    gridInterconnectionType: 'EXCESS',
    timezone: 'Asia/Tokyo',
    onCallBack,
  };
  const shown = ({chart}: Awaited<ReturnType<typeof run>>) =>
    chart.data.filter(({isSelected}) => isSelected).map(({text}) => text);

  const {chart} = await run(REQUEST_PLANT_DETAIL_CHART, {...payload, type: 'day'});
  // Selects the temperature series alone, so that the next load of the same day shows whether the
  // selection is kept.
  const data = chart.data.map(series => ({...series, isSelected: series.type === 'temperature'}));
  dispatch({type: 'EFFECT/PLANT_DETAIL_CHART_RELOAD', payload: {data}});
  expect(shown(await run(REQUEST_PLANT_DETAIL_CHART, {...payload, type: 'day'}))).toEqual([
    'Local temperature',
  ]);

  // The period changes from day to month here, so the selection of the day must give way to the
  // default one.
  const month = await run(REQUEST_PLANT_DETAIL_CHART_MONTH, {...payload, type: 'month'});
  expect(shown(month)).toEqual(['Daily production']);
  expect(month.chart.chartHeaderList).toContainEqual({type: 'pr', text: 'PR of the month', value: 80});
  // Two loads of the day and one of the month make three calls.
  expect(onCallBack).toHaveBeenCalledTimes(3);

  // Plants with other grid types have no header chart.
  const other = {...payload, type: 'month', gridInterconnectionType: 'OFF_GRID'};
  // The chart is emptied for this grid type, and the callback count stays at three.
  expect((await run(REQUEST_PLANT_DETAIL_CHART_MONTH, other)).chart.data).toEqual([]);
  expect(onCallBack).toHaveBeenCalledTimes(3);
});
