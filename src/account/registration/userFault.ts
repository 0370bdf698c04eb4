/** What must be right about the person before an account is opened. */
import {checkUserName, findPasswordFault, type NewPasswordWords} from '@/account/rules';
import type {RegisterInfoState} from '@/store/slices/registerInfo';
import {i18nt} from '@/foundation/i18n/i18n';

const passwordWords: NewPasswordWords = {
  NULL: 'register_tips_12',
  LESS_THEN_MIN_CHAR: 'register_tips_11',
  ALL_UMBER: 'register_tips_8',
  ALL_LETTER: 'register_tips_9',
  Consecutive_Arabic: 'register_tips_3',
  Six_Consecutive: 'register_tips_3',
  different: 'register_tips_10',
};

type NewUserEntries = Pick<RegisterInfoState, 'name' | 'username' | 'password' | 'passwordAagin'>;

/** The first fault, in the words that the user reads. */
export function findUserFault({name, username, password, passwordAagin}: NewUserEntries): string | undefined {
  if (!name) return i18nt('register_tips_17');
  if (username && !checkUserName(username)) return i18nt('register_tips_18');
  return findPasswordFault(password, passwordAagin, passwordWords);
}
