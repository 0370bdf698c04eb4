/**
 * A path of the service with values in it: path`/user/${id}/roles`. Each value stays one segment, whatever it
 * holds. "@" is left as it is, so that e-mail addresses read as the service writes them.
 */
export const path = (texts: TemplateStringsArray, ...values: unknown[]): string =>
  texts.reduce((written, text, index) => written + segment(values[index - 1]) + text);

function segment(value: unknown): string {
  const encoded = encodeURIComponent(String(value)).replaceAll('%40', '@');
  // As a whole segment, dots would lead to another path even when encoded once.
  return /^\.{1,2}$/.test(encoded) ? encoded.replaceAll('.', '%252E') : encoded;
}
