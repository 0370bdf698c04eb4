/** Loads the weather forecast of a region, and the recorded weather of past days and months. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {type ErrorHandlers, get} from '@/foundation/http/client';
import {expectList, expectRecordWithLists} from '@/foundation/http/expectations';
import {getLanguageCode4API} from '@/foundation/i18n/i18n';
import type {ForecastDay} from '@/store/records/weatherRecord';

/**
 * The shape expected of the forecast response. `weatherList` is the field that
 * `getWeatherForecastInfo` names as a list in its `expect` check, so renaming it here means
 * renaming it there too.
 */
export type WeatherForecast = {
  /** Today and the next seven days. */
  weatherList: ForecastDay[];
  regionName: string;
  regionNationName: string;
  regionLevel1Name: string;
  regionLevel2Name: string;
};

export type WeatherRecord = {datetime: number; temp: number; weatherPic: string};

export type WeatherRegion = {
  regionNationId: number | string;
  regionLevel1?: number | string;
  regionLevel2?: number | string;
};

/**
 * The parameters that both record requests share. `timezone` has no default, unlike the two region
 * levels, so it is passed to `get` as undefined when the caller leaves it out.
 */
type Month = WeatherRegion & {year: number | string; month: number | string; timezone?: string};

const {REGION, WEATHER} = ApiConfig.NGINX;

/**
 * Whatever is not a region field or `lan` is collected as error handlers. `expect` comes after
 * their spread, so a caller cannot replace the check of the response.
 */
export const getWeatherForecastInfo = ({
  regionNationId,
  regionLevel1 = '',
  regionLevel2 = '',
  lan = getLanguageCode4API(),
  ...handlers
}: WeatherRegion & ErrorHandlers & {lan?: string}) =>
  get(
    `${REGION}/weather/searchForecast`,
    {regionNationId, regionLevel1, regionLevel2, lan},
    {...handlers, expect: expectRecordWithLists<WeatherForecast>('weatherList')},
  );

/**
 * Takes no error handlers, unlike the forecast. A missing region level is sent as an empty text.
 */
export const getWeatherRecord4Day = ({
  year,
  month,
  day,
  regionNationId,
  regionLevel1 = '',
  regionLevel2 = '',
  timezone,
}: Month & {day: number | string}) =>
  get(
    `${WEATHER}/weather/record/day`,
    {
      year,
      month,
      day,
      regionNationId,
      regionLevel1,
      regionLevel2,
      timezone,
    },
    {expect: expectList<WeatherRecord>},
  );

/**
 * Sends the same parameters as the request for one day, but without `day`, and expects the same
 * kind of list.
 */
export const getWeatherRecord4Month = ({
  year,
  month,
  regionNationId,
  regionLevel1 = '',
  regionLevel2 = '',
  timezone,
}: Month) =>
  get(
    `${WEATHER}/weather/record/month`,
    {
      year,
      month,
      regionNationId,
      regionLevel1,
      regionLevel2,
      timezone,
    },
    {expect: expectList<WeatherRecord>},
  );
