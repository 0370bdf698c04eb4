/** Prepares a forecast for the weather page, and selects the images and colours for each type of weather. */
import type {ImageRequireSource} from 'react-native';
import type {MessageKey} from '@/catalogue';
import {Constant} from '@/foundation/config/constant';
import {parseWeatherNameByCode} from '@/foundation/enums/weather';
import {i18nt} from '@/foundation/i18n/i18n';
import {formatInZone} from '@/foundation/units/dateTime';
import {getDayInZone} from '@/foundation/units/zoneDays';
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

type WeatherImages = {icon: ImageRequireSource; cover: ImageRequireSource};
type Code = string | null | undefined;

/**
 * Both kinds of rain share a cover but have icons of their own. `Partial` makes a lookup possibly
 * undefined, which forces the functions below to provide a fallback.
 */
const weatherImages: Partial<Record<string, WeatherImages>> = {
  cloudy: {icon: cloudyIcon, cover: cloudyCover},
  sunny: {icon: sunnyIcon, cover: sunnyCover},
  foggy: {icon: foggyIcon, cover: foggyCover},
  'snow-s': {icon: snowyIcon, cover: snowyCover},
  'rainy-s': {icon: lightRainIcon, cover: rainyCover},
  'rainy-l': {icon: heavyRainIcon, cover: rainyCover},
  thunder: {icon: thunderIcon, cover: thunderCover},
};
const getWeatherImages = (code: Code) => weatherImages[code ?? ''];

/**
 * An unlisted code such as `hail` gets the icon for unknown weather, but the cloudy cover, as
 * there is no cover for unknown weather.
 */
export const parseWeatherIconByCode = (code: Code) => getWeatherImages(code)?.icon ?? unknownIcon;
export const parseWeatherBgImageByCode = (code: Code) => getWeatherImages(code)?.cover ?? cloudyCover;
export const parseWeatherBottomColorByCode = (code: Code): string =>
  code === 'sunny' ? ColorPalette.weatherBgSunnyColor : ColorPalette.weatherBgDefaultColor;

/** Today and the next seven days. */
const FORECAST_DAY_COUNT = 8;

/** Prepares the forecast. Returns an empty one if the service has not sent all eight days. */
export function creatWeatherDetailInfo(
  forecastList: Partial<ForecastDay>[] | null | undefined,
  timeZone: string | null | undefined,
): WeatherDetailInfo {
  // The list is copied first because `sort` works in place and would reorder the list of the
  // caller.
  const days = [...(forecastList ?? [])].sort((one, other) => Number(one.datetime) - Number(other.datetime));
  // The count must match exactly: seven or nine days also give an empty forecast, in which `today`
  // is absent.
  if (days.length !== FORECAST_DAY_COUNT) return {weatherList: []};
  // Relies on the sorting above: the earliest day becomes `today`, without a comparison with the
  // clock.
  const [today, ...weatherList] = days.map(day => createDayCard(day, timeZone));
  return {today, weatherList};
}

/**
 * Fields are formatted independently, so a missing value gives a placeholder in its own field and
 * the rest of the card stays filled.
 */
function createDayCard(day: Partial<ForecastDay>, timeZone: string | null | undefined): WeatherDayCard {
  const min = formatNumber(day.tempMin);
  // `min` and `max` are already text here. Without a `tempMin`, a `tempMax` of 20 gives the range
  // `--~20`.
  const max = formatNumber(day.tempMax);
  // Stays a number because `toFixed` needs one: 3 becomes `3.0m/s`. A wind speed of 0 is shown as
  // `0.0m/s`, since `undefined` alone leads to the placeholder.
  const windSpeed = parseNumber(day.windSpeed);
  return {
    weatherName: parseWeatherNameByCode(day.weatherPic),
    date: formatInZone(day.datetime, timeZone, Constant.DATE_FOMRATER.WEATHER_CHART),
    weekDay: getWeekDayName(day.datetime, timeZone),
    temp: formatNumber(day.temp),
    min,
    max,
    range: `${min}~${max}`,
    windSpeed: windSpeed === undefined ? Constant.NO_DATA_SHOW : `${windSpeed.toFixed(1)}m/s`,
    sunrise: formatInZone(day.sunrise, timeZone, 'HH:mm'),
    sunset: formatInZone(day.sunset, timeZone, 'HH:mm'),
    weatherIcon: parseWeatherIconByCode(day.weatherPic),
    weatherCoverPic: parseWeatherBgImageByCode(day.weatherPic),
    bottomColor: parseWeatherBottomColorByCode(day.weatherPic),
  };
}

/** The service sends some numbers as text. */
function parseNumber(value: unknown): number | undefined {
  // `Number` would turn null and an empty text into 0, which would look like a measured value, so
  // both become NaN first. An undefined value gives NaN by itself.
  const number = value === null || value === '' ? NaN : Number(value);
  return Number.isFinite(number) ? number : undefined;
}

/**
 * The text `21.50` becomes `21.5`. A temperature of 0 is kept, because `??` replaces just null and
 * undefined.
 */
const formatNumber = (value: unknown) => String(parseNumber(value) ?? Constant.NO_DATA_SHOW);

function getWeekDayName(datetime: number | undefined, timeZone: string | null | undefined): string {
  // A `datetime` of 0 is treated like a missing one.
  if (!Number(datetime)) return Constant.NO_DATA_SHOW;
  const {year, month, day} = getDayInZone(Number(datetime), timeZone);
  // `Date.UTC` counts months from 0, hence the subtraction. The date is both built and read in
  // UTC, so the time zone of the phone cannot shift the weekday: 1 May 2024 gives 3, which is
  // Wednesday.
  return i18nt(`day_of_week_${new Date(Date.UTC(year, month - 1, day)).getUTCDay()}` as MessageKey);
}
