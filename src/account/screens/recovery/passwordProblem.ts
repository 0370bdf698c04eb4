/** What is wrong with the new password, as the message that says so. */
import {Constant} from '@/foundation/config/constant';
import {i18nt, interpolate} from '@/foundation/i18n/i18n';
import {passwordErrorType, passwordRule, type PasswordErrorType} from '../../rules';

const {NULL, LESS_THEN_MIN_CHAR, ALL_NUMBER, ALL_LETTER, OK} = passwordErrorType;

const problemOf = (result: PasswordErrorType): string | undefined => {
  switch (result) {
    case OK:
      return undefined;
    case NULL:
      return i18nt('forgot_pwd_tips_6');
    case LESS_THEN_MIN_CHAR:
      return interpolate(i18nt('forgot_pwd_tips_7'), Constant.PASSWROD.LENGTH_MIN_NEW);
    case ALL_NUMBER:
      return i18nt('forgot_pwd_tips_10');
    case ALL_LETTER:
      return i18nt('forgot_pwd_tips_11');
    default:
      return i18nt('forgot_pwd_tips_8');
  }
};

/** Outer blanks do not make a password stronger, but they belong to it: both entries must have them. */
export const passwordProblem = (password: string, repeated: string): string | undefined =>
  problemOf(passwordRule(password.trim())) ??
  problemOf(passwordRule(repeated.trim())) ??
  (password === repeated ? undefined : i18nt('forgot_pwd_tips_9'));
