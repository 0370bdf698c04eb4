/** Divides the area of a chart: grid lines and their values at the sides, times and weather below. */
import type {ChartAxisConfig, ChartData} from '@/charts/data/chartData';
import {setFontSize} from '@/theme/screen';
import {axisText, textWidth} from './labels';
import {linear, type Place} from './linear';

export type Size = {width: number; height: number};

export type Frame = {
  left: number;
  right: number;
  top: number;
  bottom: number;
  fontSize: number;
  /** From values to heights, on either axis. */
  scales: {left: Place; right: Place};
  /** The heights of the grid lines, with their values at the sides. */
  lines: {y: number; isZero: boolean; left?: string; right?: string}[];
  units: {left: string; right: string};
};

const FONT_SIZE = 9;
const MARGIN = 6;

/** The lines of a chart for which nothing is known yet. */
const emptyAxis = {intervalList: [5, 4, 3, 2, 1, 0], min: 0, max: 5, drawLabels: false, digits: 0, unit: ''};

type Axis = Pick<ChartAxisConfig, keyof typeof emptyAxis>;

const labelsOf = (axis: Axis | null | undefined): string[] =>
  axis?.drawLabels ? axis.intervalList.map(value => axisText(value, axis.digits)) : [];

export function frameOf(
  {leftAxisConfig, rightAxisConfig, xAxisConfig}: Partial<ChartData>,
  {width, height}: Size,
  /** How far labels of the x axis may stand beyond its ends. */
  overhang: (fontSize: number) => number,
  sideRoom = 0,
): Frame {
  const fontSize = Math.max(FONT_SIZE, setFontSize(leftAxisConfig?.fontSize ?? FONT_SIZE));
  const leftAxis: Axis = leftAxisConfig ?? emptyAxis;
  const leftTexts = labelsOf(leftAxis);
  const rightTexts = labelsOf(rightAxisConfig);
  const {iconSize = 0, iconMarginTop = 0, datas: weather = []} = xAxisConfig ?? {};
  const weatherSize = weather.length > 0 ? iconSize : 0;
  const besides = (texts: string[]) =>
    Math.max(
      sideRoom,
      overhang(fontSize),
      weatherSize / 2,
      ...texts.map(text => textWidth(text, fontSize) + MARGIN),
    );

  const top = fontSize + (leftAxis.unit || rightAxisConfig?.unit ? 2 * MARGIN : 0);
  const bottom = Math.max(top, height - fontSize - MARGIN - 2 - (weatherSize && weatherSize + iconMarginTop));
  const scaleOf = ({min, max}: Axis) => linear([min, max], [bottom, top]);
  const scales = {left: scaleOf(leftAxis), right: scaleOf(rightAxisConfig ?? leftAxis)};
  return {
    left: besides(leftTexts),
    right: width - besides(rightTexts),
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
