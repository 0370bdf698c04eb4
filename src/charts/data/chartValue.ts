/** Values of chart records, which the service sends as numbers, as text or not at all. */

/** The number that the value begins with: "12.5" and "12abc" have one, "", "--" and "null" have none. */
export function parseChartValue(value: unknown): number | undefined {
  const number = typeof value === 'number' ? value : parseFloat(String(value ?? ''));
  return Number.isFinite(number) ? number : undefined;
}

export const checkChartValueIsValid = (value: unknown): boolean => parseChartValue(value) !== undefined;
