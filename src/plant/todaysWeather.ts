/** The first day of a forecast, which is today. */
import type {ForecastDay} from '@/store/weatherRecord';

export const todaysWeather = (forecast: readonly ForecastDay[]): ForecastDay | undefined =>
  forecast.reduce<ForecastDay | undefined>(
    (first, day) => (first && first.datetime <= day.datetime ? first : day),
    undefined,
  );
