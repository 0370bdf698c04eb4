/** Error messages for firmware upgrades and self-checks that the service has refused to start. */
import type {Outcome} from '@/common/effects/sendingOnce';
import {i18nComposed, i18nt} from '@/foundation/i18n/i18n';

export function orderRefusalText(code: unknown): string {
  const key = `firmware_code_${String(code).toLowerCase()}`;
  const text = i18nComposed(key);
  return text === key ? i18nt('ApiErrorCodeHelper_163_1_0') : text;
}

/**
 * Returns the error message if the service has refused a request, and undefined otherwise. If there was no usable
 * response, `makeIdempotent` has already shown a message.
 */
export function refusalOf(outcome: Outcome<unknown>): string | undefined {
  if (outcome.status || outcome.mayBeDone) return undefined;
  return orderRefusalText((outcome.data as {code?: unknown} | null)?.code);
}
