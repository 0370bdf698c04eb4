/** Countries, their areas, telephone prefixes, time zones and currencies, and where a network address lies. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {getWith, type ErrorHandlers} from '@/foundation/http/client';
import {path} from '@/foundation/http/path';
import {getLanguageCode4API} from '@/foundation/i18n/i18n';
import type {PhonePrefixBean} from '@/foundation/location/phonePrefix';

/** A country or an area inside one. The default area of a new organisation has only the required fields. */
export type AreaInfo = {
  id: number | string;
  name: string;
  /** Of a country: its two letters. */
  code: string;
  defaultTimezone: string;
  defaultCurrency: string;
  /** 0 at the top. */
  parentId?: number | string;
  /** 1 is a country. */
  level?: number;
  /** How many levels the country of this area has. */
  totalLevel?: number;
  code3?: string;
  latitude?: number;
  longitude?: number;
  /** The next area down, once a chain has been linked. */
  child?: AreaInfo;
};

/** A time zone or a currency: plants store the code, people read the name. */
export type DictionaryEntry = {code: string; displayName: string};

type Localised = {lan?: string};
type InLanguage = ErrorHandlers & Localised;

const {REGION} = ApiConfig.NGINX;

/** The region service answers everybody, so no request carries the sign-in. */
const ask = <Answer>(address: string, params?: Record<string, unknown>, handlers: ErrorHandlers = {}) =>
  getWith<Answer>(REGION + address, params, {...handlers, isAuth: false});

export const getPhoneAreaCodeList = ({lan = getLanguageCode4API(), ...handlers}: InLanguage = {}) =>
  ask<PhonePrefixBean[]>('/dict/listPhonePrefix', {lan}, handlers);

export const getTimeZoneList = ({lan = getLanguageCode4API(), ...handlers}: InLanguage = {}) =>
  ask<DictionaryEntry[]>('/dict/listTimezone', {lan}, handlers);

export const getCurrencyList = ({lan = getLanguageCode4API(), ...handlers}: InLanguage = {}) =>
  ask<DictionaryEntry[]>('/dict/listCurrency', {lan}, handlers);

/** All areas of one level; without a level, the countries. */
export const getAreaListByLevel = ({
  level = 1,
  lan = getLanguageCode4API(),
  ...handlers
}: InLanguage & {level?: number} = {}) =>
  ask<AreaInfo[]>(path`/area/searchAreaListByLevel/${level}`, {lan}, handlers);

/** The areas directly below one; below 0 lie the countries. */
export const getAreaListByParentId = ({
  parenId,
  lan = getLanguageCode4API(),
  ...handlers
}: InLanguage & {parenId: number | string}) =>
  ask<AreaInfo[]>(path`/area/searchAreaListByPid/${parenId}`, {lan}, handlers);

export const getAreaInfoByAreaId = ({
  areaId,
  lan = getLanguageCode4API(),
  ...handlers
}: InLanguage & {areaId: number | string}) =>
  ask<AreaInfo>(path`/area/searchAreaById/${areaId}`, {lan}, handlers);

/** The country and the areas that contain a position, in no fixed order. */
export const getAreaInfoByLatLon = ({
  latitude,
  longitude,
  lan = getLanguageCode4API(),
  ...handlers
}: InLanguage & {latitude: number | string; longitude: number | string}) =>
  // As texts, because the client leaves a 0 out of the query, and the equator is a place.
  ask<AreaInfo[]>(
    '/area/searchAreaDetailsByLatlon',
    {latitude: String(latitude), longitude: String(longitude), lan},
    handlers,
  );

/** The countries that match a keyword; all without one. */
export const getAllAreaList = ({keyword, lan = getLanguageCode4API()}: Localised & {keyword?: string} = {}) =>
  ask<AreaInfo[]>('/area/searchAreaCountryList', {lan, keyword});

/** The two letters of the country of a network address. */
export const getCountryCodeByIp = ({ip, ...handlers}: ErrorHandlers & {ip: string}) =>
  ask<string>('/ip/searchCountryCode', {ip}, handlers);

/** The country of the address that the request comes from. */
export const getCountryCode = (handlers: ErrorHandlers = {}) =>
  ask<{code: string}>('/ip/getCountryCode', undefined, handlers);

/** The public address of this phone, from an outside service that must not hold up the start. */
export const queryDeviceIp = (handlers: ErrorHandlers = {}) =>
  getWith<{ip: string}>('', undefined, {...handlers, isAuth: false, hostKey: 'ipPort', timeout: 3000});
