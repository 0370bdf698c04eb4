/** Corrects numbers while the user types them. The decimal separator can be a comma or a point. */

type Typed = string | number | null | undefined;

const isMissing = (value: Typed) => value == null || value === '';

type NumberLimits = {
  /** Maximum number of digits before the decimal separator. */
  digits?: number;
  /** Maximum number of digits after the decimal separator. */
  decimals?: number;
  /** Replaces larger numbers. */
  maximum?: number;
  /** Allows a leading minus sign. */
  isSigned?: boolean;
};

/** A function that corrects a typed number. It returns null and undefined unchanged. */
export type NumberFilter = typeof normalizeNumberSeparator;

/** Each rule is applied once, to its first match, because a keystroke can add only one mistake. */
const createTypingRules = (digits: number, decimals: number): [RegExp, string][] => [
  [/^0(\d+)$/, '$1'],
  [/^\+([\d.,]*)$/, '$1'],
  [/^\.([\d.,]*)$/, '$1'],
  [/^,([\d.,]*)$/, '$1'],
  // A separator after one of the other kind, such as the point in "1,2.3".
  [/(,\d*)\./, '$1'],
  [/(\.\d*),/, '$1'],
  [/[^\d.,]+/, ''],
  // A separator after one of the same kind, such as the second point in "1.2.3".
  [/(\.\d*)\.+/, '$1'],
  [/(,\d*),+/, '$1'],
  [new RegExp(`^(\\d{${digits}})\\d+`), '$1'],
  [new RegExp(`(\\d[.,]\\d{${decimals}}).*`), '$1'],
];

/**
 * Creates a filter for the number that a user is typing. It removes what the limits do not allow, such as a third
 * decimal, and replaces a number above the maximum by the maximum.
 */
export function createNumberFilter({
  digits = 9,
  decimals = 2,
  maximum = Infinity,
  isSigned,
}: NumberLimits = {}) {
  const rules = createTypingRules(digits, decimals);
  const clean = (typed: string) => {
    const text = rules
      .reduce((corrected, [mistake, replacement]) => corrected.replace(mistake, replacement), typed)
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

/** Allows positive numbers with up to nine digits before and two after the decimal separator. */
export const normalizePositiveNumber = createNumberFilter();

/** Replaces a decimal comma by a point, as the service expects. */
export function normalizeNumberSeparator(value: string | number): string;
export function normalizeNumberSeparator(value: Typed): string | null | undefined;
export function normalizeNumberSeparator(value: Typed) {
  if (isMissing(value)) return value;
  return String(value).replaceAll(',', '.').replace(/\.$/, '.0');
}
