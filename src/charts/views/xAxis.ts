/**
 * The x axes of charts. In a line chart, the labels are the hours of a day. In a bar chart, each group of bars has a
 * slot with a label.
 */
import {scaleBand} from 'd3-scale';
import type {ChartSeries, ChartXAxisConfig} from '@/charts/data/chartData';
import {createHourConverter} from '@/foundation/units/zoneDays';
import type {ChartLayout} from './chartLayout';
import {type AxisLabel, estimateTextWidth, removeOverlappingLabels} from './labels';
import {createLinearScale, type Scale} from './linearScale';

export type XAxis = {
  /** Converts the x value of a point to its position. In a bar chart, this is the centre of the group. */
  getX: Scale;
  labels: AxisLabel[];
  /** The width of a slot in points, or 0 in a line chart. */
  slotWidth: number;
};

export type XAxisType = {
  /** Returns how far the first and the last label extend beyond the axis. */
  getLabelOverhang: (fontSize: number) => number;
  build: (
    layout: ChartLayout,
    series: ChartSeries[],
    config: Partial<ChartXAxisConfig> | undefined,
    timezone?: string | null,
  ) => XAxis;
};

const HOURS = Array.from({length: 25}, (_, hour) => hour);
/** The possible numbers of hours between two labels. They are divisors of 24, so that 24:00 always has a label. */
const HOUR_STEPS = [1, 2, 3, 4, 6, 12, 24];

export const hourAxis: XAxisType = {
  getLabelOverhang: fontSize => estimateTextWidth('00:00', fontSize) / 2,
  build: ({left, right, fontSize}, series, config, timezone) => {
    const point = series.find(({datas}) => datas.length > 0)?.datas[0];
    const dayStart = typeof point?.timeStamp === 'number' ? point.timeStamp - point.x : 0;
    const secondsAt = createHourConverter(dayStart, timezone);
    const getX = createLinearScale([0, secondsAt(24)], [left, right]);
    const labels = HOURS.map(hour => ({
      text: `${String(hour).padStart(2, '0')}:00`,
      x: getX(secondsAt(hour)),
    }));
    return {
      getX,
      labels: removeOverlappingLabels(labels, fontSize, config?.labelCount, HOUR_STEPS),
      slotWidth: 0,
    };
  },
};

export const barGroupAxis: XAxisType = {
  getLabelOverhang: fontSize => estimateTextWidth('00', fontSize) / 2,
  build: ({left, right, fontSize}, series, config) => {
    // Include the weather, because a chart may contain nothing else.
    const points = [...series, {datas: config?.datas ?? []}].flatMap(({datas}) => datas);
    const slots = [...new Set(points.map(({x}) => x))].sort((one, other) => one - other);
    const scale = scaleBand(slots, [left, right]);
    const getX = (x: number) => (scale(x) ?? left) + scale.bandwidth() / 2;
    const texts = config?.intervalList;
    const labels = slots
      .map((x, index) => ({text: texts?.[index] ?? String(x), x: getX(x)}))
      // If consecutive slots have the same label, show only the first one.
      .filter(({text}, index) => !texts || text !== texts[index - 1]);
    return {
      getX,
      labels: removeOverlappingLabels(labels, fontSize, config?.labelCount),
      slotWidth: scale.bandwidth(),
    };
  },
};
