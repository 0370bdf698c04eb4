/** Where this phone is, and whether that is in mainland China. */
import {checkLocationPermission, requestPermission, type Permission} from '@/common/phone/permissions';
import {isSystemPositioning, wrapperedLocation} from '@/common/phone/positionFix';
import {getAreaInfoByLatLon} from '@/common/services/regionService';
import {Constant} from '@/foundation/config/constant';
import {LocationStateType} from '@/foundation/enums';
import type {ErrorHandlers} from '@/foundation/http/client';
import {transformLocation2AMap} from '@/foundation/location/coordinates';
import {
  checkIsInChinaByLocationAndLanguage,
  parseLocalByCountryCode,
  parseLocalByLanguage,
} from '@/foundation/location/locality';
import {hasPosition, type Position} from '@/foundation/location/position';
import type {NativeFix} from '@/foundation/platform/nativeModules';
import type {Action} from '@/store/action';
import {
  REQUEST_LOCATION,
  REQUEST_LOCATION_ADDRESS,
  REQUEST_LOCATION_PERMISSION,
  REQUEST_SEARCH_LOCATION,
  RESET_LOCATION,
  UPDATE_LOCATE_PERMISSION,
  UPDATE_LOCATING_STATUS,
  UPDATE_LOCATION,
} from '@/store/actionTypes';
import {withLoading} from '@/store/effects/loading';
import {call, put} from '@/store/effects/saga';
import {isiOS} from '@/theme/screen';
import type {FromScreen} from './answer';
import {requestLocationAddress, requestLocationSearch, type FoundAddress} from './location/mapSearch';

/** A fix, with the position as the maps of its country have it. */
export type LocateResponse = NativeFix;

type LocationRequest = ErrorHandlers & FromScreen<LocateResponse> & {isNeedAddress?: boolean};

const {LOCATE_IDLE, LOCATING, LOCATE_SUCCESS} = LocationStateType;

export function* requestLocation(
  {payload = {}}: Action<LocationRequest | undefined> = {type: REQUEST_LOCATION},
) {
  const {isNeedAddress = false, isShowLoading = false, goNextCallback, ...handlers} = payload;

  yield* put({type: RESET_LOCATION});
  yield* put({type: UPDATE_LOCATING_STATUS, payload: {locateStatus: LOCATING}});
  const fix = yield* withLoading(isShowLoading, takeFix);
  const locateStatus = fix ? LOCATE_SUCCESS : LOCATE_IDLE;
  yield* put({type: UPDATE_LOCATING_STATUS, payload: {locateStatus}});

  const locateResponse: LocateResponse = {...fix};
  locateResponse.local = (fix && (yield* findLocality(fix, handlers))) || parseLocalByLanguage();
  if (fix && isSystemPositioning() && locateResponse.local === Constant.LOCAL.MAINLAND.key) {
    const shifted = transformLocation2AMap(fix.latitude, fix.longitude);
    locateResponse.latitude = shifted.latitude || fix.latitude;
    locateResponse.longitude = shifted.longitude || fix.longitude;
  }
  if (fix && isNeedAddress && !fix.address) {
    locateResponse.address = yield* findAddress(fix, locateResponse.local);
  }

  yield* put({type: UPDATE_LOCATION, payload: {...locateResponse}});
  goNextCallback?.(locateStatus === LOCATE_SUCCESS, locateResponse);
  return {locateResponse, locateStatus};
}

type Fix = NativeFix & Position;

/** Only with a permission that the user has given before: this never asks for one. */
function* takeFix() {
  try {
    const {status} = yield* call(checkLocationPermission);
    if (!status) return undefined;
    const fix = yield* call(wrapperedLocation);
    return hasPosition(fix) ? (fix as Fix) : undefined;
  } catch (failure) {
    console.warn('The position cannot be found.', failure);
    return undefined;
  }
}

/** In milliseconds. People wait for their position, and without an answer the language decides. */
const LONGEST_SEARCH = 10_000;

/** Mainland or abroad, by the country around the position. */
function* findLocality(fix: Fix, handlers: ErrorHandlers) {
  if (fix.local && !isSystemPositioning()) return fix.local;

  const {latitude, longitude} = fix;
  const question = {...handlers, latitude, longitude, timeout: LONGEST_SEARCH};
  const result = yield* call(getAreaInfoByLatLon, question);
  if (result.status !== true || !result.data?.length) return fix.local;

  const country = result.data.find(({level}) => level === 1);
  yield* put({type: UPDATE_LOCATION, payload: {locationRegion: result.data, countryCode: country?.code}});
  return country ? parseLocalByCountryCode(country.code) : fix.local;
}

/** The map services take the position as it was measured. */
function* findAddress({latitude, longitude, address}: Fix, local: number) {
  let found = address;
  const isInChina = checkIsInChinaByLocationAndLanguage(local);
  const callback = (_ok: boolean, place?: FoundAddress) => {
    found = place?.address || address;
  };
  yield* call(requestLocationAddress, {
    type: REQUEST_LOCATION_ADDRESS,
    payload: {isInChina, latitude, longitude, callback},
  });
  return found;
}

export function* requestLocationPermission() {
  const permission: Permission = isiOS() ? 'LOCATION_WHEN_IN_USE' : 'ACCESS_FINE_LOCATION';
  const locatePermission = yield* call(requestPermission, permission);
  yield* put({type: UPDATE_LOCATE_PERMISSION, payload: {locatePermission}});
  return locatePermission;
}

export const locationEffects = {
  [REQUEST_LOCATION]: requestLocation,
  [REQUEST_LOCATION_PERMISSION]: requestLocationPermission,
  [REQUEST_SEARCH_LOCATION]: requestLocationSearch,
  [REQUEST_LOCATION_ADDRESS]: requestLocationAddress,
};
