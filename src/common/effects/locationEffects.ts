/** Determines the location of the phone, and whether it is in mainland China. */
import {checkLocationPermission, type Permission, requestPermission} from '@/common/phone/permissions';
import {usesSystemLocation, wrapperedLocation} from '@/common/phone/phonePosition';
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
import type {NativePosition} from '@/foundation/platform/nativeModules';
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
import {call, put} from '@/store/effects/saga';
import {withLoadingOverlay} from '@/store/effects/withLoadingOverlay';
import {isiOS} from '@/theme/screen';
import {findAddress, requestLocationAddress, requestLocationSearch} from './location/mapSearch';
import type {WithCallback} from './results';

/** The location of the phone. In mainland China, its coordinates are those of Chinese maps (GCJ-02). */
export type LocateResponse = NativePosition;

type LocationRequest = ErrorHandlers & WithCallback<LocateResponse> & {isNeedAddress?: boolean};

const {LOCATE_IDLE, LOCATING, LOCATE_SUCCESS} = LocationStateType;

/**
 * Clears the old location, measures the position, determines the locality, converts the
 * coordinates if necessary, looks up the address on request, and stores the result. The default
 * action lets another saga call this without arguments and use the returned value instead of the
 * callback.
 */
export function* requestLocation(
  {payload = {}}: Action<LocationRequest | undefined> = {type: REQUEST_LOCATION},
) {
  // The remaining fields go to the area query only. The address query does not receive these error
  // handlers.
  const {isNeedAddress = false, isShowLoading = false, goNextCallback, ...handlers} = payload;

  // The reset comes first, so that coordinates of an earlier request do not survive if no position
  // is found this time.
  yield* put({type: RESET_LOCATION});
  yield* put({type: UPDATE_LOCATING_STATUS, payload: {locateStatus: LOCATING}});
  // The overlay covers only the measurement. The queries for the area and the address run after it
  // has ended.
  const position = yield* withLoadingOverlay(isShowLoading, findPosition);
  const locateStatus = position ? LOCATE_SUCCESS : LOCATE_IDLE;
  // The status changes before the locality is known. LOCATE_SUCCESS therefore means that a
  // position was measured, not that the location is already in the state.
  yield* put({type: UPDATE_LOCATING_STATUS, payload: {locateStatus}});

  // A copy, because position has to keep the measured coordinates for the address query. Without a
  // position it starts empty.
  const locateResponse: LocateResponse = {...position};
  // The language is the last resort: it decides if there is no position or if the country stays
  // unknown.
  locateResponse.local = (position && (yield* findLocality(position, handlers))) || parseLocalByLanguage();
  // Only positions from the system are converted, so coordinates from another source are not
  // shifted.
  if (position && usesSystemLocation() && locateResponse.local === Constant.LOCAL.MAINLAND.key) {
    const shifted = transformLocation2AMap(position.latitude, position.longitude);
    // Each coordinate falls back to the measured one if the conversion yields nothing usable.
    locateResponse.latitude = shifted.latitude || position.latitude;
    locateResponse.longitude = shifted.longitude || position.longitude;
  }
  if (position && isNeedAddress && !position.address) {
    // Search with the measured position, not with the one that was converted for Chinese maps.
    const {latitude, longitude} = position;
    const isInChina = checkIsInChinaByLocationAndLanguage(locateResponse.local);
    const {found} = yield* findAddress({latitude, longitude, isInChina}, true);
    // A failed address query leaves the address out, but the location still counts as found.
    if (found) locateResponse.address = found;
  }

  yield* put({type: UPDATE_LOCATION, payload: {...locateResponse}});
  // The callback runs after the state was updated, so a screen that reads the state in it sees the
  // new location.
  goNextCallback?.(locateStatus === LOCATE_SUCCESS, locateResponse);
  return {locateResponse, locateStatus};
}

type PhonePosition = NativePosition & Position;

/**
 * Returns the position of the phone, or undefined if the user has not granted the permission. Never requests the
 * permission.
 */
function* findPosition() {
  // A failure counts as a missing position. The caller then still ends with LOCATE_IDLE and a
  // locality from the language.
  try {
    const {status} = yield* call(checkLocationPermission);
    if (!status) return undefined;
    const position = yield* call(wrapperedLocation);
    // A latitude or longitude of 0 has to pass this check, because positions on the equator are
    // valid.
    return hasPosition(position) ? (position as PhonePosition) : undefined;
  } catch (failure) {
    console.warn('The position of the phone could not be determined.', failure);
    return undefined;
  }
}

/** Milliseconds. After this time, the language of the application decides whether the user is in mainland China. */
const AREA_TIMEOUT = 10_000;

/** Returns 1 in mainland China, 2 abroad, and undefined if the country of the position is unknown. */
function* findLocality(position: PhonePosition, handlers: ErrorHandlers) {
  // If the position does not come from the system, its own locality is final and saves the query.
  // Otherwise it only serves as the fallback below.
  if (position.local && !usesSystemLocation()) return position.local;

  const {latitude, longitude} = position;
  // The coordinates and the timeout come last, so fields of the same name in the handlers cannot
  // replace them.
  const request = {...handlers, latitude, longitude, timeout: AREA_TIMEOUT};
  const result = yield* call(getAreaInfoByLatLon, request);
  // A failed query and an empty list are treated alike, and neither stores a region or a country
  // code.
  if (result.status !== true || !result.data?.length) return position.local;

  const country = result.data.find(({level}) => level === 1);
  // This stores the region before the final update of requestLocation, which does not contain
  // these two fields unless the position has them.
  yield* put({type: UPDATE_LOCATION, payload: {locationRegion: result.data, countryCode: country?.code}});
  return country ? parseLocalByCountryCode(country.code) : position.local;
}

/**
 * Asks the user and stores the answer. This is separate from requestLocation, which only checks
 * the permission and ends without a position if it is missing.
 */
export function* requestLocationPermission() {
  const permission: Permission = isiOS() ? 'LOCATION_WHEN_IN_USE' : 'ACCESS_FINE_LOCATION';
  const locatePermission = yield* call(requestPermission, permission);
  yield* put({type: UPDATE_LOCATE_PERMISSION, payload: {locatePermission}});
  return locatePermission;
}

/**
 * The keys are the action types, so dispatching one of them starts the saga next to it.
 */
export const locationEffects = {
  [REQUEST_LOCATION]: requestLocation,
  [REQUEST_LOCATION_PERMISSION]: requestLocationPermission,
  [REQUEST_SEARCH_LOCATION]: requestLocationSearch,
  [REQUEST_LOCATION_ADDRESS]: requestLocationAddress,
};
