import type {ChartPoint} from '@/charts/data/chartData';

/** Points. Smaller bars would be hard to see. */
const MIN_WIDTH = 1.5;
const MIN_HEIGHT = 1;
const MAX_WIDTH = 18;
const CORNER_RADIUS = 2;

/**
 * Returns the width of the bars in a group. `getOffset` returns the distance of a bar's left edge from the centre of
 * the group. If there are too many bars for the slot, they overlap.
 */
export function getBarGroupLayout(count: number, slotWidth: number) {
  // The bars use 65 % of the slot. If they would be thinner than 3 points, they use up to 92 %.
  const availableWidth = slotWidth * Math.min(0.92, Math.max(0.65, (count * 2 * MIN_WIDTH) / slotWidth));
  const width = Math.min(MAX_WIDTH, Math.max(MIN_WIDTH, availableWidth / count));
  const step = Math.min(width, (availableWidth - width) / Math.max(1, count - 1));
  const groupWidth = width + step * (count - 1);
  return {width, getOffset: (index: number) => index * step - groupWidth / 2};
}

/** Builds the SVG path for the bars of a series. Values that are 0 have no bar. */
export function buildBarsPath(
  points: ChartPoint[],
  width: number,
  getLeft: (x: number) => number,
  getY: (value: number) => number,
): string {
  const base = getY(0);
  return points
    .filter(({y}) => Number.isFinite(y) && y !== 0)
    .map(({x, y}) => buildBarPath(getLeft(x), base, width, getY(Number(y)) - base))
    .join('');
}

/**
 * Builds a bar that starts at `base` and has rounded corners at its other end. It goes upwards if `length` is negative.
 */
function buildBarPath(left: number, base: number, width: number, length: number): string {
  const direction = Math.sign(length);
  const height = Math.max(MIN_HEIGHT, Math.abs(length));
  const radius = Math.min(CORNER_RADIUS, width / 2, height);
  const side = (height - radius) * direction;
  const corner = radius * direction;
  const steps = [
    ['M', left, base],
    ['v', side],
    ['q', 0, corner, radius, corner],
    ['h', width - 2 * radius],
    ['q', radius, 0, radius, -corner],
    ['v', -side],
  ] as const;
  return `${steps.map(([command, ...lengths]) => command + lengths.map(roundToTenth).join(' ')).join('')}z`;
}

const roundToTenth = (length: number) => Math.round(length * 10) / 10;
