/** A copy of an action or a state in which no password, verification code or token can be read. */

const MASK = '***';
const SECRET_NAME = /password|pwd|token|captcha|ver_?code|awscSessionId|awscSign/i;
const SECRET_IN_ADDRESS = new RegExp(
  `([?&#][^=&#\\s]*(?:${SECRET_NAME.source})[^=&#\\s]*=)[^&#\\s"']*`,
  'gi',
);

/** State is never changed in place, so a part that has been copied once need not be copied again. */
const copies = new WeakMap<object, unknown>();

export function maskSecrets(value: unknown): unknown {
  if (typeof value === 'string') return value.replace(SECRET_IN_ADDRESS, `$1${MASK}`);
  if (typeof value !== 'object' || value === null) return value;
  const known = copies.get(value);
  if (known) return known;
  if (Array.isArray(value)) {
    const copy: unknown[] = [];
    // Remembered before it is filled, so that a record that holds itself ends here.
    copies.set(value, copy);
    for (const item of value) copy.push(maskSecrets(item));
    return copy;
  }
  if (!isPlainRecord(value)) return `[${value.constructor?.name ?? 'Object'}]`;
  const copy: Record<string, unknown> = {};
  copies.set(value, copy);
  for (const [name, field] of Object.entries(value)) {
    copy[name] = SECRET_NAME.test(name) && field ? MASK : maskSecrets(field);
  }
  return copy;
}

/** Some actions carry the secret bare, as their whole payload; then only the type tells. */
export function maskAction(action: {type: string; payload?: unknown}): unknown {
  const isBare = typeof action.payload !== 'object' || action.payload === null;
  return SECRET_NAME.test(action.type) && isBare && action.payload
    ? {...action, payload: MASK}
    : maskSecrets(action);
}

function isPlainRecord(value: object) {
  const prototype = Object.getPrototypeOf(value);
  return prototype === null || prototype === Object.prototype;
}
