import type {PasswordErrorMessages} from './findPasswordError';

/** Error messages for a password that replaces the previous one. */
export const changedPasswordMessages: PasswordErrorMessages = {
  NULL: 'forgot_pwd_tips_6',
  LESS_THEN_MIN_CHAR: 'forgot_pwd_tips_7',
  ALL_UMBER: 'forgot_pwd_tips_10',
  ALL_LETTER: 'forgot_pwd_tips_11',
  Consecutive_Arabic: 'forgot_pwd_tips_8',
  Six_Consecutive: 'forgot_pwd_tips_8',
  different: 'forgot_pwd_tips_9',
};
