/** The outline of the liquid in a round gauge: how high it stands says how full the gauge is. */

/** Between the edge of the drawing and the gauge. */
export const INSET = 8;

type Wave = {
  /** The edge of the square drawing. */
  size: number;
  /** Per cent, without an upper end. */
  percent: number;
  /** Moves the wave sideways. */
  phase: number;
  /** How much higher than usual it goes. */
  factor: number;
};

/** For an SVG path. */
export function wavePath({size, percent, phase, factor}: Wave): string {
  const centre = size / 2;
  const radius = centre - INSET;
  const rim = `A${radius} ${radius} 0 0 1`;
  const isFull = percent >= 100;
  if (isFull) return `M${INSET} ${centre}${rim} ${size - INSET} ${centre}${rim} ${INSET} ${centre}Z`;

  // Highest when half full, where the gauge is widest.
  const swing = 15 - (10 * Math.abs(50 - percent)) / 50;
  const level = size - INSET - (2 * radius * percent) / 100;
  const heightAt = (x: number) => {
    const reach = Math.sqrt(Math.max(0, radius ** 2 - (centre - x) ** 2));
    const y = factor * Math.sin((x / 180) * Math.PI + (4 * phase) / Math.PI) * swing + level;
    return Math.min(centre + reach, Math.max(centre - reach, y));
  };
  const steps = Math.floor(size - 2 * INSET);
  const line = Array.from({length: steps + 1}, (_, step) => {
    const x = INSET + step;
    return `${x} ${heightAt(x).toFixed(1)}`;
  });
  return `M${line.join('L')}L${size - INSET} ${centre}${rim} ${INSET} ${centre}Z`;
}
