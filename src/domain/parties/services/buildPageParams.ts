import {ApiConfig} from '@/foundation/config/apiConfig';

export type PageRequest = {page?: number; size?: number; direction?: string; property?: string};

const {SORT_DIRECTION, SORT_PROPERTY, DEFAULT_LIST_PAGE_SIZE} = ApiConfig;

/** Builds the query parameters that select a page of a list and its sort order. */
export const buildPageParams = ({
  page = 1,
  size = DEFAULT_LIST_PAGE_SIZE,
  direction = SORT_DIRECTION.ASC,
  property = SORT_PROPERTY.ID,
}: PageRequest) => ({page, size, 'order.direction': direction, 'order.property': property});
