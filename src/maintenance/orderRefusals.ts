/** Why the order service does not take an upgrade or a self-check, in words for the user. */
import {i18nComposed, i18nt} from '@/foundation/i18n/i18n';

/** A request that ran out of time has no code. */
export function orderRefusalText(code: unknown): string {
  const key = `firmware_code_${String(code).toLowerCase()}`;
  const text = i18nComposed(key);
  return text === key ? i18nt('ApiErrorCodeHelper_163_1_0') : text;
}
