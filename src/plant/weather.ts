/** The forecast of a plant's region as cards, and how each weather looks. */
import type {ImageRequireSource} from 'react-native';
import type {MessageKey} from '@/catalogue';
import {Constant} from '@/foundation/config/constant';
import {parseWeatherNameByCode} from '@/foundation/enums/weather';
import {i18nt} from '@/foundation/i18n/i18n';
import {timeInZone} from '@/foundation/units/dateTime';
import {dayInZone} from '@/foundation/units/zoneDays';
import cloudyCover from '@/resources/assets/weather_cover_cloudy.png';
import foggyCover from '@/resources/assets/weather_cover_foggy.png';
import rainyCover from '@/resources/assets/weather_cover_rainy.png';
import snowyCover from '@/resources/assets/weather_cover_snow-s.png';
import sunnyCover from '@/resources/assets/weather_cover_sunny.png';
import thunderCover from '@/resources/assets/weather_cover_thunder.png';
import cloudyIcon from '@/resources/assets/weather_icon_cloudy.png';
import foggyIcon from '@/resources/assets/weather_icon_foggy.png';
import heavyRainIcon from '@/resources/assets/weather_icon_rainy-l.png';
import lightRainIcon from '@/resources/assets/weather_icon_rainy-s.png';
import snowyIcon from '@/resources/assets/weather_icon_snow-s.png';
import sunnyIcon from '@/resources/assets/weather_icon_sunny.png';
import thunderIcon from '@/resources/assets/weather_icon_thunder.png';
import unknownIcon from '@/resources/assets/weather_icon_unknow.png';
import type {ForecastDay, WeatherDayCard, WeatherDetailInfo} from '@/store/records/weatherRecord';
import {ColorPalette} from '@/theme/palette';

type Weather = {icon: ImageRequireSource; cover: ImageRequireSource};
type Code = string | null | undefined;

const weathers: Partial<Record<string, Weather>> = {
  cloudy: {icon: cloudyIcon, cover: cloudyCover},
  sunny: {icon: sunnyIcon, cover: sunnyCover},
  foggy: {icon: foggyIcon, cover: foggyCover},
  'snow-s': {icon: snowyIcon, cover: snowyCover},
  'rainy-s': {icon: lightRainIcon, cover: rainyCover},
  'rainy-l': {icon: heavyRainIcon, cover: rainyCover},
  thunder: {icon: thunderIcon, cover: thunderCover},
};
const weatherOf = (code: Code) => weathers[code ?? ''];

export const parseWeatherIconByCode = (code: Code) => weatherOf(code)?.icon ?? unknownIcon;
export const parseWeatherBgImageByCode = (code: Code) => weatherOf(code)?.cover ?? cloudyCover;
export const parseWeatherBottomColorByCode = (code: Code): string =>
  code === 'sunny' ? ColorPalette.weatherBgSunnyColor : ColorPalette.weatherBgDefaultColor;

/** Today and the week that follows. */
const WHOLE_FORECAST = 8;

/** Anything but a whole forecast counts as none. */
export function creatWeatherDetailInfo(
  forecastList: Partial<ForecastDay>[] | null | undefined,
  timeZone: string | null | undefined,
): WeatherDetailInfo {
  const days = [...(forecastList ?? [])].sort((one, other) => Number(one.datetime) - Number(other.datetime));
  if (days.length !== WHOLE_FORECAST) return {weatherList: []};
  const [today, ...weatherList] = days.map(day => cardOf(day, timeZone));
  return {today, weatherList};
}

function cardOf(day: Partial<ForecastDay>, timeZone: string | null | undefined): WeatherDayCard {
  const min = plainNumber(day.tempMin);
  const max = plainNumber(day.tempMax);
  const windSpeed = numberOf(day.windSpeed);
  return {
    weatherName: parseWeatherNameByCode(day.weatherPic),
    date: timeInZone(day.datetime, timeZone, Constant.DATE_FOMRATER.WEATHER_CHART),
    weekDay: weekDayOf(day.datetime, timeZone),
    temp: plainNumber(day.temp),
    min,
    max,
    range: `${min}~${max}`,
    windSpeed: windSpeed === undefined ? Constant.NO_DATA_SHOW : `${windSpeed.toFixed(1)}m/s`,
    sunrise: timeInZone(day.sunrise, timeZone, 'HH:mm'),
    sunset: timeInZone(day.sunset, timeZone, 'HH:mm'),
    weatherIcon: parseWeatherIconByCode(day.weatherPic),
    weatherCoverPic: parseWeatherBgImageByCode(day.weatherPic),
    bottomColor: parseWeatherBottomColorByCode(day.weatherPic),
  };
}

/** Numbers also come as text. */
function numberOf(value: unknown): number | undefined {
  const number = value === null || value === '' ? NaN : Number(value);
  return Number.isFinite(number) ? number : undefined;
}

const plainNumber = (value: unknown) => String(numberOf(value) ?? Constant.NO_DATA_SHOW);

function weekDayOf(datetime: number | undefined, timeZone: string | null | undefined): string {
  if (!Number(datetime)) return Constant.NO_DATA_SHOW;
  const {year, month, day} = dayInZone(Number(datetime), timeZone);
  return i18nt(`day_of_week_${new Date(Date.UTC(year, month - 1, day)).getUTCDay()}` as MessageKey);
}
