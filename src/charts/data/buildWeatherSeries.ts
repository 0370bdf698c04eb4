import {parseWeatherNameByCode} from '@/foundation/enums/weather';
import {convertTempByTempUnit, type TempUnitItem} from '@/foundation/units/temperature';
import type {ChartPoint, OriginChartData} from './chartData';
import {parseChartValue} from './chartValue';
import {createNumberSeries} from './createNumberSeries';

export type WeatherRecord = {
  /** Epoch seconds. */
  datetime?: number | string | null;
  /** Degrees Celsius. */
  temp?: number | string | null;
  weatherPic?: string | null;
};

/** The key of the chart parameter for the weather icons. */
export const WEATHER_PARAMETER_KEY = 'weatherPicName';

/** The name of the icon for each weather code of the service. Other codes have the icon `Unknown`. */
const iconNames: Partial<Record<string, string>> = {
  cloudy: 'Cloudy',
  sunny: 'Sunny',
  foggy: 'Foggy',
  'snow-s': 'Snowy',
  thunder: 'Thunder',
  'rainy-s': 'Drizzling',
  'rainy-l': 'Heavy rain',
};

/**
 * Builds a series with the temperature and another one with the weather icons. `getPosition` returns the x value for a
 * time. Records before the start of the chart have a negative x value and are omitted.
 */
export function buildWeatherSeries(
  records: unknown,
  tempUnit: TempUnitItem | undefined,
  getPosition: (epochSeconds: number) => Pick<ChartPoint, 'x' | 'timeStamp'>,
): OriginChartData {
  if (!Array.isArray(records)) return {};
  const recordsWithPosition = records.flatMap((record: WeatherRecord | null) => {
    const datetime = Number(record?.datetime);
    const position = datetime ? getPosition(datetime) : undefined;
    return record && position && position.x >= 0 ? [{record, position}] : [];
  });

  const temperatures = recordsWithPosition.flatMap<ChartPoint>(({record, position}) => {
    const celsius = parseChartValue(record.temp);
    if (celsius === undefined) return [];
    const converted = tempUnit?.value === 'F' ? convertTempByTempUnit(celsius, tempUnit) : celsius;
    return {...position, y: converted, value: converted};
  });
  const weathers = recordsWithPosition.map<ChartPoint>(({record, position}) => {
    const iconName = iconNames[record.weatherPic ?? ''] ?? 'Unknown';
    return {
      ...position,
      y: iconName,
      value: iconName,
      name: parseWeatherNameByCode(record.weatherPic),
    };
  });
  return {
    temp: createNumberSeries(temperatures),
    [WEATHER_PARAMETER_KEY]: {datas: weathers, isUnitNormalizationEnable: false},
  };
}
