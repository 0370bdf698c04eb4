/** The bars of a series: one in every group, beside those of the other series. */
import type {ChartPoint} from '@/charts/data/chartData';

/** No bar is thinner or lower than can be seen, and none as wide as a wall. */
const THINNEST = 1.5;
const LOWEST = 1;
const WIDEST = 18;
const ROUNDING = 2;

/** Where the bars of a group begin, measured from its middle, and how wide they are. Very many overlap. */
export function groupBars(count: number, slotWidth: number) {
  // What is left free between two groups shrinks before the bars do.
  const room = slotWidth * Math.min(0.92, Math.max(0.65, (count * 2 * THINNEST) / slotWidth));
  const width = Math.min(WIDEST, Math.max(THINNEST, room / count));
  const step = Math.min(width, (room - width) / Math.max(1, count - 1));
  const whole = width + step * (count - 1);
  return {width, startOf: (index: number) => index * step - whole / 2};
}

export function barsOf(
  points: ChartPoint[],
  width: number,
  startAt: (x: number) => number,
  placeY: (value: number) => number,
): string {
  const base = placeY(0);
  return points
    .filter(({y}) => Number.isFinite(y) && y !== 0)
    .map(({x, y}) => bar(startAt(x), base, width, placeY(Number(y)) - base))
    .join('');
}

/** From the base line up or down, with a rounded end. */
function bar(left: number, base: number, width: number, length: number): string {
  const direction = Math.sign(length);
  const height = Math.max(LOWEST, Math.abs(length));
  const round = Math.min(ROUNDING, width / 2, height);
  const side = (height - round) * direction;
  const corner = round * direction;
  const steps = [
    ['M', left, base],
    ['v', side],
    ['q', 0, corner, round, corner],
    ['h', width - 2 * round],
    ['q', round, 0, round, -corner],
    ['v', -side],
  ] as const;
  return `${steps.map(([command, ...lengths]) => command + lengths.map(tenths).join(' ')).join('')}z`;
}

const tenths = (length: number) => Math.round(length * 10) / 10;
