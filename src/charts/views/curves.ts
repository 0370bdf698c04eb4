import {area, curveMonotoneX, line} from 'd3-shape';
import type {ChartPoint} from '@/charts/data/chartData';
import type {Scale} from './linearScale';

/** Curves with more points are not smoothed. */
const MAX_SMOOTH_POINTS = 60;
/**
 * A curve is interrupted where the distance between two readings is greater than the median distance times this factor.
 * A single missing reading does not interrupt it.
 */
const GAP_FACTOR = 2.5;

type Reading = {x: number; y: number};

export type CurveOptions = {
  /** Draws a dot for each reading, and straight lines between the dots. */
  isDotted?: boolean;
};

/** Builds the SVG paths of a curve. It is interrupted where readings are missing. */
export function buildCurvePaths(
  points: ChartPoint[],
  getX: Scale,
  getY: Scale,
  {isDotted = false}: CurveOptions = {},
) {
  const readings = points
    .filter(({y}) => Number.isFinite(y))
    .map(({x, y}) => ({x: roundToTenth(getX(x)), y: roundToTenth(getY(Number(y)))}));
  const sections = splitAtGaps(readings);
  const {buildLine, buildArea} = isDotted || readings.length > MAX_SMOOTH_POINTS ? straight : smooth;
  return {
    line: sections.map(buildLine).join(''),
    /** The area between the curve and the line at 0. */
    area: () => sections.map(section => buildArea(section, getY(0))).join(''),
    /**
     * If `isDotted` is set, the dots of all readings. Otherwise only the dots of single readings between two gaps,
     * because a single reading has no line.
     */
    dots: sections
      .filter(section => isDotted || section.length === 1)
      .flat()
      .map(reading => `M${reading.x} ${reading.y}h0`)
      .join(''),
  };
}

type PathBuilder = {
  buildLine: (section: Reading[]) => string;
  buildArea: (section: Reading[], base: number) => string;
};

const x = (reading: Reading) => reading.x;
const y = (reading: Reading) => reading.y;
const smoothLine = line(x, y).curve(curveMonotoneX).digits(1);
const smooth: PathBuilder = {
  buildLine: section => smoothLine(section) ?? '',
  buildArea: (section, base) => area(x, base, y).curve(curveMonotoneX).digits(1)(section) ?? '',
};

/** Builds the path without d3, which is slower for the thousands of readings of a day. */
const straight: PathBuilder = {
  buildLine: section =>
    section.length > 0 ? `M${section.map(reading => `${reading.x} ${reading.y}`).join('L')}` : '',
  buildArea: (section, base) =>
    section.length > 0 ? `${straight.buildLine(section)}V${base}H${section[0]!.x}z` : '',
};

const roundToTenth = (length: number) => Math.round(length * 10) / 10;

function splitAtGaps(readings: Reading[]): Reading[][] {
  const distances = Float64Array.from(readings.slice(1), ({x}, index) => x - readings[index]!.x);
  const median = distances.slice().sort()[Math.floor(distances.length / 2)] ?? 0;
  const sections: Reading[][] = [];
  let start = 0;
  distances.forEach((distance, index) => {
    if (distance <= median * GAP_FACTOR) return;
    sections.push(readings.slice(start, index + 1));
    start = index + 1;
  });
  return [...sections, readings.slice(start)];
}
