import type {ErrorHandlers} from '@/foundation/http/client';
import type {PhonePrefixBean} from '@/foundation/location/phonePrefix';
import type {AppAction, AppDispatch} from '@/store/rootReducer';

const createThunk = (action: AppAction) => (dispatch: AppDispatch) => dispatch(action);

/** Thunks that screens dispatch to detect the country of the user, or to save the selected one. */
export const StartAction = {
  getCountryCodeInfo: (handlers?: ErrorHandlers) =>
    createThunk({type: 'EFFECT/GET_COUNTRY_CODE', payload: handlers}),

  /** Saves the calling code that the user has selected. From then on, the detection does not change it. */
  saveCountryCodeInfo: (bean: PhonePrefixBean) => createThunk({type: 'pickCountryCodeInfo', payload: bean}),
};
