import type {ChartSeries} from '@/charts/data/chartData';
import type {ChartLayout} from './chartLayout';
import type {ChartHighlight} from './chartViewProps';
import type {XAxis} from './xAxis';

/** A position that the user can highlight. There is one for each x value of the series. */
export type HighlightPosition = {
  x: number;
  highlight: ChartHighlight;
  dots: {name: string; color: string; y: number}[];
};

export type HighlightPositions = {
  /** Returns the positions from left to right. */
  getAll: () => HighlightPosition[];
  findNearest: (x: number) => HighlightPosition | undefined;
};

/**
 * Finds the positions that can be highlighted. They are only calculated when they are first needed, so that the chart
 * is drawn faster.
 */
export function createHighlightPositions(
  series: ChartSeries[],
  {scales}: ChartLayout,
  {getX}: XAxis,
): HighlightPositions {
  let positions: HighlightPosition[] | undefined;

  const collect = () => {
    const byTime = new Map<number, HighlightPosition>();
    for (const {name, color, datas, axisDependency} of series) {
      for (const {x, y, value, timeStamp} of datas) {
        const position = byTime.get(x) ?? {x: getX(x), highlight: {timeStamp}, dots: []};
        byTime.set(x, position);
        position.highlight[name] = value;
        if (Number.isFinite(y)) position.dots.push({name, color, y: scales[axisDependency](Number(y))});
      }
    }
    return [...byTime.values()].sort((one, other) => one.x - other.x);
  };

  const getAll = () => (positions ??= collect());
  return {
    getAll,
    findNearest: x => {
      const next = getAll().findIndex(position => position.x >= x);
      const after = getAll().at(next);
      const before = getAll()[next - 1];
      return before && after && x - before.x <= after.x - x ? before : after;
    },
  };
}
