/** Adds the rows of a page that the service has returned to a list. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {
  RefreshState,
  type RefreshStateName,
  RefreshStateType,
  type RefreshStateValue,
} from '@/foundation/enums/app';

type FetchedPage<Row> = {
  origin?: {oldList?: readonly Row[] | null};
  request?: {page?: number; size?: number};
  response?: {newList?: readonly Row[] | null};
};

type MergedPage<Row> = {newList: Row[]; newPage: number; newRefreshState: RefreshStateName};

const toList = <Row>(list: readonly Row[] | null | undefined): readonly Row[] =>
  Array.isArray(list) ? list : [];

/** Page 1 replaces the list, and later pages extend it. An empty page does not count as loaded. */
export function handleHeadFootRefresh<Row>({origin, request, response}: FetchedPage<Row>): MergedPage<Row> {
  const {page = 1, size = ApiConfig.DEFAULT_LIST_PAGE_SIZE} = request ?? {};
  const fetched = toList(response?.newList);
  return {
    newList: page === 1 ? [...fetched] : [...toList(origin?.oldList), ...fetched],
    newPage: fetched.length > 0 ? page : Math.max(page - 1, 0),
    newRefreshState: fetched.length < size ? RefreshStateType.NoMoreData : RefreshStateType.Idle,
  };
}

/** Converts the refresh state of the store into that of the list component, which has no number for `Loading`. */
export const convertToLvRefreshState = (state: string): RefreshStateValue =>
  Object.hasOwn(RefreshState, state) ? RefreshState[state as keyof typeof RefreshState] : RefreshState.Idle;
