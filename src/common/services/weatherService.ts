/** The weather of a plant's region: the forecast of the coming days and the records of past ones. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {get, getWith, type ErrorHandlers} from '@/foundation/http/client';
import {getLanguageCode4API} from '@/foundation/i18n/i18n';

/** Times in epoch seconds, temperatures in degrees Celsius. */
export type ForecastDay = {
  datetime: number;
  sunrise: number;
  sunset: number;
  weatherPic: string;
  temp: number;
  tempMin: number;
  tempMax: number;
  windSpeed: number;
};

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

type Month = WeatherRegion & {year: number | string; month: number | string; timezone?: string};

const {REGION, WEATHER} = ApiConfig.NGINX;

export const getWeatherForecastInfo = ({
  regionNationId,
  regionLevel1 = '',
  regionLevel2 = '',
  lan = getLanguageCode4API(),
  ...handlers
}: WeatherRegion & ErrorHandlers & {lan?: string}) =>
  getWith<WeatherForecast>(
    `${REGION}/weather/searchForecast`,
    {regionNationId, regionLevel1, regionLevel2, lan},
    handlers,
  );

export const getWeatherRecord4Day = ({
  year,
  month,
  day,
  regionNationId,
  regionLevel1 = '',
  regionLevel2 = '',
  timezone,
}: Month & {day: number | string}) =>
  get<WeatherRecord[]>(`${WEATHER}/weather/record/day`, {
    year,
    month,
    day,
    regionNationId,
    regionLevel1,
    regionLevel2,
    timezone,
  });

export const getWeatherRecord4Month = ({
  year,
  month,
  regionNationId,
  regionLevel1 = '',
  regionLevel2 = '',
  timezone,
}: Month) =>
  get<WeatherRecord[]>(`${WEATHER}/weather/record/month`, {
    year,
    month,
    regionNationId,
    regionLevel1,
    regionLevel2,
    timezone,
  });
