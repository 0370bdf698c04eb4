import type {ChartSeries} from '@/charts/data/chartData';
import type {ChartHighlight} from './chartView';
import type {Frame} from './frame';
import type {XAxis} from './xAxis';

/** A position that the user can highlight. There is one for each x value of the series. */
export type Stop = {
  x: number;
  highlight: ChartHighlight;
  dots: {name: string; color: string; y: number}[];
};

export type Stops = {
  /** Returns the positions from left to right. */
  all: () => Stop[];
  nearest: (x: number) => Stop | undefined;
};

/**
 * Finds the positions that can be highlighted. They are only calculated when they are first needed, so that the chart
 * is drawn faster.
 */
export function stopFinder(series: ChartSeries[], {scales}: Frame, {place}: XAxis): Stops {
  let positions: Stop[] | undefined;

  const collect = () => {
    const byTime = new Map<number, Stop>();
    for (const {name, color, datas, axisDependency} of series) {
      for (const {x, y, value, timeStamp} of datas) {
        const position = byTime.get(x) ?? {x: place(x), highlight: {timeStamp}, dots: []};
        byTime.set(x, position);
        position.highlight[name] = value;
        if (Number.isFinite(y)) position.dots.push({name, color, y: scales[axisDependency](Number(y))});
      }
    }
    return [...byTime.values()].sort((one, other) => one.x - other.x);
  };

  const all = () => (positions ??= collect());
  return {
    all,
    nearest: x => {
      const next = all().findIndex(position => position.x >= x);
      const after = all().at(next);
      const before = all()[next - 1];
      return before && after && x - before.x <= after.x - x ? before : after;
    },
  };
}
