/** Countries, their areas, telephone prefixes, time zones and currencies, and where a network address lies. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {get, type ErrorHandlers} from '@/foundation/http/client';
import {listOf, listWith, recordOf, text, type Expectation} from '@/foundation/http/expectations';
import {path} from '@/foundation/http/path';
import {getLanguageCode4API} from '@/foundation/i18n/i18n';
import type {AreaInfo} from '@/foundation/location/areaInfo';
import type {PhonePrefixBean} from '@/foundation/location/phonePrefix';
import type {DictionaryEntry} from '@/store/slices/common';

type Localised = {lan?: string};
type InLanguage = ErrorHandlers & Localised;
/** In milliseconds. */
type Patience = {timeout?: number};

const {REGION} = ApiConfig.NGINX;

/** The region service answers everybody, so no request carries the sign-in. */
const ask = <Answer>(
  address: string,
  params: Record<string, unknown> | undefined,
  expect: Expectation<Answer>,
  handlers: ErrorHandlers & Patience,
) => get(REGION + address, params, {...handlers, isAuth: false, expect});

const dictionary = listWith<DictionaryEntry>('code', 'displayName');

export const getPhoneAreaCodeList = ({lan = getLanguageCode4API(), ...handlers}: InLanguage = {}) =>
  ask('/dict/listPhonePrefix', {lan}, listWith<PhonePrefixBean>('countryName', 'phonePrefix'), handlers);

export const getTimeZoneList = ({lan = getLanguageCode4API(), ...handlers}: InLanguage = {}) =>
  ask('/dict/listTimezone', {lan}, dictionary, handlers);

export const getCurrencyList = ({lan = getLanguageCode4API(), ...handlers}: InLanguage = {}) =>
  ask('/dict/listCurrency', {lan}, dictionary, handlers);

/** All areas of one level; without a level, the countries. */
export const getAreaListByLevel = ({
  level = 1,
  lan = getLanguageCode4API(),
  ...handlers
}: InLanguage & {level?: number} = {}) =>
  ask(path`/area/searchAreaListByLevel/${level}`, {lan}, listOf<AreaInfo>, handlers);

/** The areas directly below one; below 0 lie the countries. */
export const getAreaListByParentId = ({
  parenId,
  lan = getLanguageCode4API(),
  ...handlers
}: InLanguage & {parenId: number | string}) =>
  ask(path`/area/searchAreaListByPid/${parenId}`, {lan}, listOf<AreaInfo>, handlers);

export const getAreaInfoByAreaId = ({
  areaId,
  lan = getLanguageCode4API(),
  ...handlers
}: InLanguage & {areaId: number | string}) =>
  ask(path`/area/searchAreaById/${areaId}`, {lan}, recordOf<AreaInfo>, handlers);

/** The country and the areas that contain a position, in no fixed order. */
export const getAreaInfoByLatLon = ({
  latitude,
  longitude,
  lan = getLanguageCode4API(),
  ...handlers
}: InLanguage & Patience & {latitude: number | string; longitude: number | string}) =>
  // As texts, because the client leaves a 0 out of the query, and the equator is a place.
  ask(
    '/area/searchAreaDetailsByLatlon',
    {latitude: String(latitude), longitude: String(longitude), lan},
    listWith<AreaInfo>('id'),
    handlers,
  );

/** The countries that match a keyword; all without one. */
export const getAllAreaList = ({
  keyword,
  lan = getLanguageCode4API(),
  ...handlers
}: InLanguage & {keyword?: string} = {}) =>
  ask('/area/searchAreaCountryList', {lan, keyword}, listOf<AreaInfo>, handlers);

/** The two letters of the country of a network address. */
export const getCountryCodeByIp = ({ip, ...handlers}: ErrorHandlers & {ip: string}) =>
  ask('/ip/searchCountryCode', {ip}, text, handlers);

/** The country of the address that the request comes from. */
export const getCountryCode = (handlers: ErrorHandlers = {}) =>
  ask('/ip/getCountryCode', undefined, recordOf<{code: string}>, handlers);

/** The public address of this phone, from an outside service that must not hold up the start. */
export const queryDeviceIp = (handlers: ErrorHandlers = {}) =>
  get('', undefined, {
    ...handlers,
    isAuth: false,
    hostKey: 'ipPort',
    timeout: 3000,
    expect: recordOf<{ip: string}>,
  });
