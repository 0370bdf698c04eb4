/** Sends the requests of a signed-out user to the data centre of the chosen area, as far as it is on offer. */
import {DataCenter} from '@/foundation/config/dataCenters';
import {EFFECT_UPDATE_DATA_CENTER} from '@/store/actionTypes';
import type {AppDispatch, RootState} from '@/store/rootReducer';

/** A later change of the data centre cancels this one and with it the answer; nobody waits longer than this. */
const LONGEST_WAIT = 2000;

export const dataCenterCorrection = () => (dispatch: AppDispatch, getState: () => RootState) =>
  new Promise<void>(resolve => {
    const {userArea, supportKeyList} = getState().dataCenter;
    const {CHINA, OVERSEA} = DataCenter;
    const wanted = !userArea?.key || userArea.key === CHINA.key ? CHINA.key : OVERSEA.key;
    const isOffered = supportKeyList.length === 0 || supportKeyList.includes(wanted);

    const timer = setTimeout(resolve, LONGEST_WAIT);
    const goNextCallback = () => {
      clearTimeout(timer);
      resolve();
    };
    const key = isOffered ? wanted : supportKeyList[0];
    dispatch({type: EFFECT_UPDATE_DATA_CENTER, payload: {key, goNextCallback}});
  });
