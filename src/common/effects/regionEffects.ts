/** Detects the country, region and calling code of the user, so that screens can preselect them. */
import {
  getAllAreaList,
  getAreaInfoByLatLon,
  getAreaListByLevel,
  getCountryCode,
  getPhoneAreaCodeList,
} from '@/common/services/regionService';
import {Constant} from '@/foundation/config/constant';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import type {ErrorHandlers} from '@/foundation/http/client';
import type {AreaInfo, Country} from '@/foundation/location/areaInfo';
import {isRegionInChinaByCode, parseLocalByCountryCode} from '@/foundation/location/locality';
import {getDefaultPhoneAreaCode, type PhonePrefixBean} from '@/foundation/location/phonePrefix';
import type {Action} from '@/store/action';
import {
  REQUEST_CURRENT_REGION_INFO,
  REQUEST_LOCATION_COUNTRY_LOCAL,
  REQUEST_LOCATION_PHONEPREFIX,
  REQUEST_LOCATION_REGION,
  REQUEST_LOCATION_REGION_4_IP,
  REQUEST_PHONEPREFIXS,
  REQUEST_REGION_BY_LATLON,
  UPDATE_COMMON,
  UPDATE_REGION,
} from '@/store/actionTypes';
import {all, call, put, select} from '@/store/effects/saga';
import {withLoadingOverlay} from '@/store/effects/withLoadingOverlay';
import {findCountry, nestAreas} from './region/areaChain';
import {getDefaultCountry} from './region/defaultCountry';
import {requestRegionInLocationByGPS, requestRegionInLocationByIp} from './region/regionSearch';
import {
  getCountryCodeInfo,
  getCountryCodeList,
  getLocalIp,
  getLocationRegion,
  getNationCode,
  getRegion4NationCode,
} from './region/startUpDetection';
import {getData, type ResultCallback, type WithCallback} from './results';

type RegionRequest = ErrorHandlers & {useIp?: boolean; isReLocateIp?: boolean};

/**
 * The configuration of the region search: whether it uses the IP address instead of the position, and whether it
 * requests the IP address again if one is already stored.
 */
const configuredSearch = {
  useIp: Constant.LOCATION.USE_IP_GET_REGION,
  isReLocateIp: Constant.LOCATION.IS_RELOCATE_IP,
};

type CountryListRequest = ErrorHandlers & {goNextCallback?: ResultCallback<AreaInfo[]>};

/**
 * An empty list counts as a success: it is stored and reported with true. After a failure nothing
 * is dispatched, and the callback receives false.
 */
export function* getCountryList({payload = {}}: Action<CountryListRequest | undefined>) {
  const {goNextCallback, ...handlers} = payload;
  const list = getData(yield* call(getAreaListByLevel, {...handlers, level: 1}));
  if (list) yield* put({type: 'saveCountryList', payload: list});
  goNextCallback?.(list !== undefined, list);
}

/**
 * Dispatches the same action as getCountryList, so the later answer of the two replaces the
 * earlier one. The keyword goes to the service together with the error handlers.
 */
export function* getAllCountryList({
  payload = {},
}: Action<(CountryListRequest & {keyword?: string}) | undefined>) {
  const {goNextCallback, ...search} = payload;
  const list = getData(yield* call(getAllAreaList, search));
  if (list) yield* put({type: 'saveCountryList', payload: list});
  goNextCallback?.(list !== undefined, list);
}

/**
 * Stores the region of the phone. Returns the areas that contain its position, or the country of its IP address, or
 * undefined if neither is found.
 */
export function* requestRegionInLocation({payload = {}}: Action<RegionRequest | undefined>) {
  const {useIp = false, isReLocateIp = true, ...handlers} = payload;

  const areas = useIp ? undefined : yield* call(requestRegionInLocationByGPS, handlers);
  // An empty list also counts as found: the region becomes null, and the IP address is not tried.
  if (areas) {
    // nestAreas links copies, so the list that is stored as locationRegion and returned to the
    // caller stays flat.
    const region = nestAreas(areas) ?? null;
    yield* put({type: UPDATE_REGION, payload: {locationRegion: areas, region}});
    return areas;
  }
  // Spreading false adds nothing. The caller's error handlers therefore reach this search only if
  // useIp is set; as the fallback after the position, the search runs without them.
  const country = yield* call(requestRegionInLocationByIp, {isReLocateIp, ...(useIp && handlers)});
  // The default country goes into the state but is not returned. Callers thus see undefined when
  // nothing was detected, even if China was stored.
  yield* saveCountry(country ?? (yield* select(getDefaultCountry)));
  return country;
}

/**
 * Unlike requestRegionInLocation, this handler passes the default country on as a result. Without
 * a connection, a user of the Chinese data centre gets true with China, and other users get false
 * with undefined.
 */
export function* requestRegionInLocation4Ip({
  payload = {},
}: Action<(RegionRequest & WithCallback<Country>) | undefined>) {
  const {goNextCallback, isShowLoading, ...request} = payload;

  const country = yield* withLoadingOverlay(isShowLoading, function* () {
    const found = (yield* call(requestRegionInLocationByIp, request)) ?? (yield* select(getDefaultCountry));
    yield* saveCountry(found);
    return found;
  });
  goNextCallback?.(country !== undefined, country);
}

/**
 * Null replaces the region of an earlier search if no country is known. Both fields get the same
 * single country here, whereas a search by position stores a list of areas in locationRegion.
 */
function* saveCountry(country: Country | undefined) {
  const region = country ?? null;
  yield* put({type: UPDATE_REGION, payload: {locationRegion: region, region}});
}

export function* requestLocationCountryLocal({
  payload = {},
}: Action<(ErrorHandlers & {goNextCallback?: ResultCallback<number | string>}) | undefined>) {
  const {goNextCallback, ...handlers} = payload;
  // The configuration is spread last, so it overrides such flags in the payload. The search is
  // called directly rather than dispatched, because its return value is needed.
  const search = {type: REQUEST_LOCATION_REGION, payload: {...handlers, ...configuredSearch}};
  const found = yield* call(requestRegionInLocation, search);

  if (found) goNextCallback?.(true, parseLocalByCountryCode(findCountry(found)?.code));
  else goNextCallback?.(false, '');
}

/** Emits an event with the calling code of the user's country. The default is that of China. */
export function* requestLocationPhonePrefix({payload}: Action<ErrorHandlers | undefined>) {
  const search = {type: REQUEST_LOCATION_REGION, payload: {...payload, ...configuredSearch}};
  // Both run at the same time, and the match below waits for both. The second one also stores the
  // calling codes and emits its own event.
  const {found, prefixes} = yield* all({
    found: call(requestRegionInLocation, search),
    prefixes: call(requestPhonePrefix, {type: REQUEST_PHONEPREFIXS, payload}),
  });
  const code = findCountry(found)?.code;
  // The match needs both answers: with DE found and the list loaded, the result is 49 and isFound
  // is true. If the list is missing, the default 86 is used and isFound is false, although the
  // country is known.
  const known = prefixes?.find(bean => bean.countryCode === code);
  const phonePrefixBean = known ?? getDefaultPhoneAreaCode();

  appEventEmitter.emit(REQUEST_LOCATION_PHONEPREFIX, {phonePrefixBean, isFound: known !== undefined});
  return {phonePrefixBean};
}

/** Loads the calling codes of all countries. Listeners and the callback receive undefined if that fails. */
export function* requestPhonePrefix({
  payload = {},
}: Action<(ErrorHandlers & {goNextCallback?: ResultCallback<PhonePrefixBean[]>}) | undefined>) {
  const {goNextCallback, ...handlers} = payload;
  const found = getData(yield* call(getPhoneAreaCodeList, handlers));
  // An empty list must not replace the stored one.
  const phonePrefixs = found?.length ? found : undefined;
  if (phonePrefixs) yield* put({type: UPDATE_COMMON, payload: {phonePrefixs}});

  appEventEmitter.emit(REQUEST_PHONEPREFIXS, phonePrefixs);
  goNextCallback?.(phonePrefixs !== undefined, phonePrefixs);
  return phonePrefixs;
}

type AreaRequest = Parameters<typeof getAreaInfoByLatLon>[0] & WithCallback<AreaInfo[]>;

/**
 * The callback receives an empty list after a failure too, so only its first argument tells a
 * failure from a position without areas. The areas are not stored.
 */
export function* requestRegionByLatLng({payload}: Action<AreaRequest>) {
  const {goNextCallback, isShowLoading, ...position} = payload;
  const areas = yield* withLoadingOverlay(isShowLoading, function* () {
    return getData(yield* call(getAreaInfoByLatLon, position));
  });
  goNextCallback?.(areas !== undefined, areas ?? []);
}

export function* requestCurrentRegionInfo({
  payload = {},
}: Action<WithCallback<{code: string; isInChina: boolean}> | undefined>) {
  const {goNextCallback, isShowLoading} = payload;
  const country = yield* withLoadingOverlay(isShowLoading, function* () {
    // The caller can continue without the country, so show no message if the service refuses the request.
    return getData(yield* call(getCountryCode, {errorHandler: () => true}));
  });

  // The flag is derived here from the code: cn gives true, and FR gives false.
  if (country) goNextCallback?.(true, {...country, isInChina: isRegionInChinaByCode(country.code)});
  else goNextCallback?.(false);
}

/**
 * The steps of the start-up detection reach each other through these keys: getLocalIp dispatches
 * EFFECT/GET_IP_NATION_CODE, whose handler dispatches EFFECT/GET_REGION_4_CODE. If a key changes
 * on one side only, the chain ends at that step.
 */
export const regionEffects = {
  'EFFECT/GET_COUNTRY_CODE': getCountryCodeInfo,
  'EFFECT/GET_LOCATION_REGION': getLocationRegion,
  'EFFECT/GET_COUNTRY_CODE_LIST': getCountryCodeList,
  'EFFECT/GET_IP': getLocalIp,
  'EFFECT/GET_IP_NATION_CODE': getNationCode,
  'EFFECT/GET_REGION_4_CODE': getRegion4NationCode,
  'EFFECT/GET_COUNTRY_LIST': getCountryList,
  'EFFECT/GET_ALL_COUNTRY_LIST': getAllCountryList,
  [REQUEST_REGION_BY_LATLON]: requestRegionByLatLng,
  [REQUEST_PHONEPREFIXS]: requestPhonePrefix,
  [REQUEST_LOCATION_REGION]: requestRegionInLocation,
  [REQUEST_LOCATION_REGION_4_IP]: requestRegionInLocation4Ip,
  [REQUEST_LOCATION_PHONEPREFIX]: requestLocationPhonePrefix,
  [REQUEST_LOCATION_COUNTRY_LOCAL]: requestLocationCountryLocal,
  [REQUEST_CURRENT_REGION_INFO]: requestCurrentRegionInfo,
};
