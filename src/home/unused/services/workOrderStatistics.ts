/** Work orders: how many there are, how fast they are done, and by whom. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {get, postWithParams} from '@/foundation/http/client';
import {path} from '@/foundation/http/path';

const ORDERS = ApiConfig.NGINX.WORKORDER;
const {OVER_TIME, EXECUTE_OFFSET, TOTALITY} = ApiConfig.SORT_PROPERTY;

type RankPage = {page?: number; size?: number; direction?: 'ASC' | 'DESC'; property?: string};

const rankQuery = (
  {page = 1, size = ApiConfig.RANK_LIST_PAGE_SIZE, direction = 'DESC', property}: RankPage,
  usualProperty: string,
) => ({page, size, 'order.direction': direction, 'order.property': property ?? usualProperty});

export const getOrderStatusCountInfo = () => get(`${ORDERS}/workorder-statistics/status`);

export const getOrderNewTrend4Month = ({year, month}: {year: number; month: number}) =>
  get(ORDERS + path`/workorder-statistics/${year}/${month}/increased-count`);
export const getOrderNewTrend4Year = ({year}: {year: number}) =>
  get(ORDERS + path`/workorder-statistics/${year}/increased-count`);

export const getOrderUndoneRankList = (rank: RankPage = {}) =>
  get(`${ORDERS}/workorder-statistics/unfinish`, rankQuery(rank, OVER_TIME));
export const getOrderCompletedRankList = (rank: RankPage = {}) =>
  get(`${ORDERS}/workorder-statistics/finish`, rankQuery(rank, EXECUTE_OFFSET));
export const getOrderUserRankList = ({workStatus = '', ...rank}: RankPage & {workStatus?: string} = {}) =>
  postWithParams(`${ORDERS}/workorder/user/list`, rankQuery(rank, TOTALITY), {workStatus});
