import type {PasswordErrorMessages} from './findPasswordError';

/** Error messages for the password of a new account. */
export const newAccountPasswordMessages: PasswordErrorMessages = {
  NULL: 'register_tips_12',
  LESS_THEN_MIN_CHAR: 'register_tips_11',
  ALL_UMBER: 'register_tips_8',
  ALL_LETTER: 'register_tips_9',
  Consecutive_Arabic: 'register_tips_3',
  Six_Consecutive: 'register_tips_3',
  different: 'register_tips_10',
};
