/** Finds places by keyword and addresses by position, with three external map services. */
import {Constant} from '@/foundation/config/constant';
import {get, type ErrorHandlers} from '@/foundation/http/client';
import {expectRecord, expectRecordWithLists, type Expectation} from '@/foundation/http/expectations';
import {path} from '@/foundation/http/path';
import {checkCurrentLanguageIsChinese, getLanguageCode4API} from '@/foundation/i18n/i18n';

/** `location` is a position such as `2.3,48.8`. Google expects the latitude first, the other services the longitude. */
type SearchRequest = ErrorHandlers & {keywords: string; location?: string};
/**
 * The order of the coordinates depends on the service here too: latitude first for Google,
 * longitude first for the others.
 */
type AddressRequest = ErrorHandlers & {location: string};

/**
 * `location` is a single text with the longitude first, unlike the separate numbers in
 * `GooglePlace`.
 */
export type AmapPlaces = {pois?: {location?: string; name: string; address: string}[]};
export type AmapAddress = {regeocode?: {formatted_address?: string}};

type GooglePlace = {
  name: string;
  geometry?: {location?: {lat: number; lng: number}};
  formatted_address: string;
};
export type GooglePlaces = {results?: GooglePlace[]};

/**
 * `center` holds the longitude, then the latitude, such as `[2.3, 48.8]`. The suffix of
 * `place_name_zh-Hans` is the code that `getMapboxLanguage` sends for Chinese, so the two belong
 * together.
 */
export type MapboxPlace = {center?: number[]; place_name: string; 'place_name_zh-Hans'?: string};
export type MapboxPlaces = {features?: MapboxPlace[]};

const {AMAP, GOOGLE_MAP, MAPBOX} = Constant.MAP;

/** Sends no token, because these services are external. */
const getFromMapService = <Body>(
  hostKey: 'amap' | 'googleMap' | 'mapbox',
  address: string,
  params: Record<string, unknown>,
  expect: Expectation<Body>,
  handlers: ErrorHandlers,
) => get(address, params, {...handlers, isAuth: false, hostKey, expect});

/**
 * Amap and Mapbox are asked for Chinese or English only, so a user of another language gets
 * English. The Google requests use the code of the application language instead.
 */
const getAmapLanguage = () => (checkCurrentLanguageIsChinese() ? 'zh' : 'en');
const getMapboxLanguage = () => (checkCurrentLanguageIsChinese() ? 'zh-Hans' : 'en');

/**
 * What remains after `keywords` and `location` are the error handlers, which are thus kept out of
 * the query. `offset` is the text `'0'`, because `get` omits the number 0.
 */
export const searchAmapLocation = ({keywords, location, ...handlers}: SearchRequest) =>
  getFromMapService(
    'amap',
    '/v3/place/text',
    {
      key: AMAP.SERACH_KEY,
      keywords,
      location,
      output: 'json',
      offset: '0',
      page: '1',
      extensions: 'all',
      language: getAmapLanguage(),
    },
    expectRecordWithLists<AmapPlaces>('pois'),
    handlers,
  );

/**
 * A position in the order used for Amap or Mapbox, such as `2.3,48.8`, has to arrive here as
 * `48.8,2.3`.
 */
export const searchGoogleLocation = ({keywords, location, ...handlers}: SearchRequest) =>
  getFromMapService(
    'googleMap',
    '/place/textsearch/json',
    {key: GOOGLE_MAP.SERACH_KEY, query: keywords, location, language: getLanguageCode4API()},
    expectRecordWithLists<GooglePlaces>('results'),
    handlers,
  );

/**
 * The keyword is part of the address, not a parameter, and is therefore inserted with the `path`
 * tag. `proximity` favours places near the position but does not exclude distant ones.
 */
export const searchMapboxLocation = ({keywords, location, ...handlers}: SearchRequest) =>
  getFromMapService(
    'mapbox',
    path`/v5/mapbox.places/${keywords}.json`,
    {access_token: MAPBOX.SERACH_KEY, proximity: location, language: getMapboxLanguage(), limit: 10},
    expectRecordWithLists<MapboxPlaces>('features'),
    handlers,
  );

/**
 * The answer is one `regeocode` record, not a list of places. `base` asks for the address alone,
 * whereas `all` would add details such as nearby places.
 */
export const requestAmapAddress = ({location, ...handlers}: AddressRequest) =>
  getFromMapService(
    'amap',
    '/v3/geocode/regeo',
    {
      key: AMAP.SERACH_KEY,
      location,
      output: 'json',
      offset: '0',
      page: '1',
      extensions: 'base',
      language: getAmapLanguage(),
    },
    expectRecord<AmapAddress>,
    handlers,
  );

/**
 * Google can return several addresses for one position, and no limit is sent, so `results` may
 * have more than one entry.
 */
export const requestGoogleAddress = ({location, ...handlers}: AddressRequest) =>
  getFromMapService(
    'googleMap',
    '/geocode/json',
    {key: GOOGLE_MAP.SERACH_KEY, latlng: location, language: getLanguageCode4API()},
    expectRecordWithLists<GooglePlaces>('results'),
    handlers,
  );

/**
 * Uses the same endpoint as the keyword search: Mapbox looks up an address when the text in the
 * path is a pair of coordinates. At most one feature is requested.
 */
export const requestMapboxAddress = ({location, ...handlers}: AddressRequest) =>
  getFromMapService(
    'mapbox',
    path`/v5/mapbox.places/${location}.json`,
    {access_token: MAPBOX.SERACH_KEY, language: getMapboxLanguage(), limit: 1},
    expectRecordWithLists<MapboxPlaces>('features'),
    handlers,
  );
