/** Cleans numbers while people type them. Both a comma and a point may separate the decimals. */

type Typed = string | number | null | undefined;

const isMissing = (value: Typed) => value == null || value === '';

/** Each rule mends the first place that it finds, for every keystroke can bring one mistake. */
const typingRules: [RegExp, string][] = [
  [/^0(\d+)$/, '$1'],
  [/^\+([\d.,]*)$/, '$1'],
  [/^\.([\d.,]*)$/, '$1'],
  [/^,([\d.,]*)$/, '$1'],
  // A separator after one of the other kind.
  [/(,\d*)\./, '$1'],
  [/(\.\d*),/, '$1'],
  [/[^\d.,]+/, ''],
  // Separators after one of the same kind.
  [/(\.\d*)\.+/, '$1'],
  [/(,\d*),+/, '$1'],
  // At most nine whole digits and two decimals.
  [/^(\d{9})\d+/, '$1'],
  [/(\d[.,]\d{2}).*/, '$1'],
];

/** What of the text can stand in a positive number with at most nine whole digits and two decimals. */
export function normalizePositiveNumber(value: string | number): string;
export function normalizePositiveNumber(value: Typed): string | null | undefined;
export function normalizePositiveNumber(value: Typed) {
  if (isMissing(value)) return value;
  return typingRules
    .reduce((text, [mistake, mended]) => text.replace(mistake, mended), String(value))
    .replace(/[.,]/g, (separator, at: number, text: string) =>
      text.indexOf(separator) === at ? separator : '',
    );
}

/** The number with a point before its decimals, as the service takes it. */
export function normalizeNumberSeparator(value: string | number): string;
export function normalizeNumberSeparator(value: Typed): string | null | undefined;
export function normalizeNumberSeparator(value: Typed) {
  if (isMissing(value)) return value;
  return String(value).replaceAll(',', '.').replace(/\.$/, '.0');
}
