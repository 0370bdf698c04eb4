/** The weather forecast of a plant's region, as the service sends it and as the weather page shows it. */
import type {ImageRequireSource} from 'react-native';

/** Times in epoch seconds, temperatures in degrees Celsius. */
export type ForecastDay = {
  datetime: number;
  sunrise: number;
  sunset: number;
  weatherPic: string;
  /** Says what the weather is like where `weatherPic` does not. */
  weatherCode?: string;
  temp: number;
  tempMin: number;
  tempMax: number;
  /** Metres in a second. */
  windSpeed: number;
};

/** A day in texts, "--" for what is not known. Temperatures are still in degrees Celsius. */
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

/** Today and the next seven days. Without a whole forecast there is no today, and the list is empty. */
export type WeatherDetailInfo = {today?: WeatherDayCard; weatherList: WeatherDayCard[]};
