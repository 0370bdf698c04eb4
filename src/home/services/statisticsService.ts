/** Requests for statistics of all plants: their statuses, their actual and planned production, and their ranking. */
import dayjs from 'dayjs';
import {anyRegionFilter, type PlantRegion} from '@/domain/plants/plantRegion';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {Constant} from '@/foundation/config/constant';
import {getPlantEnergyFilterList} from '@/foundation/enums';
import {type ErrorHandlers, post, postWithParams} from '@/foundation/http/client';
import {expectRecord} from '@/foundation/http/expectations';

/** Selects the plants that are included in the statistics. By default, all are. */
export type StatisticsFilter = {powerTypeList?: string[]; tagId?: string; region?: PlantRegion};

export type PlantStatusCounts = {
  total: number;
  communicationNormal: number;
  communicationPartialOffline: number;
  communicationAllOffline: number;
  communicationNoDevice: number;
  alertAlerting: number;
  alertNormal: number;
};

/** Null if nothing has been measured. Some numbers arrive as text. */
type MeasuredValue = number | string | null;

/** The power is in W, the capacity in kWp, and the energies are in kWh. */
export type GenerationSummary = Partial<
  Record<
    | 'generationPower'
    | 'installedCapacity'
    | 'generationDay'
    | 'generationMonth'
    | 'generationYear'
    | 'generationTotal',
    MeasuredValue
  >
>;

/** Contains one item for each day of a month, or for each month of a year. Energies are in kWh. */
export type GenerationHistory = {
  items?: {year?: number; month?: number; day?: number; generationValue?: MeasuredValue}[];
  generationTotal?: MeasuredValue;
};

const {MAINTAIN} = ApiConfig.NGINX;

const buildFilterBody = ({
  powerTypeList = getPlantEnergyFilterList(),
  tagId = '',
  region = anyRegionFilter,
}: StatisticsFilter) => ({powerTypeList, tagId, region});

export const getPlantStatusCountInfo = (filter: StatisticsFilter = {}) =>
  post(`${MAINTAIN}/operating/station/status/counting`, buildFilterBody(filter), {
    expect: expectRecord<PlantStatusCounts>,
  });

/** Loads the number of plants for each status. Unlike `getPlantStatusCountInfo`, adds no defaults to `filter`. */
export const getPlantStatusCountInfoV2 = (filter: object, handlers?: ErrorHandlers) =>
  post(`${MAINTAIN}/operating/station/v2/status/counting`, filter, {
    ...handlers,
    expect: expectRecord<PlantStatusCounts>,
  });

/** Loads the production summary. Its day is the current date of the phone, not that of the plants. */
export function getPlantProductionCountInfo(filter: StatisticsFilter = {}) {
  const {powerTypeList: powerTypes, ...otherFilters} = buildFilterBody(filter);
  const acceptDay = dayjs().format(Constant.DATE_FOMRATER.CHART_STATISTICS_DATE);
  return post(
    `${MAINTAIN}/operating/station/generation/summary`,
    {powerTypes, ...otherFilters, acceptDay},
    {expect: expectRecord<GenerationSummary>},
  );
}

type YearFilter = StatisticsFilter & {year: number};
type MonthFilter = YearFilter & {month: number};

const requestHistory = (
  period: 'month' | 'year',
  date: {year: number; month?: number},
  {powerTypeList, tagId, region, ...handlers}: ErrorHandlers & StatisticsFilter,
) =>
  postWithParams(
    `${MAINTAIN}/history/power/stats/${period}`,
    date,
    buildFilterBody({powerTypeList, tagId, region}),
    {
      ...handlers,
      expect: expectRecord<GenerationHistory>,
    },
  );

export const getPlantProductionHistory4Month = ({year, month, ...options}: ErrorHandlers & MonthFilter) =>
  requestHistory('month', {year, month}, options);
export const getPlantProductionHistory4Year = ({year, ...options}: ErrorHandlers & YearFilter) =>
  requestHistory('year', {year}, options);

export const getPlantPlanPowerHistory4Year = ({year, ...filter}: YearFilter) =>
  postWithParams(`${MAINTAIN}/history/power/generation-plan/year`, {year}, buildFilterBody(filter));
export const getPlantPlanPowerHistory4Total = (filter: StatisticsFilter = {}) =>
  post(`${MAINTAIN}/history/power/generation-plan/total`, buildFilterBody(filter));

type SortDirection = 'ASC' | 'DESC';

type RankQuery = {
  direction?: SortDirection;
  year?: number;
  month?: number;
  day?: number;
  sortBy?: string;
  page?: number;
  size?: number;
};

export const getPlantRankList = ({
  direction = 'ASC',
  year,
  month,
  day,
  sortBy = ApiConfig.SORT_PROPERTY.FULL_HOUR_DAY,
  page = 1,
  size = ApiConfig.RANK_LIST_PAGE_SIZE,
  ...filter
}: StatisticsFilter & RankQuery = {}) =>
  postWithParams(
    `${MAINTAIN}/history/power/rank`,
    {direction, year, month, day, sortBy, page, size},
    buildFilterBody(filter),
  );

export const getPowerNormalizedPlantList = ({
  order = 'DESC',
  ...filter
}: StatisticsFilter & {order?: SortDirection} = {}) =>
  postWithParams(`${MAINTAIN}/operating/station/capacity/rank`, {order}, buildFilterBody(filter));
