import {DataCenter} from '@/foundation/config/dataCenters';
import {EFFECT_UPDATE_DATA_CENTER} from '@/store/actionTypes';
import type {AppDispatch, RootState} from '@/store/rootReducer';

/** Milliseconds. If the data centre changes again, this change is cancelled, and its callback is never called. */
const TIMEOUT = 2000;

/**
 * Selects the data centre of the user's area for all requests, or the first supported one if that is not supported. The
 * promise resolves when this is done.
 */
export const dataCenterCorrection = () => (dispatch: AppDispatch, getState: () => RootState) =>
  new Promise<void>(resolve => {
    const {userArea, supportKeyList} = getState().dataCenter;
    const {CHINA, OVERSEA} = DataCenter;
    const preferredKey = !userArea?.key || userArea.key === CHINA.key ? CHINA.key : OVERSEA.key;
    const isSupported = supportKeyList.length === 0 || supportKeyList.includes(preferredKey);

    const timer = setTimeout(resolve, TIMEOUT);
    const goNextCallback = () => {
      clearTimeout(timer);
      resolve();
    };
    const key = isSupported ? preferredKey : supportKeyList[0];
    dispatch({type: EFFECT_UPDATE_DATA_CENTER, payload: {key, goNextCallback}});
  });
