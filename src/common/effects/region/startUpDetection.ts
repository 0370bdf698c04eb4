/**
 * The guess before anyone has signed in: public address, its country, that country's phone prefix and
 * region. Each step starts the next by an action. Where the country cannot be found the prefix is China's.
 */
import {dataOf} from '@/common/effects/answer';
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
import {call, put, select, type SagaGenerator} from '@/store/effects/saga';
import type {RootState} from '@/store/rootReducer';
import {linkAreaChain} from './areaChain';

/** A screen may have shown the overlay before it started the search, so each step takes it away. */
function* dismissLoadingAfter(step: () => SagaGenerator<void>) {
  try {
    yield* step();
  } finally {
    LoadingManager.dismissLoading();
  }
}

export function* getCountryCodeList({payload}: Action<ErrorHandlers | undefined>) {
  const list = dataOf(yield* call(getPhoneAreaCodeList, payload));
  if (list) yield* put({type: 'saveCountryCodeList', payload: list});
}

export function* getCountryCodeInfo(action: Action<ErrorHandlers | undefined>) {
  // A calling code that changed behind a typed number would turn it into a stranger's.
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
    const ip = !isReLocateIp && known ? known : dataOf(yield* call(queryDeviceIp, handlers))?.ip;
    if (ip) yield* put({type: 'EFFECT/GET_IP_NATION_CODE', payload: {...handlers, ip}});
    else yield* giveUp();
  });
}

export function* getNationCode({payload = {}}: Action<(ErrorHandlers & {ip?: string}) | undefined>) {
  const {ip, ...handlers} = payload;

  yield* dismissLoadingAfter(function* () {
    if (!ip) return;
    const countryCode = dataOf(yield* call(getCountryCodeByIp, {...handlers, ip}));
    if (countryCode === undefined) return yield* giveUp();

    yield* choosePhonePrefix(countryCode);
    yield* put({type: 'EFFECT/GET_REGION_4_CODE', payload: {...handlers, countryCode}});
  });
}

export function* getRegion4NationCode({
  payload = {},
}: Action<(ErrorHandlers & {countryCode?: string}) | undefined>) {
  const {countryCode, ...handlers} = payload;

  yield* dismissLoadingAfter(function* () {
    const countries = dataOf(yield* call(getAreaListByLevel, {...handlers, level: 1}));
    yield* saveRegion(countries?.find(({code}) => code === countryCode));
  });
}

export function* getLocationRegion({
  payload,
}: Action<(ErrorHandlers & {locationInfo: Position}) | undefined>) {
  yield* dismissLoadingAfter(function* () {
    if (!payload) return yield* giveUp();
    const {locationInfo, ...handlers} = payload;
    const {latitude, longitude} = locationInfo;
    const areas = dataOf(yield* call(getAreaInfoByLatLon, {...handlers, latitude, longitude}));
    const country = areas && linkAreaChain(areas);
    if (!country) return yield* giveUp();

    yield* saveRegion(country);
    yield* choosePhonePrefix(country.code);
  });
}

function* choosePhonePrefix(countryCode: string) {
  const known = yield* select((state: RootState) => state.start.countryCodeList);
  yield* savePhonePrefix(known.find(bean => bean.countryCode === countryCode) ?? getDefaultPhoneAreaCode());
}

function* giveUp() {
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
