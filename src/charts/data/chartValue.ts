/**
 * Returns the number at the start of a value: 12.5 for "12.5" and 12 for "12abc". Returns undefined for "", "--" and
 * "null".
 */
export function parseChartValue(value: unknown): number | undefined {
  const number = typeof value === 'number' ? value : parseFloat(String(value ?? ''));
  return Number.isFinite(number) ? number : undefined;
}

export const checkChartValueIsValid = (value: unknown): boolean => parseChartValue(value) !== undefined;
