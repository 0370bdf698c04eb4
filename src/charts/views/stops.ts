/** The places of a chart that a finger comes to rest on: one for every time with a reading. */
import type {ChartSeries} from '@/charts/data/chartData';
import type {ChartHighlight} from './chartView';
import type {Frame} from './frame';
import type {XAxis} from './xAxis';

export type Stop = {
  x: number;
  highlight: ChartHighlight;
  dots: {name: string; color: string; y: number}[];
};

export type Stops = {
  /** From left to right. */
  all: () => Stop[];
  nearest: (x: number) => Stop | undefined;
};

/** They are put together when the chart is first touched, not while it is drawn. */
export function stopFinder(series: ChartSeries[], {scales}: Frame, {place}: XAxis): Stops {
  let stops: Stop[] | undefined;

  const collect = () => {
    const byTime = new Map<number, Stop>();
    for (const {name, color, datas, axisDependency} of series) {
      for (const {x, y, value, timeStamp} of datas) {
        const stop = byTime.get(x) ?? {x: place(x), highlight: {timeStamp}, dots: []};
        byTime.set(x, stop);
        stop.highlight[name] = value;
        if (Number.isFinite(y)) stop.dots.push({name, color, y: scales[axisDependency](Number(y))});
      }
    }
    return [...byTime.values()].sort((one, other) => one.x - other.x);
  };

  const all = () => (stops ??= collect());
  return {
    all,
    nearest: x => {
      const next = all().findIndex(stop => stop.x >= x);
      const after = all().at(next);
      const before = all()[next - 1];
      return before && after && x - before.x <= after.x - x ? before : after;
    },
  };
}
