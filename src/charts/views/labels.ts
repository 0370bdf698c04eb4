/** Estimates the width of a label in the widest system font. Dots and colons are half as wide as digits. */
export const estimateTextWidth = (text: string, fontSize: number): number =>
  (text.length - text.replace(/[^.:]/g, '').length / 2) * fontSize * 0.6;

/** Points between two labels. */
const MIN_GAP = 6;

export type AxisLabel = {text: string; x: number};

/**
 * Keeps every nth label, so that labels do not overlap and at most `limit` remain. `steps` are the possible values of n
 * in ascending order.
 */
export function removeOverlappingLabels(
  labels: AxisLabel[],
  fontSize: number,
  limit = Infinity,
  steps: readonly number[] = labels.map((_, index) => index + 1),
): AxisLabel[] {
  const widest = Math.max(0, ...labels.map(({text}) => estimateTextWidth(text, fontSize))) + MIN_GAP;
  const keepEvery = (step: number) => labels.filter((_, index) => index % step === 0);
  // Check all distances, because labels are closer together where the clocks are set forward.
  const isWithoutOverlap = (kept: AxisLabel[]) =>
    kept.every(({x}, index) => index === 0 || x - kept[index - 1]!.x >= widest);
  const step = steps.find(each => labels.length / each <= limit && isWithoutOverlap(keepEvery(each)));
  return keepEvery(step ?? labels.length);
}

/** Formats a value of a y axis. Texts with more than 8 characters are replaced by a notation such as 1.2e+9. */
export function formatAxisValue(value: number, digits: number): string {
  const text = value.toFixed(digits);
  return text.length > 8 ? value.toExponential(1) : text;
}
