/** Numbers as the service writes them. */

/** Four decimals; nothing where nothing is known. */
export const rounded = (value: number | undefined, decimals = 4): number | null =>
  value === undefined || !Number.isFinite(value) ? null : Math.round(value * 10 ** decimals) / 10 ** decimals;

/** Every number of a record rounded. Some records of the service hold them as text, and so do some of these. */
export function asWritten<Row extends object>(row: Row, isText = false) {
  const write = (value: unknown) => {
    if (typeof value !== 'number') return value ?? null;
    return isText ? String(rounded(value)) : rounded(value);
  };
  return Object.fromEntries(Object.entries(row).map(([name, value]) => [name, write(value)]));
}
