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

/** They are put together when the chart is first touched, not while it is drawn. */
export function stopFinder(series: ChartSeries[], {scales}: Frame, {place}: XAxis) {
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

  return {
    all: () => (stops ??= collect()),
    nearest: (x: number): Stop | undefined =>
      (stops ??= collect()).reduce<Stop | undefined>(
        (best, stop) => (best && Math.abs(best.x - x) <= Math.abs(stop.x - x) ? best : stop),
        undefined,
      ),
  };
}
