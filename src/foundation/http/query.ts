/** Fields as they stand in an address or in a form. */

export type Fields = Record<string, unknown>;

const pair = (name: string, value: unknown) =>
  `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`;

/** Leaves out whatever is empty, 0 or false: a flag that must arrive is given as the text "false". */
export function queryOf(params?: Fields | null): string {
  const pairs = Object.entries(params ?? {})
    .filter(([, value]) => value && String(value) !== '')
    .map(([name, value]) => pair(name, value));
  return pairs.length > 0 ? `?${pairs.join('&')}` : '';
}

/** Leaves out only what is absent. */
export const formOf = (fields: Fields): string =>
  Object.entries(fields)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => pair(name, value))
    .join('&');
