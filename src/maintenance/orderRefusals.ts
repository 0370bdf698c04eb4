/** Why the order service does not take an upgrade or a self-check, in words for the user. */
import type {Outcome} from '@/common/effects/sendingOnce';
import {i18nComposed, i18nt} from '@/foundation/i18n/i18n';

export function orderRefusalText(code: unknown): string {
  const key = `firmware_code_${String(code).toLowerCase()}`;
  const text = i18nComposed(key);
  return text === key ? i18nt('ApiErrorCodeHelper_163_1_0') : text;
}

/** Undefined where nothing was refused. Where no answer has come the user has been told that. */
export function refusalOf(outcome: Outcome<unknown>): string | undefined {
  if (outcome.status || outcome.mayBeDone) return undefined;
  return orderRefusalText((outcome.data as {code?: unknown} | null)?.code);
}
