/** Fills the values of a text: "XX" takes a single value; "X1X", "X2X" and so on take several. */
export type MessageValue = string | number | null | undefined;

export function interpolate(text: string, ...values: readonly MessageValue[]): string {
  const marks = values.length === 1 ? ['XX'] : values.map((_, index) => `X${index + 1}X`);
  const numbered = marks.reduce((filled, mark, index) => filled.replace(mark, `{${index}}`), text);
  const named = numbered.replace(/\{(\d+)\}/g, '%{v$1}');

  // All values go in at once, so that a value that looks like a mark stays as it is.
  return named.replace(/%\{(.*?)\}|\{\{(.*?)\}\}/g, (placeholder, name, otherName) => {
    const index = /^v(\d+)$/.exec(name ?? otherName)?.[1];
    return index !== undefined && Number(index) < values.length
      ? valueText(values[Number(index)])
      : `[missing ${placeholder} value]`;
  });
}

const valueText = (value: MessageValue) =>
  value === null || value === undefined || Number.isNaN(value) ? '-' : String(value);
