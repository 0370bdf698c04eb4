/** What screens dispatch to find the user's country and to choose one from a list. */
import type {AppDispatch} from '@/store/rootReducer';
import type {ErrorHandler, FetchErrorHandler} from '@/foundation/http/client';
import type {PhonePrefixBean} from '@/foundation/location/phonePrefix';

const dispatching = (type: string, payload: unknown) => (dispatch: AppDispatch) => dispatch({type, payload});

export const StartAction = {
  getCountryCodeInfo: (errorHandler?: ErrorHandler, fetchErrorHandler?: FetchErrorHandler) =>
    dispatching('EFFECT/GET_COUNTRY_CODE', {errorHandler, fetchErrorHandler}),

  saveCountryCodeInfo: (bean: PhonePrefixBean) => dispatching('saveCountryCodeInfo', bean),

  getCountryList: (errorHandler?: ErrorHandler, fetchErrorHandler?: FetchErrorHandler) =>
    dispatching('EFFECT/GET_COUNTRY_LIST', {errorHandler, fetchErrorHandler}),

  getAllCountryList: (keyword?: string, errorHandler?: ErrorHandler, fetchErrorHandler?: FetchErrorHandler) =>
    dispatching('EFFECT/GET_ALL_COUNTRY_LIST', {keyword, errorHandler, fetchErrorHandler}),
};
