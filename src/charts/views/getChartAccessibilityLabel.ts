import type {ChartPoint, ChartSeries} from '@/charts/data/chartData';
import {parseChartValue} from '@/charts/data/chartValue';
import {Constant} from '@/foundation/config/constant';
import {type Period, PeriodType} from '@/foundation/enums/periodType';
import {formatInZone} from '@/foundation/units/dateTime';
import {convert} from '@/foundation/units/units';

/**
 * Returns the text with which screen readers describe a chart, such as "Production: 14:05, 2.1kW". It contains the last
 * value of each series on a day, and the highest value in other periods.
 */
export function getChartAccessibilityLabel(
  series: readonly ChartSeries[],
  periodType: Period | undefined,
  timezone: string | null | undefined,
): string {
  const isDay = periodType === PeriodType.Day;
  const formatTime = ({timeStamp}: ChartPoint) =>
    isDay ? formatInZone(timeStamp, timezone, 'HH:mm') : String(timeStamp);
  return series
    .map(({title, datas, unit}) => {
      const point = isDay ? datas.findLast(isMeasured) : findHighest(datas);
      if (!point) return `${title}: ${Constant.NO_DATA_SHOW}`;
      return `${title}: ${formatTime(point)}, ${convert(parseChartValue(point.value), unit).toString()}`;
    })
    .join('; ');
}

const isMeasured = ({value}: ChartPoint) => parseChartValue(value) !== undefined;

const findHighest = (points: ChartPoint[]): ChartPoint | undefined =>
  points
    .filter(isMeasured)
    .reduce<ChartPoint | undefined>(
      (highest, point) => (highest && highest.y >= point.y ? highest : point),
      undefined,
    );
