/** Small questions about lists. */

export const isArray = (value: unknown): value is any[] => Array.isArray(value);

/** Fails for anything but a list, so ask `isArray` first where the value may be absent. */
export function isEmptyArray(value: unknown): boolean {
  if (!Array.isArray(value)) throw new Error(' params is null, or not array');
  return value.length === 0;
}

/** A sorted copy with only the elements to keep; `keep` sees each one at its place in the sorted list. */
export const sortAndUnique = <T>(
  list: readonly T[],
  compare: (a: T, b: T) => number,
  keep: (element: T, index: number, sorted: T[]) => boolean,
): T[] => [...list].sort(compare).filter(keep);

/** The character at a position of the number's decimal text; positions count from 1. */
export const findValueOfNumberInIndex = (value: number, position: number): string | undefined =>
  String(value)[position - 1];
