/** What a new password must be like. Each screen has its own words for what is wrong. */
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

/** Despite the name of its result, five equal characters in a row are too many. */
const LONG_RUN = /([^])\1{4}/;

/** Outer blanks count; screens that do not want them trim the text first. */
export function passwordRule(text?: string | null): PasswordErrorType {
  if (!text || RegRule.allEmptyOrEnter.test(text)) return passwordErrorType.NULL;
  if (text.length < Constant.PASSWROD.LENGTH_MIN_NEW) return passwordErrorType.LESS_THEN_MIN_CHAR;
  if (RegRule.allNumber.test(text)) return passwordErrorType.ALL_NUMBER;
  if (RegRule.allLetter.test(text)) return passwordErrorType.ALL_LETTER;
  if (LONG_RUN.test(text)) return passwordErrorType.Six_Consecutive;
  return passwordErrorType.OK;
}
