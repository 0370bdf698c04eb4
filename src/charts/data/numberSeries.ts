/** Points in order, with the range of their values. */
import type {ChartPoint, ChartSourceSeries} from './chartData';

type NumberSeries = ChartSourceSeries & {isUnitNormalizationEnable: true};

export function numberSeries(points: ChartPoint[]): NumberSeries {
  const heights = points.map(({y}) => Number(y));
  return {
    datas: [...points].sort((one, other) => one.x - other.x),
    max: Math.max(0, ...heights),
    min: Math.min(0, ...heights),
    isUnitNormalizationEnable: true,
  };
}
