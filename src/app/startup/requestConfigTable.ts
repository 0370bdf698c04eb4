import {getCurrencyList, getTimeZoneList} from '@/common/services/regionService';
import {REQUEST_CURRENCY_LIST, REQUEST_TIMEZONE_LIST} from '@/store/actionTypes';
import type {RequestConfigTable} from '@/store/effects/genericRequests';

/**
 * The service function of each generic request, and what it writes to the store. New features add their requests here.
 */
export const requestConfigTable: RequestConfigTable = {
  [REQUEST_TIMEZONE_LIST]: {
    api: getTimeZoneList,
    handleResponse: (_status, timezoneList) => ({businessData: {timezoneList}}),
  },
  [REQUEST_CURRENCY_LIST]: {
    api: getCurrencyList,
    handleResponse: (_status, currencyList) => ({businessData: {currencyList}}),
  },
};
