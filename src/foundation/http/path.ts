/**
 * Inserts encoded values into a path: path`/user/${id}/roles`. Each value is one segment, even if it contains a slash.
 * "@" is not encoded, because the service expects e-mail addresses with an unencoded "@".
 */
export const path = (texts: TemplateStringsArray, ...values: unknown[]): string =>
  texts.reduce((result, text, index) => result + encodeSegment(values[index - 1]) + text);

const encodeSegment = (value: unknown) => encodeURIComponent(String(value ?? '')).replaceAll('%40', '@');

/**
 * Returns false if a segment is empty, `.` or `..`. Such paths are not requested: if the ID of a plant were missing, a
 * request to delete the plant would go to the path of all plants.
 */
export function isCompletePath(path: string): boolean {
  const [segments = ''] = path.split('?');
  return segments
    .split('/')
    .slice(1)
    .every(segment => !['', '.', '..'].includes(segment));
}
