/** Requests for statistics of work orders: their statuses, new orders by period, and rankings of orders and users. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {get, postWithParams} from '@/foundation/http/client';
import {path} from '@/foundation/http/path';

/**
 * Builds the requests for work order statistics. The three rankings share `buildRankQuery` for
 * paging and sorting and differ in their default sort property; the status and trend requests take
 * no such query.
 */
const WORK_ORDER_API = ApiConfig.NGINX.WORKORDER;
const {OVER_TIME, EXECUTE_OFFSET, TOTALITY} = ApiConfig.SORT_PROPERTY;

type RankPage = {page?: number; size?: number; direction?: 'ASC' | 'DESC'; property?: string};

/**
 * The sort keys contain a dot and stay flat, not nested. For example, `{page: 2}` with `OVER_TIME`
 * gives page 2, the default size, 'DESC' and `OVER_TIME`. An empty `property` is kept, because
 * `??` replaces only null and undefined.
 */
const buildRankQuery = (
  {page = 1, size = ApiConfig.RANK_LIST_PAGE_SIZE, direction = 'DESC', property}: RankPage,
  defaultProperty: string,
) => ({page, size, 'order.direction': direction, 'order.property': property ?? defaultProperty});

export const getOrderStatusCountInfo = () => get(`${WORK_ORDER_API}/workorder-statistics/status`);

export const getOrderNewTrend4Month = ({year, month}: {year: number; month: number}) =>
  get(WORK_ORDER_API + path`/workorder-statistics/${year}/${month}/increased-count`);
export const getOrderNewTrend4Year = ({year}: {year: number}) =>
  get(WORK_ORDER_API + path`/workorder-statistics/${year}/increased-count`);

export const getOrderUndoneRankList = (rank: RankPage = {}) =>
  get(`${WORK_ORDER_API}/workorder-statistics/unfinish`, buildRankQuery(rank, OVER_TIME));
export const getOrderCompletedRankList = (rank: RankPage = {}) =>
  get(`${WORK_ORDER_API}/workorder-statistics/finish`, buildRankQuery(rank, EXECUTE_OFFSET));
/**
 * `workStatus` is split off so that it travels in the body, apart from the ranking parameters.
 */
export const getOrderUserRankList = ({workStatus = '', ...rank}: RankPage & {workStatus?: string} = {}) =>
  postWithParams(`${WORK_ORDER_API}/workorder/user/list`, buildRankQuery(rank, TOTALITY), {workStatus});
