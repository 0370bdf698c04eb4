/** The curve of a series. It is interrupted where readings are missing. */
import {area, curveMonotoneX, line} from 'd3-shape';
import type {ChartPoint} from '@/charts/data/chartData';
import type {Place} from './linear';

/** More points than this are a curve by themselves; fewer are joined smoothly. */
const MANY = 60;
/** How many times the usual distance is a gap. A single lost reading is none. */
const GAP = 2.5;

type Reading = {x: number; y: number};

export type CurveKind = {
  /** Each reading is a dot, and nothing is guessed between two of them. */
  isDotted?: boolean;
};

export function curveOf(
  points: ChartPoint[],
  placeX: Place,
  placeY: Place,
  {isDotted = false}: CurveKind = {},
) {
  const readings = points
    .filter(({y}) => Number.isFinite(y))
    .map(({x, y}) => ({x: tenths(placeX(x)), y: tenths(placeY(Number(y)))}));
  const pieces = inPieces(readings);
  const {lineOf, areaOf} = isDotted || readings.length > MANY ? straight : smooth;
  return {
    line: pieces.map(lineOf).join(''),
    /** Between the curve and zero. */
    area: () => pieces.map(piece => areaOf(piece, placeY(0))).join(''),
    /** At least readings without neighbours, which no line makes visible. */
    dots: pieces
      .filter(piece => isDotted || piece.length === 1)
      .flat()
      .map(reading => `M${reading.x} ${reading.y}h0`)
      .join(''),
  };
}

type Joining = {
  lineOf: (piece: Reading[]) => string;
  areaOf: (piece: Reading[], base: number) => string;
};

const x = (reading: Reading) => reading.x;
const y = (reading: Reading) => reading.y;
const smoothLine = line(x, y).curve(curveMonotoneX).digits(1);
const smooth: Joining = {
  lineOf: piece => smoothLine(piece) ?? '',
  areaOf: (piece, base) => area(x, base, y).curve(curveMonotoneX).digits(1)(piece) ?? '',
};

/** Written by hand, because a day has thousands of readings. */
const straight: Joining = {
  lineOf: piece =>
    piece.length > 0 ? `M${piece.map(reading => `${reading.x} ${reading.y}`).join('L')}` : '',
  areaOf: (piece, base) => (piece.length > 0 ? `${straight.lineOf(piece)}V${base}H${piece[0]!.x}z` : ''),
};

const tenths = (length: number) => Math.round(length * 10) / 10;

/** A gap is much longer than the series' own rhythm. */
function inPieces(readings: Reading[]): Reading[][] {
  const distances = Float64Array.from(readings.slice(1), ({x}, index) => x - readings[index]!.x);
  const usual = distances.slice().sort()[Math.floor(distances.length / 2)] ?? 0;
  const pieces: Reading[][] = [];
  let start = 0;
  distances.forEach((distance, index) => {
    if (distance <= usual * GAP) return;
    pieces.push(readings.slice(start, index + 1));
    start = index + 1;
  });
  return [...pieces, readings.slice(start)];
}
