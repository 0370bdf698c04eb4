/** Requests for the energy history of a plant. Each function calls one endpoint. */
import type {HistoryRecord} from '@/charts/data/buildPlantOriginChartData';
import type {WeatherRecord} from '@/charts/data/buildWeatherSeries';
import type {ChartStatistics} from '@/charts/data/plantStatistics';
import type {WeatherRegion} from '@/common/services/weatherService';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {get, type RequestResult} from '@/foundation/http/client';
import {
  type Expectation,
  expectList,
  expectRecord,
  expectRecordWithLists,
  expectSuccess,
} from '@/foundation/http/expectations';
import {path} from '@/foundation/http/path';
import type {PlantId} from '@/store/records/plantListRecord';

type Reading = number | string | null;
type DateField = 'year' | 'month' | 'day' | 'startYear' | 'endYear' | 'collectionTime' | 'collectionDay';
/** The date fields of all endpoints. Each request sends only those that its endpoint expects. */
export type HistoryDate = {[Name in DateField]?: number | string};
export type PlantHistoryRequest = HistoryDate & {systemId: PlantId};

export type PlantHistoryResponse = {statistics?: ChartStatistics | null; records: HistoryRecord[]};

/**
 * The energy analysis of a period. `gvFor…` is the produced energy by its use, `uvFrom…` the used energy by its source.
 */
export type PlantEnergyAnalysis = {
  /** 1 if all values are known. */
  analysisResult?: number;
  /** The names of the missing values, such as `genValue`. */
  noResultValueList?: string[] | null;
} & {
  [
    Name in
      | 'genValue'
      | 'useValue'
      | `gvFor${'Use' | 'Grid' | 'Charge'}${'' | 'Ratio'}`
      | `uvFrom${'Gen' | 'Buy' | 'Discharge'}${'' | 'Ratio'}`
  ]?: Reading;
};

const {MAINTAIN, STATION, DICT} = ApiConfig.NGINX;

const pickFields = (date: HistoryDate, fields: DateField[]) =>
  Object.fromEntries(fields.map(field => [field, date[field]]));

const createHistoryRequest =
  <Data>(expect: Expectation<Data>) =>
  (pathBeforeId: string, pathAfterId: string, ...fields: DateField[]) =>
  ({systemId, ...date}: PlantHistoryRequest): Promise<RequestResult<Data>> =>
    get(MAINTAIN + pathBeforeId + path`/${systemId}` + pathAfterId, pickFields(date, fields), {expect});

const createPowerRequest = createHistoryRequest(expectRecordWithLists<PlantHistoryResponse>('records'));
const createAnalysisRequest = createHistoryRequest(expectRecord<PlantEnergyAnalysis>);
const createLayoutRequest = createHistoryRequest(expectSuccess);

export const getPlantPower4Day = createPowerRequest('/history/power', '/record', 'year', 'month', 'day');
export const getPlantPower4Month = createPowerRequest('/history/power', '/stats/month', 'year', 'month');
export const getPlantPower4Year = createPowerRequest('/history/power', '/stats/year', 'year');
export const getPlantPower4Total = createPowerRequest(
  '/history/power',
  '/stats/total',
  'startYear',
  'endYear',
);

// The next four requests are for plants with a battery.
const BATTERY = '/history/batteryPower';
export const getStoragePlantPower4Day = createPowerRequest(BATTERY, '/stats/daily', 'year', 'month', 'day');
export const getStoragePlantPower4Month = createPowerRequest(BATTERY, '/stats/month', 'year', 'month');
export const getStoragePlantPower4Year = createPowerRequest(BATTERY, '/stats/year', 'year');
export const getStoragePlantPower4Total = createPowerRequest(BATTERY, '/stats/total', 'startYear', 'endYear');

const ANALYSIS = '/history/power/analysis';
export const getPlantEnergyAnalysis4Day = createAnalysisRequest(ANALYSIS, '/day', 'year', 'month', 'day');
export const getPlantEnergyAnalysis4Month = createAnalysisRequest(ANALYSIS, '/month', 'year', 'month');
export const getPlantEnergyAnalysis4Year = createAnalysisRequest(ANALYSIS, '/year', 'year');
export const getPlantEnergyAnalysis4Total = createAnalysisRequest(ANALYSIS, '/total', 'startYear', 'endYear');

// The next four requests load the production of each solar module.
export const getPlantLayoutPower4Day = createLayoutRequest(
  '/system/layout',
  '/stats/daily',
  'collectionTime',
);
export const getPlantLayoutPower4Month = createLayoutRequest(
  '/system/layout',
  '/stats/month',
  'collectionDay',
);
export const getPlantLayoutPower4Year = createLayoutRequest('/system/layout', '/stats/year', 'year', 'month');
export const getPlantLayoutPower4Total = createLayoutRequest('/system/layout', '/stats/total', 'year');

/** Loads the planned production. */
export const getPlantPlanPower4Year = ({plantId, year}: {plantId: PlantId; year: number | string}) =>
  get(MAINTAIN + path`/history/power/${plantId}/generation-plan/year`, {year});
export const getPlantPlanPower4Total = ({plantId}: {plantId: PlantId}) =>
  get(MAINTAIN + path`/history/power/${plantId}/generation-plan/total`);

// Older endpoints for the history, the energy analysis and the weather. `type` is the name of the period, such as
// "month".
type HistoryPeriod = HistoryDate & {type: string};

export const getPlantChartData = ({plantId, type, ...date}: HistoryPeriod & {plantId: PlantId}) =>
  get(
    STATION + path`/station/statistic/history/${type}/${plantId}`,
    pickFields(date, ['year', 'month', 'day', 'startYear', 'endYear']),
  );

export const getPlantPowerAnalysiInfo = ({plantId, type, ...date}: HistoryPeriod & {plantId: PlantId}) =>
  get(
    STATION + path`/electric/energy/analysis/${plantId}/${type}`,
    pickFields(date, ['year', 'month', 'day']),
  );

/** Loads the weather of a day or a month. For other periods, the service has no weather data, so the list is empty. */
export const getPlantWeatherChartData = async ({
  type,
  regionNationId,
  regionLevel1,
  regionLevel2,
  ...date
}: HistoryPeriod & WeatherRegion): Promise<RequestResult<WeatherRecord[]>> =>
  type === 'month' || type === 'day'
    ? get(
        DICT + path`/weather/record/${type}`,
        {
          ...pickFields(date, ['year', 'month', 'day']),
          regionNationId,
          regionLevel1,
          regionLevel2,
          lan: 'zh',
        },
        {expect: expectList<WeatherRecord>},
      )
    : {status: true, data: []};
