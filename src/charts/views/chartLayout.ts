import type {ChartAxisConfig, ChartData} from '@/charts/data/chartData';
import {setFontSize} from '@/theme/screen';
import {estimateTextWidth, formatAxisValue} from './labels';
import {createLinearScale, type Scale} from './linearScale';

export type Size = {width: number; height: number};

/** The layout of a chart in points. `left`, `right`, `top` and `bottom` are the edges of the grid. */
export type ChartLayout = {
  left: number;
  right: number;
  top: number;
  bottom: number;
  fontSize: number;
  /** Functions that convert a value to its y position. */
  scales: {left: Scale; right: Scale};
  /** The grid lines with their labels on both sides. */
  lines: {y: number; isZero: boolean; left?: string; right?: string}[];
  units: {left: string; right: string};
};

const FONT_SIZE = 9;
const MARGIN = 6;

/** The grid lines that are shown until the data of the chart are loaded. */
const emptyAxis = {intervalList: [5, 4, 3, 2, 1, 0], min: 0, max: 5, drawLabels: false, digits: 0, unit: ''};

type Axis = Pick<ChartAxisConfig, keyof typeof emptyAxis>;

const formatLabels = (axis: Axis | null | undefined): string[] =>
  axis?.drawLabels ? axis.intervalList.map(value => formatAxisValue(value, axis.digits)) : [];

/** Calculates the layout of a chart. The space beside the grid depends on the widest label. */
export function calculateChartLayout(
  {leftAxisConfig, rightAxisConfig, xAxisConfig}: Partial<ChartData>,
  {width, height}: Size,
  /** Returns how far the first and the last label of the x axis extend beyond it. */
  getLabelOverhang: (fontSize: number) => number,
  minSideMargin = 0,
): ChartLayout {
  const fontSize = Math.max(FONT_SIZE, setFontSize(leftAxisConfig?.fontSize ?? FONT_SIZE));
  const leftAxis: Axis = leftAxisConfig ?? emptyAxis;
  const leftTexts = formatLabels(leftAxis);
  const rightTexts = formatLabels(rightAxisConfig);
  const {iconSize = 0, iconMarginTop = 0, datas: weather = []} = xAxisConfig ?? {};
  const weatherSize = weather.length > 0 ? iconSize : 0;
  const getSideMargin = (texts: string[]) =>
    Math.max(
      minSideMargin,
      getLabelOverhang(fontSize),
      weatherSize / 2,
      ...texts.map(text => estimateTextWidth(text, fontSize) + MARGIN),
    );

  const top = fontSize + (leftAxis.unit || rightAxisConfig?.unit ? 2 * MARGIN : 0);
  const bottom = Math.max(top, height - fontSize - MARGIN - 2 - (weatherSize && weatherSize + iconMarginTop));
  const createScale = ({min, max}: Axis) => createLinearScale([min, max], [bottom, top]);
  const scales = {left: createScale(leftAxis), right: createScale(rightAxisConfig ?? leftAxis)};
  return {
    left: getSideMargin(leftTexts),
    right: width - getSideMargin(rightTexts),
    top,
    bottom,
    fontSize,
    scales,
    lines: leftAxis.intervalList.map((value, index) => ({
      y: scales.left(value),
      isZero: value === 0,
      left: leftTexts[index],
      right: rightTexts[index],
    })),
    units: {left: leftAxis.unit, right: rightAxisConfig?.unit ?? ''},
  };
}
