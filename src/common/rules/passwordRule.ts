/** Validates new passwords. */
import {Constant} from '@/foundation/config/constant';
import {RegRule} from './regRule';

export const passwordErrorType = {
  NULL: 'NULL',
  LESS_THEN_MIN_CHAR: 'LESS_THEN_MIN_CHAR',
  ALL_NUMBER: 'ALL_UMBER',
  ALL_LETTER: 'ALL_LETTER',
  Six_Consecutive: 'Six_Consecutive',
  Consecutive_Arabic: 'Consecutive_Arabic',
  OK: 'ok',
} as const;

export type PasswordErrorType = (typeof passwordErrorType)[keyof typeof passwordErrorType];

/** Five equal characters in a row are invalid, although the result is called `Six_Consecutive`. */
const REPEATED_CHARACTERS = /([^])\1{4}/;

/** Returns the first error of a new password, or `ok`. Spaces at the beginning and end count as characters. */
export function passwordRule(text?: string | null): PasswordErrorType {
  if (!text || RegRule.allEmptyOrEnter.test(text)) return passwordErrorType.NULL;
  if (text.length < Constant.PASSWROD.LENGTH_MIN_NEW) return passwordErrorType.LESS_THEN_MIN_CHAR;
  if (RegRule.allNumber.test(text)) return passwordErrorType.ALL_NUMBER;
  if (RegRule.allLetter.test(text)) return passwordErrorType.ALL_LETTER;
  if (REPEATED_CHARACTERS.test(text)) return passwordErrorType.Six_Consecutive;
  return passwordErrorType.OK;
}
