/** Cleans numbers while people type them. Both a comma and a point may separate the decimals. */

type Typed = string | number | null | undefined;

const isMissing = (value: Typed) => value == null || value === '';

/** What may stand in a field. */
type NumberLimits = {
  /** Before and after the separator. */
  digits?: number;
  decimals?: number;
  /** Takes the place of whatever is larger. */
  maximum?: number;
  /** Keeps a minus in front. */
  isSigned?: boolean;
};

/** A missing value stays missing, and so for the compiler. */
export type NumberFilter = typeof normalizeNumberSeparator;

/** Each rule mends the first place that it finds, for every keystroke can bring one mistake. */
const typingRules = (digits: number, decimals: number): [RegExp, string][] => [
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
  [new RegExp(`^(\\d{${digits}})\\d+`), '$1'],
  [new RegExp(`(\\d[.,]\\d{${decimals}}).*`), '$1'],
];

/** Makes the filter of a field: what of a text can stand there. */
export function numberFilter({digits = 9, decimals = 2, maximum = Infinity, isSigned}: NumberLimits = {}) {
  const rules = typingRules(digits, decimals);
  const clean = (typed: string) => {
    const text = rules
      .reduce((mended, [mistake, without]) => mended.replace(mistake, without), typed)
      .replace(/[.,]/g, (separator, at: number, whole: string) =>
        whole.indexOf(separator) === at ? separator : '',
      );
    return Number(normalizeNumberSeparator(text)) > maximum ? String(maximum) : text;
  };
  return ((value: Typed) => {
    if (isMissing(value)) return value;
    const text = String(value);
    return isSigned && text.startsWith('-') ? `-${clean(text.slice(1))}` : clean(text);
  }) as NumberFilter;
}

/** For a positive number with at most nine whole digits and two decimals. */
export const normalizePositiveNumber = numberFilter();

/** The number with a point before its decimals, as the service takes it. */
export function normalizeNumberSeparator(value: string | number): string;
export function normalizeNumberSeparator(value: Typed): string | null | undefined;
export function normalizeNumberSeparator(value: Typed) {
  if (isMissing(value)) return value;
  return String(value).replaceAll(',', '.').replace(/\.$/, '.0');
}
