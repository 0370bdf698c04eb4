import type {ChartPoint, ChartSourceSeries} from './chartData';

type NumberSeries = ChartSourceSeries & {isUnitNormalizationEnable: true};

/** Creates a series from points with numbers, and sorts them by x. The range of the values always includes 0. */
export function createNumberSeries(points: ChartPoint[]): NumberSeries {
  const values = points.map(({y}) => Number(y));
  return {
    datas: [...points].sort((one, other) => one.x - other.x),
    max: Math.max(0, ...values),
    min: Math.min(0, ...values),
    isUnitNormalizationEnable: true,
  };
}
