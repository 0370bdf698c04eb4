import {DataCenter} from '@/foundation/config/dataCenters';
import {EFFECT_UPDATE_DATA_CENTER} from '@/store/actionTypes';
import type {AppDispatch, RootState} from '@/store/rootReducer';

/** Milliseconds. Needed because another change of the data centre cancels this one, which then never calls back. */
const TIMEOUT = 2000;

/**
 * Selects the data centre for all requests: the one of the user's area or, if it is not supported, the first supported
 * one. The promise resolves when this is done.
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
