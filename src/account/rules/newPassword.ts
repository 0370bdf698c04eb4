/** What is wrong with a new password and its repetition, in the words of the screen that asks for them. */
import type {MessageKey} from '@/catalogue';
import {Constant} from '@/foundation/config/constant';
import {i18nt, interpolate} from '@/foundation/i18n/i18n';
import {passwordErrorType, passwordRule, type PasswordErrorType} from './passwordRule';

export type NewPasswordWords = Record<
  Exclude<PasswordErrorType, typeof passwordErrorType.OK> | 'different',
  MessageKey
>;

/** Outer blanks do not make a password stronger, but they belong to it: both entries must have them. */
export function findPasswordFault(
  password: string,
  repeated: string,
  words: NewPasswordWords,
): string | undefined {
  for (const text of [password, repeated]) {
    const verdict = passwordRule(text.trim());
    if (verdict !== passwordErrorType.OK) {
      return interpolate(i18nt(words[verdict]), Constant.PASSWROD.LENGTH_MIN_NEW);
    }
  }
  return password === repeated ? undefined : i18nt(words.different);
}
