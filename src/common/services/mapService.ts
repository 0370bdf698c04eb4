/** Places by keyword and addresses by position, from three outside map services. */
import {Constant} from '@/foundation/config/constant';
import {get, type ErrorHandlers} from '@/foundation/http/client';
import {recordOf, recordWithLists, type Expectation} from '@/foundation/http/expectations';
import {path} from '@/foundation/http/path';
import {checkCurrentLanguageIsChinese, getLanguageCode4API} from '@/foundation/i18n/i18n';

/** Positions go out as the service writes them: Google wants the latitude first, the others the longitude. */
type Search = ErrorHandlers & {keywords: string; location?: string};
type AddressRequest = ErrorHandlers & {location: string};

export type AmapPlaces = {pois?: {location?: string; name: string; address: string}[]};
export type AmapAddress = {regeocode?: {formatted_address?: string}};

type GooglePlace = {
  name: string;
  geometry?: {location?: {lat: number; lng: number}};
  formatted_address: string;
};
export type GooglePlaces = {results?: GooglePlace[]};

export type MapboxPlace = {center?: number[]; place_name: string; 'place_name_zh-Hans'?: string};
export type MapboxPlaces = {features?: MapboxPlace[]};

const {AMAP, GOOGLE_MAP, MAPBOX} = Constant.MAP;

/** These services know nothing of our sign-in. */
const ask = <Answer>(
  hostKey: 'amap' | 'googleMap' | 'mapbox',
  address: string,
  params: Record<string, unknown>,
  expect: Expectation<Answer>,
  handlers: ErrorHandlers,
) => get(address, params, {...handlers, isAuth: false, hostKey, expect});

const amapLanguage = () => (checkCurrentLanguageIsChinese() ? 'zh' : 'en');
const mapboxLanguage = () => (checkCurrentLanguageIsChinese() ? 'zh-Hans' : 'en');

export const searchAmapLocation = ({keywords, location, ...handlers}: Search) =>
  ask(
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
      language: amapLanguage(),
    },
    recordWithLists<AmapPlaces>('pois'),
    handlers,
  );

export const searchGoogleLocation = ({keywords, location, ...handlers}: Search) =>
  ask(
    'googleMap',
    '/place/textsearch/json',
    {key: GOOGLE_MAP.SERACH_KEY, query: keywords, location, language: getLanguageCode4API()},
    recordWithLists<GooglePlaces>('results'),
    handlers,
  );

export const searchMapboxLocation = ({keywords, location, ...handlers}: Search) =>
  ask(
    'mapbox',
    path`/v5/mapbox.places/${keywords}.json`,
    {access_token: MAPBOX.SERACH_KEY, proximity: location, language: mapboxLanguage(), limit: 10},
    recordWithLists<MapboxPlaces>('features'),
    handlers,
  );

export const requestAmapAddress = ({location, ...handlers}: AddressRequest) =>
  ask(
    'amap',
    '/v3/geocode/regeo',
    {
      key: AMAP.SERACH_KEY,
      location,
      output: 'json',
      offset: '0',
      page: '1',
      extensions: 'base',
      language: amapLanguage(),
    },
    recordOf<AmapAddress>,
    handlers,
  );

export const requestGoogleAddress = ({location, ...handlers}: AddressRequest) =>
  ask(
    'googleMap',
    '/geocode/json',
    {key: GOOGLE_MAP.SERACH_KEY, latlng: location, language: getLanguageCode4API()},
    recordWithLists<GooglePlaces>('results'),
    handlers,
  );

export const requestMapboxAddress = ({location, ...handlers}: AddressRequest) =>
  ask(
    'mapbox',
    path`/v5/mapbox.places/${location}.json`,
    {access_token: MAPBOX.SERACH_KEY, language: mapboxLanguage(), limit: 1},
    recordWithLists<MapboxPlaces>('features'),
    handlers,
  );
