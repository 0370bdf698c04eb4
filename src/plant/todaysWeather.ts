import {Constant} from '@/foundation/config/constant';
import {parseWeatherNameByCode} from '@/foundation/enums/weather';
import {convertTempByTempUnitWithUnit, type TempUnitItem} from '@/foundation/units/temperature';
import type {ForecastDay} from '@/store/records/weatherRecord';

/** Returns the first day of a forecast, which is today. The days can be in any order. */
export const getTodaysForecast = (forecast: readonly ForecastDay[]): ForecastDay | undefined =>
  forecast.reduce<ForecastDay | undefined>(
    (first, day) => (first && first.datetime <= day.datetime ? first : day),
    undefined,
  );

/** Formats today's weather, such as "Fine  25.5℃". Unknown parts are omitted. */
export function formatTodaysWeather(forecast: readonly ForecastDay[], tempUnit: TempUnitItem): string {
  const {weatherPic, weatherCode, temp} = getTodaysForecast(forecast) ?? {};
  const name = weatherPic ? parseWeatherNameByCode(weatherPic) : weatherCode;
  const temperature = convertTempByTempUnitWithUnit(temp, tempUnit);
  const known = [name, temperature].filter(text => text && text !== Constant.NO_DATA_SHOW);
  return known.join('  ') || Constant.NO_DATA_SHOW;
}
