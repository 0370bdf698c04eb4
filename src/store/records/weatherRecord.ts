/** The weather forecast for the region of a plant, as the service sends it and as the weather page shows it. */
import type {ImageRequireSource} from 'react-native';

/** Times are in seconds since 1970, temperatures in degrees Celsius. */
export type ForecastDay = {
  datetime: number;
  sunrise: number;
  sunset: number;
  weatherPic: string;
  /** The description of the weather that is shown if `weatherPic` is empty. */
  weatherCode?: string;
  temp: number;
  tempMin: number;
  tempMax: number;
  /** In metres per second. */
  windSpeed: number;
};

/** The texts for one day, with "--" for unknown values. Temperatures are in degrees Celsius. */
export type WeatherDayCard = {
  weatherName: string;
  date: string;
  weekDay: string;
  temp: string;
  min: string;
  max: string;
  range: string;
  windSpeed: string;
  sunrise: string;
  sunset: string;
  weatherIcon: ImageRequireSource;
  weatherCoverPic: ImageRequireSource;
  bottomColor: string;
};

/** The forecast for today and the next seven days. If it is incomplete, `today` is missing and the list is empty. */
export type WeatherDetailInfo = {today?: WeatherDayCard; weatherList: WeatherDayCard[]};
