/** Texts on the axes of a chart: how wide they are, and how many of them there is room for. */

/** Digits and units, in the widest of the fonts that systems use. Dots and colons are half as wide. */
export const textWidth = (text: string, fontSize: number): number =>
  (text.length - text.replace(/[^.:]/g, '').length / 2) * fontSize * 0.6;

/** Between two labels. */
const GAP = 6;

export type Label = {text: string; x: number};

/**
 * Keeps every second, third ... label, so that no two touch and no more than `limit` remain. `steps` are the
 * distances that make sense.
 */
export function thinOut(
  labels: Label[],
  fontSize: number,
  limit = Infinity,
  steps: readonly number[] = labels.map((_, index) => index + 1),
): Label[] {
  const widest = Math.max(0, ...labels.map(({text}) => textWidth(text, fontSize))) + GAP;
  const everyOther = (step: number) => labels.filter((_, index) => index % step === 0);
  // Not all are equally far apart: a day on which the clocks change has a shorter hour.
  const hasRoom = (kept: Label[]) =>
    kept.every(({x}, index) => index === 0 || x - kept[index - 1]!.x >= widest);
  const step = steps.find(each => labels.length / each <= limit && hasRoom(everyOther(each)));
  return everyOther(step ?? labels.length);
}

/** A value of a y axis. What has more digits than there is room for is written as a power of ten. */
export function axisText(value: number, digits: number): string {
  const text = value.toFixed(digits);
  return text.length > 8 ? value.toExponential(1) : text;
}
