/** Weather records as series of a chart: the temperature, and a picture for each. */
import {parseWeatherNameByCode} from '@/foundation/enums/weather';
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

/** The picture for each code of the service. */
const pictures: Partial<Record<string, string>> = {
  cloudy: 'Cloudy',
  sunny: 'Sunny',
  foggy: 'Foggy',
  'snow-s': 'Snowy',
  thunder: 'Thunder',
  'rainy-s': 'Drizzling',
  'rainy-l': 'Heavy rain',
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
  const weathers = placed.map<ChartPoint>(({record, place}) => {
    const picture = pictures[record.weatherPic ?? ''] ?? 'Unknown';
    return {
      ...place,
      y: picture,
      value: picture,
      name: parseWeatherNameByCode(record.weatherPic),
    };
  });
  return {
    temp: numberSeries(temperatures),
    [WEATHER_KEY]: {datas: weathers, isUnitNormalizationEnable: false},
  };
}
