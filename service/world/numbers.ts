/** Rounds a number, and returns `null` for a missing or infinite one. */
export const roundOrNull = (value: number | undefined, decimals = 4): number | null =>
  value === undefined || !Number.isFinite(value) ? null : Math.round(value * 10 ** decimals) / 10 ** decimals;

/**
 * Rounds all numbers of a record, and replaces missing values by `null`. With `isText` the numbers become strings,
 * because the real service also returns some of them as strings.
 */
export function formatNumbers<Row extends object>(row: Row, isText = false) {
  const write = (value: unknown) => {
    if (typeof value !== 'number') return value ?? null;
    return isText ? String(roundOrNull(value)) : roundOrNull(value);
  };
  return Object.fromEntries(Object.entries(row).map(([name, value]) => [name, write(value)]));
}
