/** Finds the user's region by the public address of the phone, or by a position fix. */
import {dataOf} from '@/common/effects/answer';
import {requestLocation} from '@/common/effects/locationEffects';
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

/** The country of the phone's public address; undefined when it cannot be found. */
export function* requestRegionInLocationByIp({
  isReLocateIp = true,
  ...handlers
}: ErrorHandlers & {isReLocateIp?: boolean} = {}) {
  const known = isReLocateIp ? undefined : yield* select((state: RootState) => state.start.ip);
  const ip = known || dataOf(yield* call(queryDeviceIp, handlers))?.ip;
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
  const code = dataOf(yield* call(getCountryCodeByIp, {...handlers, ip}));
  if (code === undefined) return undefined;

  const countries = yield* call(getAreaListByLevel, {...handlers, level: 1});
  // The letters alone still tell the mainland from abroad.
  const bare: Country = {code};
  if (countries.status !== true) return bare;
  if (!countries.data?.length) return undefined;
  return countries.data.find(country => country.code === code) ?? bare;
}

/** The areas around a position fix; undefined without a fix or without an answer. */
export function* requestRegionInLocationByGPS(handlers: ErrorHandlers = {}) {
  const {locateResponse} = yield* call(requestLocation);
  if (!hasPosition(locateResponse)) return undefined;
  const {latitude, longitude} = locateResponse;
  return dataOf(yield* call(getAreaInfoByLatLon, {...handlers, latitude, longitude}));
}
