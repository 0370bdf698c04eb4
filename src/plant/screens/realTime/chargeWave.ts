/** The margin between the edge of the SVG and the gauge. */
export const GAUGE_MARGIN = 8;

type Wave = {
  /** The width and height of the SVG. */
  size: number;
  /** 0 to 100. Higher values look like 100. */
  percent: number;
  /** Shifts the wave horizontally. A changing phase animates it. */
  phase: number;
  /** Multiplies the height of the waves. */
  factor: number;
};

/** Builds the SVG path of the liquid in a round gauge. */
export function buildWavePath({size, percent, phase, factor}: Wave): string {
  const centre = size / 2;
  const radius = centre - GAUGE_MARGIN;
  const halfCircle = `A${radius} ${radius} 0 0 1`;
  const isFull = percent >= 100;
  if (isFull)
    return `M${GAUGE_MARGIN} ${centre}${halfCircle} ${size - GAUGE_MARGIN} ${centre}${halfCircle} ${GAUGE_MARGIN} ${centre}Z`;

  // The waves are highest in a half-full gauge, where the surface is widest.
  const amplitude = 15 - (10 * Math.abs(50 - percent)) / 50;
  const level = size - GAUGE_MARGIN - (2 * radius * percent) / 100;
  const getSurfaceY = (x: number) => {
    const halfHeight = Math.sqrt(Math.max(0, radius ** 2 - (centre - x) ** 2));
    const y = factor * Math.sin((x / 180) * Math.PI + (4 * phase) / Math.PI) * amplitude + level;
    return Math.min(centre + halfHeight, Math.max(centre - halfHeight, y));
  };
  const steps = Math.floor(size - 2 * GAUGE_MARGIN);
  const line = Array.from({length: steps + 1}, (_, step) => {
    const x = GAUGE_MARGIN + step;
    return `${x} ${getSurfaceY(x).toFixed(1)}`;
  });
  return `M${line.join('L')}L${size - GAUGE_MARGIN} ${centre}${halfCircle} ${GAUGE_MARGIN} ${centre}Z`;
}
