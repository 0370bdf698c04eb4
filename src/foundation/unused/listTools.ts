/** Small functions for lists and digits. */

export const isArray = (value: unknown): value is any[] => Array.isArray(value);

/** Throws an error if the value is not a list, so check it with `isArray` first. */
export function isEmptyArray(value: unknown): boolean {
  if (!Array.isArray(value)) throw new Error(' params is null, or not array');
  return value.length === 0;
}

/** Returns a sorted copy without the elements for which `keep` returns false. `index` is the position after sorting. */
export const sortAndUnique = <T>(
  list: readonly T[],
  compare: (a: T, b: T) => number,
  keep: (element: T, index: number, sorted: T[]) => boolean,
): T[] => [...list].sort(compare).filter(keep);

/** Returns one digit of a number. The position of the first digit is 1. */
export const findValueOfNumberInIndex = (value: number, position: number): string | undefined =>
  String(value)[position - 1];
