/** What a plant has produced and used, by day, month and year: one function for each endpoint. */
import type {HistoryRecord} from '@/charts/data/buildPlantOriginChartData';
import type {ChartStatistics} from '@/charts/data/plantStatistics';
import type {WeatherRecord} from '@/charts/data/weather';
import type {WeatherRegion} from '@/common/services/weatherService';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {get, type RequestResult} from '@/foundation/http/client';
import {anything, listOf, recordOf, recordWithLists, type Expectation} from '@/foundation/http/expectations';
import {path} from '@/foundation/http/path';
import type {PlantId} from '@/store/records/plantListRecord';

type Reading = number | string | null;
type Field = 'year' | 'month' | 'day' | 'startYear' | 'endYear' | 'collectionTime' | 'collectionDay';
/** Each request sends what its period takes, and no more. */
export type HistoryDate = {[Name in Field]?: number | string};
export type HistoryQuestion = HistoryDate & {systemId: PlantId};

export type PlantHistoryAnswer = {statistics?: ChartStatistics | null; records: HistoryRecord[]};

/** Where the energy of a period (gv) went, and where what was used (uv) came from. */
export type PlantEnergyAnalysis = {
  /** 1 once every value is there. */
  analysisResult?: number;
  /** Names of the values that are missing. */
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

const choose = (date: HistoryDate, fields: Field[]) =>
  Object.fromEntries(fields.map(field => [field, date[field]]));

const history =
  <Answer>(expect: Expectation<Answer>) =>
  (before: string, after: string, ...fields: Field[]) =>
  ({systemId, ...date}: HistoryQuestion): Promise<RequestResult<Answer>> =>
    get(MAINTAIN + before + path`/${systemId}` + after, choose(date, fields), {expect});

const power = history(recordWithLists<PlantHistoryAnswer>('records'));
const analysis = history(recordOf<PlantEnergyAnalysis>);
const layout = history(anything);

export const getPlantPower4Day = power('/history/power', '/record', 'year', 'month', 'day');
export const getPlantPower4Month = power('/history/power', '/stats/month', 'year', 'month');
export const getPlantPower4Year = power('/history/power', '/stats/year', 'year');
export const getPlantPower4Total = power('/history/power', '/stats/total', 'startYear', 'endYear');

// Plants with a battery.
const BATTERY = '/history/batteryPower';
export const getStoragePlantPower4Day = power(BATTERY, '/stats/daily', 'year', 'month', 'day');
export const getStoragePlantPower4Month = power(BATTERY, '/stats/month', 'year', 'month');
export const getStoragePlantPower4Year = power(BATTERY, '/stats/year', 'year');
export const getStoragePlantPower4Total = power(BATTERY, '/stats/total', 'startYear', 'endYear');

const ANALYSIS = '/history/power/analysis';
export const getPlantEnergyAnalysis4Day = analysis(ANALYSIS, '/day', 'year', 'month', 'day');
export const getPlantEnergyAnalysis4Month = analysis(ANALYSIS, '/month', 'year', 'month');
export const getPlantEnergyAnalysis4Year = analysis(ANALYSIS, '/year', 'year');
export const getPlantEnergyAnalysis4Total = analysis(ANALYSIS, '/total', 'startYear', 'endYear');

// What each module on the roof has produced.
export const getPlantLayoutPower4Day = layout('/system/layout', '/stats/daily', 'collectionTime');
export const getPlantLayoutPower4Month = layout('/system/layout', '/stats/month', 'collectionDay');
export const getPlantLayoutPower4Year = layout('/system/layout', '/stats/year', 'year', 'month');
export const getPlantLayoutPower4Total = layout('/system/layout', '/stats/total', 'year');

/** What the plant was meant to produce. */
export const getPlantPlanPower4Year = ({plantId, year}: {plantId: PlantId; year: number | string}) =>
  get(MAINTAIN + path`/history/power/${plantId}/generation-plan/year`, {year});
export const getPlantPlanPower4Total = ({plantId}: {plantId: PlantId}) =>
  get(MAINTAIN + path`/history/power/${plantId}/generation-plan/total`);

// The same from an older part of the service, which takes the period by its name.
type OfPeriod = HistoryDate & {type: string};

export const getPlantChartData = ({plantId, type, ...date}: OfPeriod & {plantId: PlantId}) =>
  get(
    STATION + path`/station/statistic/history/${type}/${plantId}`,
    choose(date, ['year', 'month', 'day', 'startYear', 'endYear']),
  );

export const getPlantPowerAnalysiInfo = ({plantId, type, ...date}: OfPeriod & {plantId: PlantId}) =>
  get(STATION + path`/electric/energy/analysis/${plantId}/${type}`, choose(date, ['year', 'month', 'day']));

/** There are records of days and months alone. */
export const getPlantWeatherChartData = async ({
  type,
  regionNationId,
  regionLevel1,
  regionLevel2,
  ...date
}: OfPeriod & WeatherRegion): Promise<RequestResult<WeatherRecord[]>> =>
  type === 'month' || type === 'day'
    ? get(
        DICT + path`/weather/record/${type}`,
        {...choose(date, ['year', 'month', 'day']), regionNationId, regionLevel1, regionLevel2, lan: 'zh'},
        {expect: listOf<WeatherRecord>},
      )
    : {status: true, data: []};
