/** Error messages for firmware upgrades and self-checks that the service has refused to start. */
import type {CommandResult} from '@/common/effects/makeIdempotent';
import {i18nt, translateDynamicKey} from '@/foundation/i18n/i18n';

export function translateCommandError(code: unknown): string {
  const key = `firmware_code_${String(code).toLowerCase()}`;
  const text = translateDynamicKey(key);
  return text === key ? i18nt('ApiErrorCodeHelper_163_1_0') : text;
}

/**
 * Returns the error message if the service has refused a request, and undefined otherwise. If there was no usable
 * response, `makeIdempotent` has already shown a message.
 */
export function getCommandError(outcome: CommandResult<unknown>): string | undefined {
  if (outcome.httpStatus === undefined) return undefined;
  return translateCommandError((outcome.data as {code?: unknown} | null)?.code);
}
