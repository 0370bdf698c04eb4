/** Weather records as series of a chart: the temperature, and a picture for each. */
import type {MessageKey} from '@/catalogue';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {convertTempByTempUnit, type TempUnitItem} from '@/foundation/units/temperature';
import type {ChartPoint, OriginChartData} from './chartData';
import {parseChartValue} from './chartValue';
import {numberSeries} from './numberSeries';

export type WeatherRecord = {
  /** Epoch seconds. */
  datetime?: number | string | null;
  /** Degrees Celsius. */
  temp?: number | string | null;
  weatherPic?: string | null;
};

export const WEATHER_KEY = 'weatherPicName';

/** What each code of the service shows. */
const weathers: Partial<Record<string, {picture: string; description: MessageKey}>> = {
  cloudy: {picture: 'Cloudy', description: 'weather_desc_1'},
  sunny: {picture: 'Sunny', description: 'weather_desc_2'},
  foggy: {picture: 'Foggy', description: 'weather_desc_3'},
  'snow-s': {picture: 'Snowy', description: 'weather_desc_4'},
  thunder: {picture: 'Thunder', description: 'weather_desc_7'},
  'rainy-s': {picture: 'Drizzling', description: 'weather_desc_5'},
  'rainy-l': {picture: 'Heavy rain', description: 'weather_desc_6'},
};

/** `placeOf` says where a moment lies on the x axis; what lies before its start is left out. */
export function buildWeatherSeries(
  records: unknown,
  tempUnit: TempUnitItem | undefined,
  placeOf: (epochSeconds: number) => Pick<ChartPoint, 'x' | 'timeStamp'>,
): OriginChartData {
  if (!Array.isArray(records)) return {};
  const placed = records.flatMap((record: WeatherRecord | null) => {
    const datetime = Number(record?.datetime);
    const place = datetime ? placeOf(datetime) : undefined;
    return record && place && place.x >= 0 ? [{record, place}] : [];
  });

  const temperatures = placed.flatMap<ChartPoint>(({record, place}) => {
    const celsius = parseChartValue(record.temp);
    if (celsius === undefined) return [];
    const shown = tempUnit?.value === 'F' ? convertTempByTempUnit(celsius, tempUnit) : celsius;
    return {...place, y: shown, value: shown};
  });
  const pictures = placed.map<ChartPoint>(({record, place}) => {
    const {picture, description} = weathers[record.weatherPic ?? ''] ?? {picture: 'Unknown'};
    return {
      ...place,
      y: picture,
      value: picture,
      name: description ? i18nt(description) : Constant.NO_DATA_SHOW,
    };
  });
  return {
    temp: numberSeries(temperatures),
    [WEATHER_KEY]: {datas: pictures, isUnitNormalizationEnable: false},
  };
}
