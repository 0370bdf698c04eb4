export type MessageValue = string | number | null | undefined;

/** Inserts values into a text. A single value replaces "XX", several values replace "X1X", "X2X" and so on. */
export function interpolate(text: string, ...values: readonly MessageValue[]): string {
  const placeholders = values.length === 1 ? ['XX'] : values.map((_, index) => `X${index + 1}X`);
  const numbered = placeholders.reduce((result, name, index) => result.replace(name, `{${index}}`), text);
  const named = numbered.replace(/\{(\d+)\}/g, '%{v$1}');

  // Replaces all placeholders in one step, so that a value that looks like a placeholder stays unchanged.
  return named.replace(/%\{(.*?)\}|\{\{(.*?)\}\}/g, (placeholder, name, otherName) => {
    const index = /^v(\d+)$/.exec(name ?? otherName)?.[1];
    return index !== undefined && Number(index) < values.length
      ? formatValue(values[Number(index)])
      : `[missing ${placeholder} value]`;
  });
}

const formatValue = (value: MessageValue) =>
  value === null || value === undefined || Number.isNaN(value) ? '-' : String(value);
