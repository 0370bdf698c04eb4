import {PeriodType} from '@/foundation/enums/periodType';
import {plantEffects} from '@/plant/effects/plantEffects';
import {
  REQUEST_COMPLEX_PLANT_INFO,
  REQUEST_PLANT_DETAIL_CHART,
  REQUEST_PLANT_DETAIL_CHART_MONTH,
} from '@/store/actionTypes';
import {serve, settle, startStore} from '@/testing/testStore';
import {getPlantInformation, getPlantRealtimeData} from './plantInformation';
import {getPowerAnalysisData} from './powerAnalysisCards';

const INFORMATION = 'information';
const REAL_TIME = 'realTime';
const ANALYSIS = 'analysis';

function start(answers: Record<string, unknown>) {
  const requests = serve(answers);
  const store = startStore(plantEffects, {
    [INFORMATION]: getPlantInformation,
    [REAL_TIME]: getPlantRealtimeData,
    [ANALYSIS]: getPowerAnalysisData,
  });
  store.dispatch({type: 'openPlantDetail', payload: 7});
  const run = async (type: string, payload?: object) => {
    store.dispatch({type, payload});
    await settle();
    return store.getState().plantDetail;
  };
  return {...store, run, requests};
}

test('the information of a plant leads to its values, and says whether meters wait to be set up', async () => {
  const {run} = start({
    '/station/7?': {installedCapacity: 1500, gridInterconnectionType: 'EXCESS'},
    '/metering': {},
    '/fast/system/7': {generationPower: 5},
    '/unconfigured': [{deviceId: 1}],
  });
  expect(await run(INFORMATION)).toMatchObject({
    realTimePowerView: {capacity: '1.5', capacityUnit: 'MWp'},
    gridInterconnectionType: 'EXCESS',
    generationPower: 5,
    plantNeedConfigMeter: true,
  });
});

test('the values of the moment and of the periods also come from one request', async () => {
  const {run} = start({
    '/current/flow/7': {
      installedCapacity: 4,
      stationCurrentDto: {usePower: 0},
      stationStatisticValueDto: {generationValueDay: 12, generationValueTotal: '2000'},
    },
  });
  const plant = await run(REAL_TIME, {plantId: 7, year: 2024, month: 5, day: 1});
  expect(plant).toMatchObject({installedCapacity: 4, usePower: 0, generationValueDay: 12});
  expect(plant.genDataList?.map(({value}) => value.toString())).toEqual(['12kWh', null, null, '2MWh']);
});

const may = {year: 2024, month: 5, day: 1};

test.each([
  [
    'where the energy went',
    {analysisResult: 1, genValue: 9, gvForUse: 6, gvForUseRatio: 66, gvForCharge: 1, gvForGrid: 2},
    'BATTERY_BACKUP',
    null,
    ['6kWh', '1kWh', '2kWh'],
  ],
  [
    'no battery where there is none',
    {analysisResult: 1, gvForUse: 6, gvForGrid: 2},
    'EXCESS',
    null,
    ['6kWh', '2kWh'],
  ],
  [
    'which values are missing',
    {analysisResult: 0, noResultValueList: ['genValue', 'odd', 'buyValue']},
    'EXCESS',
    'Production, Purchased',
    [],
  ],
])('the cards of an analysis say %s', async (_, answer, gridType, missDatas, generation) => {
  const {run} = start({'/analysis/7/month?year=2024&month=5': answer});
  const request = {plantId: 7, periodType: PeriodType.Month, date: new Date(), dateObject: may, gridType};
  const cards = (await run(ANALYSIS, request)).powerAnalysisDataList;
  expect(cards).toMatchObject({missDatas, generation: {title: 'Monthly Production'}});
  expect('generation' in cards && cards.generation.list.map(({value}) => value.toString())).toEqual(
    generation,
  );
});

test('the form of a plant gets its areas, and keeps the lists that it has when new ones fail', async () => {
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
  expect(plantDetailInfo?.regionDetail).toEqual([{id: 1}, undefined, {id: 3}]);
  expect(getState().common).toMatchObject({timezoneList: [{code: 'PRC'}], currencyList: []});
  expect(lifecycleFunc.onError).not.toHaveBeenCalled();
  expect(lifecycleFunc.onFinish).toHaveBeenCalledTimes(1);
});

test('the chart of the header keeps the choice of series for its period alone', async () => {
  const {run, dispatch} = start({
    '/record?': {records: []},
    '/stats/month?': {records: [], statistics: {pr: 80}},
  });
  const onCallBack = jest.fn();
  const question = {
    ...may,
    isHome: false,
    gridInterconnectionType: 'EXCESS',
    timezone: 'Asia/Tokyo',
    onCallBack,
  };
  const shown = ({chart}: Awaited<ReturnType<typeof run>>) =>
    chart.data.filter(({isSelected}) => isSelected).map(({text}) => text);

  const {chart} = await run(REQUEST_PLANT_DETAIL_CHART, {...question, type: 'day'});
  const data = chart.data.map(series => ({...series, isSelected: series.type === 'temperature'}));
  dispatch({type: 'EFFECT/PLANT_DETAIL_CHART_RELOAD', payload: {data}});
  expect(shown(await run(REQUEST_PLANT_DETAIL_CHART, {...question, type: 'day'}))).toEqual([
    'Local temperature',
  ]);

  const month = await run(REQUEST_PLANT_DETAIL_CHART_MONTH, {...question, type: 'month'});
  expect(shown(month)).toEqual(['Daily production']);
  expect(month.chart.chartHeaderList).toContainEqual({type: 'pr', text: 'PR of the month', value: 80});
  expect(onCallBack).toHaveBeenCalledTimes(3);

  // Plants of other kinds have no such chart.
  const other = {...question, type: 'month', gridInterconnectionType: 'OFF_GRID'};
  expect((await run(REQUEST_PLANT_DETAIL_CHART_MONTH, other)).chart.data).toEqual([]);
  expect(onCallBack).toHaveBeenCalledTimes(3);
});
