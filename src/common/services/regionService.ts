/**
 * Loads countries, administrative areas, calling codes, time zones and currencies, and finds the country of IP
 * addresses.
 */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {get, type ErrorHandlers} from '@/foundation/http/client';
import {
  expectList,
  expectListWith,
  expectRecord,
  expectText,
  type Expectation,
} from '@/foundation/http/expectations';
import {path} from '@/foundation/http/path';
import {getLanguageCode4API} from '@/foundation/i18n/i18n';
import type {AreaInfo} from '@/foundation/location/areaInfo';
import type {PhonePrefixBean} from '@/foundation/location/phonePrefix';
import type {DictionaryEntry} from '@/store/slices/common';

type Localised = {lan?: string};
type LocalisedRequest = ErrorHandlers & Localised;
type WithTimeout = {
  /** Milliseconds. */
  timeout?: number;
};

const {REGION} = ApiConfig.NGINX;

/** Sends no token, because the region service does not require one. */
const getFromRegionService = <Body>(
  address: string,
  params: Record<string, unknown> | undefined,
  expect: Expectation<Body>,
  handlers: ErrorHandlers & WithTimeout,
) => get(REGION + address, params, {...handlers, isAuth: false, expect});

const expectDictionary = expectListWith<DictionaryEntry>('code', 'displayName');

export const getPhoneAreaCodeList = ({lan = getLanguageCode4API(), ...handlers}: LocalisedRequest = {}) =>
  getFromRegionService(
    '/dict/listPhonePrefix',
    {lan},
    expectListWith<PhonePrefixBean>('countryName', 'phonePrefix'),
    handlers,
  );

export const getTimeZoneList = ({lan = getLanguageCode4API(), ...handlers}: LocalisedRequest = {}) =>
  getFromRegionService('/dict/listTimezone', {lan}, expectDictionary, handlers);

export const getCurrencyList = ({lan = getLanguageCode4API(), ...handlers}: LocalisedRequest = {}) =>
  getFromRegionService('/dict/listCurrency', {lan}, expectDictionary, handlers);

/** Loads all administrative areas of one level. Countries are on level 1. */
export const getAreaListByLevel = ({
  level = 1,
  lan = getLanguageCode4API(),
  ...handlers
}: LocalisedRequest & {level?: number} = {}) =>
  getFromRegionService(path`/area/searchAreaListByLevel/${level}`, {lan}, expectList<AreaInfo>, handlers);

/** Loads the areas directly inside another area. For the ID 0, loads the countries. */
export const getAreaListByParentId = ({
  parenId,
  lan = getLanguageCode4API(),
  ...handlers
}: LocalisedRequest & {parenId: number | string}) =>
  getFromRegionService(path`/area/searchAreaListByPid/${parenId}`, {lan}, expectList<AreaInfo>, handlers);

export const getAreaInfoByAreaId = ({
  areaId,
  lan = getLanguageCode4API(),
  ...handlers
}: LocalisedRequest & {areaId: number | string}) =>
  getFromRegionService(path`/area/searchAreaById/${areaId}`, {lan}, expectRecord<AreaInfo>, handlers);

/** Loads the country and the smaller areas that contain a position, in any order. */
export const getAreaInfoByLatLon = ({
  latitude,
  longitude,
  lan = getLanguageCode4API(),
  ...handlers
}: LocalisedRequest & WithTimeout & {latitude: number | string; longitude: number | string}) =>
  // Converted to text, because `get` omits the number 0, which is a valid coordinate.
  getFromRegionService(
    '/area/searchAreaDetailsByLatlon',
    {latitude: String(latitude), longitude: String(longitude), lan},
    expectListWith<AreaInfo>('id'),
    handlers,
  );

/** Finds countries by keyword. Without a keyword, loads all countries. */
export const getAllAreaList = ({
  keyword,
  lan = getLanguageCode4API(),
  ...handlers
}: LocalisedRequest & {keyword?: string} = {}) =>
  getFromRegionService('/area/searchAreaCountryList', {lan, keyword}, expectList<AreaInfo>, handlers);

/** Loads the two-letter code of the country of an IP address. */
export const getCountryCodeByIp = ({ip, ...handlers}: ErrorHandlers & {ip: string}) =>
  getFromRegionService('/ip/searchCountryCode', {ip}, expectText, handlers);

/** Loads the code of the country from which the request is sent. */
export const getCountryCode = (handlers: ErrorHandlers = {}) =>
  getFromRegionService('/ip/getCountryCode', undefined, expectRecord<{code: string}>, handlers);

/** Loads the public IP address of the phone from an external service. The short timeout avoids a delay at start-up. */
export const queryDeviceIp = (handlers: ErrorHandlers = {}) =>
  get('', undefined, {
    ...handlers,
    isAuth: false,
    hostKey: 'ipPort',
    timeout: 3000,
    expect: expectRecord<{ip: string}>,
  });
