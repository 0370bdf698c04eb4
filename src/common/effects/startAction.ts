/** What screens dispatch to find the user's country. */
import type {ErrorHandlers} from '@/foundation/http/client';
import type {PhonePrefixBean} from '@/foundation/location/phonePrefix';
import type {AppAction, AppDispatch} from '@/store/rootReducer';

const dispatching = (action: AppAction) => (dispatch: AppDispatch) => dispatch(action);

export const StartAction = {
  getCountryCodeInfo: (handlers?: ErrorHandlers) =>
    dispatching({type: 'EFFECT/GET_COUNTRY_CODE', payload: handlers}),

  /** The user has picked it. */
  saveCountryCodeInfo: (bean: PhonePrefixBean) => dispatching({type: 'pickCountryCodeInfo', payload: bean}),
};
