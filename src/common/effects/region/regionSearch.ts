/** Finds the region of the user by the public IP address or by the position of the phone. */
import {requestLocation} from '@/common/effects/locationEffects';
import {getData} from '@/common/effects/results';
import {
  getAreaInfoByLatLon,
  getAreaListByLevel,
  getCountryCodeByIp,
  queryDeviceIp,
} from '@/common/services/regionService';
import type {ErrorHandlers} from '@/foundation/http/client';
import type {Country} from '@/foundation/location/areaInfo';
import {parseLocalByCountryCode} from '@/foundation/location/locality';
import {hasPosition} from '@/foundation/location/position';
import {UPDATED_LOCATION_IP} from '@/store/actionTypes';
import {call, put, select} from '@/store/effects/saga';
import type {RootState} from '@/store/rootReducer';

/** Returns the country of the public IP address, or undefined if it is unknown. */
export function* requestRegionInLocationByIp({
  isReLocateIp = true,
  ...handlers
}: ErrorHandlers & {isReLocateIp?: boolean} = {}) {
  const known = isReLocateIp ? undefined : yield* select((state: RootState) => state.start.ip);
  const ip = known || getData(yield* call(queryDeviceIp, handlers))?.ip;
  yield* put({type: UPDATED_LOCATION_IP, payload: {ip}});

  const country = yield* call(requestRegionByIP, ip, handlers);
  if (country) {
    const local = parseLocalByCountryCode(country.code);
    yield* put({type: UPDATED_LOCATION_IP, payload: {ip, local}});
  }
  return country;
}

function* requestRegionByIP(ip: string | undefined, handlers: ErrorHandlers) {
  if (!ip) return undefined;
  const code = getData(yield* call(getCountryCodeByIp, {...handlers, ip}));
  if (code === undefined) return undefined;

  const countries = yield* call(getAreaListByLevel, {...handlers, level: 1});
  // If the list of countries cannot be loaded, the code is still enough to recognise mainland China.
  const countryWithCode: Country = {code};
  if (countries.status !== true) return countryWithCode;
  if (!countries.data?.length) return undefined;
  return countries.data.find(country => country.code === code) ?? countryWithCode;
}

/** Returns the areas that contain the position of the phone, or undefined if the position or the areas are unknown. */
export function* requestRegionInLocationByGPS(handlers: ErrorHandlers = {}) {
  const {locateResponse} = yield* call(requestLocation);
  if (!hasPosition(locateResponse)) return undefined;
  const {latitude, longitude} = locateResponse;
  return getData(yield* call(getAreaInfoByLatLon, {...handlers, latitude, longitude}));
}
