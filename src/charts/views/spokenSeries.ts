/** A chart for people who hear the screen: when each series was last measured, or when it was highest, and how high. */
import type {ChartPoint, ChartSeries} from '@/charts/data/chartData';
import {parseChartValue} from '@/charts/data/chartValue';
import {Constant} from '@/foundation/config/constant';
import {PeriodType, type Period} from '@/foundation/enums/periodType';
import {timeInZone} from '@/foundation/units/dateTime';
import {convert} from '@/foundation/units/units';

/**
 * Each series becomes one phrase, joined with semicolons; a series without a usable point says the
 * no-data text instead of disappearing.
 */
export function spokenSeries(
  series: readonly ChartSeries[],
  periodType: Period | undefined,
  timezone: string | null | undefined,
): string {
  const isDay = periodType === PeriodType.Day;
  // Outside a day the time stamp is spoken unformatted, so a date given as text stays as it is.
  const timeOf = ({timeStamp}: ChartPoint) =>
    isDay ? timeInZone(timeStamp, timezone, 'HH:mm') : String(timeStamp);
  return series
    .map(({title, datas, unit}) => {
      // Gaps at the end of a day are skipped, which relies on points in time order. An undefined
      // period also takes the highest.
      const point = isDay ? datas.findLast(isMeasured) : highestOf(datas);
      if (!point) return `${title}: ${Constant.NO_DATA_SHOW}`;
      return `${title}: ${timeOf(point)}, ${convert(parseChartValue(point.value), unit).toString()}`;
    })
    .join('; ');
}

const isMeasured = ({value}: ChartPoint) => parseChartValue(value) !== undefined;

/**
 * Equal heights keep the earlier point. The initial undefined lets an empty list through, where
 * reduce would otherwise throw.
 */
const highestOf = (points: ChartPoint[]): ChartPoint | undefined =>
  points
    .filter(isMeasured)
    .reduce<ChartPoint | undefined>(
      (highest, point) => (highest && highest.y >= point.y ? highest : point),
      undefined,
    );
