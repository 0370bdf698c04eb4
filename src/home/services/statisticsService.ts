/** What all plants together are, make and are meant to make, and which of them do best. */
import dayjs from 'dayjs';
import {anyRegion, type PlantRegion} from '@/domain/plants/plantRegion';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {Constant} from '@/foundation/config/constant';
import {getPlantEnergyFilterList} from '@/foundation/enums';
import {post, postWithParams, type ErrorHandlers} from '@/foundation/http/client';
import {recordOf} from '@/foundation/http/expectations';

/** Which plants count. */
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

/** Absent where nothing has been measured. */
type Reading = number | string | null;

/** W and kWp, and the energies in kWh. */
export type GenerationSummary = Partial<
  Record<
    | 'generationPower'
    | 'installedCapacity'
    | 'generationDay'
    | 'generationMonth'
    | 'generationYear'
    | 'generationTotal',
    Reading
  >
>;

/** One item for each day of a month or month of a year. Energies are in kWh. */
export type GenerationHistory = {
  items?: {year?: number; month?: number; day?: number; generationValue?: Reading}[];
  generationTotal?: Reading;
};

const {MAINTAIN} = ApiConfig.NGINX;

const bodyOf = ({
  powerTypeList = getPlantEnergyFilterList(),
  tagId = '',
  region = anyRegion,
}: StatisticsFilter) => ({powerTypeList, tagId, region});

export const getPlantStatusCountInfo = (filter: StatisticsFilter = {}) =>
  post(`${MAINTAIN}/operating/station/status/counting`, bodyOf(filter), {
    expect: recordOf<PlantStatusCounts>,
  });

/** The record goes as it is. */
export const getPlantStatusCountInfoV2 = (filter: object, handlers?: ErrorHandlers) =>
  post(`${MAINTAIN}/operating/station/v2/status/counting`, filter, {
    ...handlers,
    expect: recordOf<PlantStatusCounts>,
  });

/** The day is that of the phone, wherever the plants are. */
export function getPlantProductionCountInfo(filter: StatisticsFilter = {}) {
  const {powerTypeList: powerTypes, ...where} = bodyOf(filter);
  const acceptDay = dayjs().format(Constant.DATE_FOMRATER.CHART_STATISTICS_DATE);
  return post(
    `${MAINTAIN}/operating/station/generation/summary`,
    {powerTypes, ...where, acceptDay},
    {expect: recordOf<GenerationSummary>},
  );
}

type OfYear = StatisticsFilter & {year: number};
type OfMonth = OfYear & {month: number};

const history = (
  period: 'month' | 'year',
  when: {year: number; month?: number},
  {powerTypeList, tagId, region, ...handlers}: ErrorHandlers & StatisticsFilter,
) =>
  postWithParams(`${MAINTAIN}/history/power/stats/${period}`, when, bodyOf({powerTypeList, tagId, region}), {
    ...handlers,
    expect: recordOf<GenerationHistory>,
  });

export const getPlantProductionHistory4Month = ({year, month, ...options}: ErrorHandlers & OfMonth) =>
  history('month', {year, month}, options);
export const getPlantProductionHistory4Year = ({year, ...options}: ErrorHandlers & OfYear) =>
  history('year', {year}, options);

export const getPlantPlanPowerHistory4Year = ({year, ...filter}: OfYear) =>
  postWithParams(`${MAINTAIN}/history/power/generation-plan/year`, {year}, bodyOf(filter));
export const getPlantPlanPowerHistory4Total = (filter: StatisticsFilter = {}) =>
  post(`${MAINTAIN}/history/power/generation-plan/total`, bodyOf(filter));

type Direction = 'ASC' | 'DESC';

type RankQuery = {
  direction?: Direction;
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
    bodyOf(filter),
  );

export const getPowerNormalizedPlantList = ({
  order = 'DESC',
  ...filter
}: StatisticsFilter & {order?: Direction} = {}) =>
  postWithParams(`${MAINTAIN}/operating/station/capacity/rank`, {order}, bodyOf(filter));
