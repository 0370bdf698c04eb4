const MASK = '***';
const SECRET_NAME = /password|pwd|token|captcha|ver_?code|awscSessionId|awscSign/i;
/** Matches a parameter such as "?token=abc". */
const SECRET_IN_URL = new RegExp(`([?&#][^=&#\\s]*(?:${SECRET_NAME.source})[^=&#\\s]*=)[^&#\\s"']*`, 'gi');

/** The masked copies of earlier calls. They stay valid, because the state is never changed in place. */
const copies = new WeakMap<object, unknown>();

/** Returns a copy of an action or a state in which passwords, verification codes and tokens are masked. */
export function maskSecrets(value: unknown): unknown {
  if (typeof value === 'string') return value.replace(SECRET_IN_URL, `$1${MASK}`);
  if (typeof value !== 'object' || value === null) return value;
  const earlierCopy = copies.get(value);
  if (earlierCopy) return earlierCopy;
  if (Array.isArray(value)) {
    const copy: unknown[] = [];
    // Save the copy before it is complete. Otherwise, a circular reference would cause an endless recursion.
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

/**
 * Returns a copy of an action in which secrets are masked. For some actions, such as "saveRegPassword", the payload
 * itself is a secret. These are recognised by the action type.
 */
export function maskAction(action: {type: string; payload?: unknown}): unknown {
  const isSingleValue = typeof action.payload !== 'object' || action.payload === null;
  return SECRET_NAME.test(action.type) && isSingleValue && action.payload
    ? {...action, payload: MASK}
    : maskSecrets(action);
}

function isPlainRecord(value: object) {
  const prototype = Object.getPrototypeOf(value);
  return prototype === null || prototype === Object.prototype;
}
