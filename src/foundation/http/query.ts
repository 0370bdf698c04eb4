export type Fields = Record<string, unknown>;

const encodeField = (name: string, value: unknown) =>
  `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`;

/** Omits values that are empty, 0 or false. To send `false`, pass the text "false". */
export function buildQueryString(params?: Fields | null): string {
  const encodedFields = Object.entries(params ?? {})
    .filter(([, value]) => value && String(value) !== '')
    .map(([name, value]) => encodeField(name, value));
  return encodedFields.length > 0 ? `?${encodedFields.join('&')}` : '';
}

/** Unlike `buildQueryString`, omits only null and undefined. */
export const buildFormBody = (fields: Fields): string =>
  Object.entries(fields)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => encodeField(name, value))
    .join('&');
