/** What is wrong with a new password and its repetition, in the words of the screen that asks for them. */
import type {MessageKey} from '@/catalogue';
import {Constant} from '@/foundation/config/constant';
import {i18nt, interpolate} from '@/foundation/i18n/i18n';
import {passwordErrorType, passwordRule, type PasswordErrorType} from './passwordRule';

export type NewPasswordWords = Record<
  Exclude<PasswordErrorType, typeof passwordErrorType.OK> | 'different',
  MessageKey
>;

type PasswordFault = {field: 'password' | 'repeated'; message: string};

/** Outer blanks do not make a password stronger, but they belong to it: both entries must have them. */
export function findPasswordFault(
  password: string,
  repeated: string,
  words: NewPasswordWords,
): PasswordFault | undefined {
  for (const [field, text] of Object.entries({password, repeated}) as [PasswordFault['field'], string][]) {
    const verdict = passwordRule(text.trim());
    if (verdict !== passwordErrorType.OK) {
      return {field, message: interpolate(i18nt(words[verdict]), Constant.PASSWROD.LENGTH_MIN_NEW)};
    }
  }
  return password === repeated ? undefined : {field: 'repeated', message: i18nt(words.different)};
}
