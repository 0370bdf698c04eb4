/**
 * A path of the service with values in it: path`/user/${id}/roles`. Each value stays one segment, whatever it
 * holds. "@" is left as it is, so that e-mail addresses read as the service writes them.
 */
export const path = (texts: TemplateStringsArray, ...values: unknown[]): string =>
  texts.reduce((written, text, index) => written + segment(values[index - 1]) + text);

const segment = (value: unknown) => encodeURIComponent(String(value ?? '')).replaceAll('%40', '@');

/**
 * Whether every segment says something. Without its id, the removal of one plant would go to the address of all
 * plants, and dots would lead to yet another one.
 */
export function isWhole(path: string): boolean {
  const [segments = ''] = path.split('?');
  return segments
    .split('/')
    .slice(1)
    .every(segment => !['', '.', '..'].includes(segment));
}
