export type RequestFields = Record<string, unknown>;

const encodeField = (name: string, value: unknown) =>
  `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`;

/**
 * Builds the query of a URL, such as `?page=1&size=20`. Omits values that are empty, 0 or false. To send `false`, pass
 * the text "false".
 */
export function buildQueryString(params?: RequestFields | null): string {
  const encodedFields = Object.entries(params ?? {})
    .filter(([, value]) => value && String(value) !== '')
    .map(([name, value]) => encodeField(name, value));
  return encodedFields.length > 0 ? `?${encodedFields.join('&')}` : '';
}

/** Builds the body of a form, such as `page=0&name=Roof`. Unlike `buildQueryString`, omits only null and undefined. */
export const buildFormBody = (fields: RequestFields): string =>
  Object.entries(fields)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => encodeField(name, value))
    .join('&');
