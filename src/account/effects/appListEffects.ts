/*
 * Handles `REQUEST_AD_LIST`: it asks the service for adverts, combines the response with the area
 * of the organisation in the store, and puts the resulting tools as `saveAppList`.
 */
import {requestAdList} from '@/account/services/appInfoService';
import {isRegionInChina} from '@/foundation/location/locality';
import {REQUEST_AD_LIST} from '@/store/actionTypes';
import {call, put, select} from '@/store/effects/saga';
import type {RootState} from '@/store/rootReducer';
import {AppType} from '@/store/slices/application';

const {WIFI_CONFIG, LOCAL_CONTROL, CHARGE, INSURANCE} = AppType;

/** Stores the available tools. Charging and insurance require an organisation in China and a current advert. */
export function* getAdList() {
  const {status, data} = yield* call(requestAdList);
  const areaId = yield* select((state: RootState) => state.mine.organization?.areaId);
  // A failed request ends the condition before `data.list` is read. An empty list gives
  // `Boolean(0)` and an absent one `Boolean(undefined)`, both false.
  const hasMore = status && isRegionInChina(areaId) && Boolean(data.list?.length);
  yield* put({
    type: 'saveAppList',
    payload: hasMore ? [WIFI_CONFIG, LOCAL_CONTROL, CHARGE, INSURANCE] : [WIFI_CONFIG, LOCAL_CONTROL],
  });
}

export const appListEffects = {[REQUEST_AD_LIST]: getAdList};
