/**
 * Detects the country of the user, so that forms can preselect its calling code. The steps are: the public IP address,
 * its country code, the calling code, and the record of the country. Each handler dispatches the action for the next
 * step. If the country is not found, the calling code of China is preselected.
 */
import {getData} from '@/common/effects/results';
import {
  getAreaInfoByLatLon,
  getAreaListByLevel,
  getCountryCodeByIp,
  getPhoneAreaCodeList,
  queryDeviceIp,
} from '@/common/services/regionService';
import {Constant} from '@/foundation/config/constant';
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import type {ErrorHandlers} from '@/foundation/http/client';
import type {AreaInfo} from '@/foundation/location/areaInfo';
import {getDefaultPhoneAreaCode, type PhonePrefixBean} from '@/foundation/location/phonePrefix';
import {hasPosition, type Position} from '@/foundation/location/position';
import type {Action} from '@/store/action';
import {UPDATED_PHONE_PREFIX} from '@/store/actionTypes';
import {call, put, type SagaGenerator, select} from '@/store/effects/saga';
import type {RootState} from '@/store/rootReducer';
import {nestAreas} from './areaChain';

/** Runs one step of the country detection, and then hides the loading overlay that a screen may have shown. */
function* dismissLoadingAfter(step: () => SagaGenerator<void>) {
  try {
    yield* step();
  } finally {
    LoadingManager.dismissLoading();
  }
}

export function* getCountryCodeList({payload}: Action<ErrorHandlers | undefined>) {
  const list = getData(yield* call(getPhoneAreaCodeList, payload));
  if (list) yield* put({type: 'saveCountryCodeList', payload: list});
}

export function* getCountryCodeInfo(action: Action<ErrorHandlers | undefined>) {
  // Remove the calling code of an earlier detection. Otherwise, it could change after the user has entered a phone
  // number.
  yield* put({type: 'saveCountryCodeInfo', payload: {}});
  yield* call(getCountryCodeList, action);

  const locationInfo = yield* select((state: RootState) => state.location);
  if (!Constant.LOCATION.USE_IP_GET_REGION && hasPosition(locationInfo)) {
    yield* put({type: 'EFFECT/GET_LOCATION_REGION', payload: {...action.payload, locationInfo}});
  } else {
    yield* put({type: 'EFFECT/GET_IP', payload: action.payload});
  }
}

export function* getLocalIp({payload = {}}: Action<(ErrorHandlers & {isReLocateIp?: boolean}) | undefined>) {
  const {isReLocateIp = Constant.LOCATION.IS_RELOCATE_IP, ...handlers} = payload;

  yield* dismissLoadingAfter(function* () {
    const known = yield* select((state: RootState) => state.start.ip);
    const ip = !isReLocateIp && known ? known : getData(yield* call(queryDeviceIp, handlers))?.ip;
    if (ip) yield* put({type: 'EFFECT/GET_IP_NATION_CODE', payload: {...handlers, ip}});
    else yield* saveUnknownCountry();
  });
}

export function* getNationCode({payload = {}}: Action<(ErrorHandlers & {ip?: string}) | undefined>) {
  const {ip, ...handlers} = payload;

  yield* dismissLoadingAfter(function* () {
    if (!ip) return;
    const countryCode = getData(yield* call(getCountryCodeByIp, {...handlers, ip}));
    if (countryCode === undefined) return yield* saveUnknownCountry();

    yield* savePhonePrefixOfCountry(countryCode);
    yield* put({type: 'EFFECT/GET_REGION_4_CODE', payload: {...handlers, countryCode}});
  });
}

export function* getRegion4NationCode({
  payload = {},
}: Action<(ErrorHandlers & {countryCode?: string}) | undefined>) {
  const {countryCode, ...handlers} = payload;

  yield* dismissLoadingAfter(function* () {
    const countries = getData(yield* call(getAreaListByLevel, {...handlers, level: 1}));
    yield* saveRegion(countries?.find(({code}) => code === countryCode));
  });
}

export function* getLocationRegion({
  payload,
}: Action<(ErrorHandlers & {locationInfo: Position}) | undefined>) {
  yield* dismissLoadingAfter(function* () {
    if (!payload) return yield* saveUnknownCountry();
    const {locationInfo, ...handlers} = payload;
    const {latitude, longitude} = locationInfo;
    const areas = getData(yield* call(getAreaInfoByLatLon, {...handlers, latitude, longitude}));
    const country = areas && nestAreas(areas);
    if (!country) return yield* saveUnknownCountry();

    yield* saveRegion(country);
    yield* savePhonePrefixOfCountry(country.code);
  });
}

function* savePhonePrefixOfCountry(countryCode: string) {
  const known = yield* select((state: RootState) => state.start.countryCodeList);
  yield* savePhonePrefix(known.find(bean => bean.countryCode === countryCode) ?? getDefaultPhoneAreaCode());
}

function* saveUnknownCountry() {
  yield* savePhonePrefix(getDefaultPhoneAreaCode());
  yield* saveRegion(undefined);
}

function* savePhonePrefix(bean: PhonePrefixBean) {
  yield* put({type: 'saveCountryCodeInfo', payload: bean});
  yield* put({type: UPDATED_PHONE_PREFIX, payload: {phonePrefix: bean.phonePrefix}});
}

function* saveRegion(country: AreaInfo | undefined) {
  yield* put({type: 'saveRegionInfo', payload: country ?? null});
}
