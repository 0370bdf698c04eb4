import type {MessageKey} from '@/catalogue';
import {Constant} from '@/foundation/config/constant';
import {i18nt, interpolate} from '@/foundation/i18n/i18n';
import {passwordErrorType, type PasswordErrorType, passwordRule} from './passwordRule';

export type PasswordErrorMessages = Record<
  Exclude<PasswordErrorType, typeof passwordErrorType.OK> | 'different',
  MessageKey
>;

type PasswordError = {field: 'password' | 'repeated'; message: string};

/**
 * Returns the first error in a new password or its repetition, or undefined if both are valid. Both have to be
 * identical, including spaces at the beginning and end. The rules for the length and the characters ignore these
 * spaces.
 */
export function findPasswordError(
  password: string,
  repeated: string,
  messages: PasswordErrorMessages,
): PasswordError | undefined {
  for (const [field, text] of Object.entries({password, repeated}) as [PasswordError['field'], string][]) {
    const result = passwordRule(text.trim());
    if (result !== passwordErrorType.OK) {
      return {field, message: interpolate(i18nt(messages[result]), Constant.PASSWROD.LENGTH_MIN_NEW)};
    }
  }
  return password === repeated ? undefined : {field: 'repeated', message: i18nt(messages.different)};
}
