/** What screens dispatch to find the user's country and to choose one from a list. */
import type {ErrorHandlers} from '@/foundation/http/client';
import type {PhonePrefixBean} from '@/foundation/location/phonePrefix';
import type {AppAction, AppDispatch} from '@/store/rootReducer';

const dispatching = (action: AppAction) => (dispatch: AppDispatch) => dispatch(action);

export const StartAction = {
  getCountryCodeInfo: (handlers?: ErrorHandlers) =>
    dispatching({type: 'EFFECT/GET_COUNTRY_CODE', payload: handlers}),

  saveCountryCodeInfo: (bean: PhonePrefixBean) => dispatching({type: 'saveCountryCodeInfo', payload: bean}),

  getCountryList: (handlers?: ErrorHandlers) =>
    dispatching({type: 'EFFECT/GET_COUNTRY_LIST', payload: handlers}),

  getAllCountryList: (keyword?: string, handlers?: ErrorHandlers) =>
    dispatching({type: 'EFFECT/GET_ALL_COUNTRY_LIST', payload: {keyword, ...handlers}}),
};
