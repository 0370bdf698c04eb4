/** What must be right about the person before an account is opened. */
import type {MessageKey} from '@/catalogue';
import type {RegisterInfoState} from '@/core/store/slices/registerInfo';
import {Constant} from '@/foundation/config/constant';
import {i18nt, interpolate} from '@/foundation/i18n/i18n';
import {checkUserName, passwordErrorType, passwordRule, type PasswordErrorType} from '../rules';

/**
 * The record type demands an entry for every kind of error, so a new kind cannot be forgotten
 * here. The accepted case maps to undefined, which lets the search below go on.
 */
const passwordFaults: Record<PasswordErrorType, MessageKey | undefined> = {
  [passwordErrorType.NULL]: 'register_tips_12',
  [passwordErrorType.LESS_THEN_MIN_CHAR]: 'register_tips_11',
  [passwordErrorType.ALL_NUMBER]: 'register_tips_8',
  [passwordErrorType.ALL_LETTER]: 'register_tips_9',
  [passwordErrorType.Consecutive_Arabic]: 'register_tips_3',
  [passwordErrorType.Six_Consecutive]: 'register_tips_3',
  [passwordErrorType.OK]: undefined,
};

/**
 * Outer spaces are removed for the rules only, so they do not help a short password to reach the
 * minimum length.
 */
const passwordFault = (password: string) => passwordFaults[passwordRule(password.trim())];

type NewUserEntries = Pick<RegisterInfoState, 'name' | 'username' | 'password' | 'passwordAagin'>;

/** The first fault, in the words that the user reads. */
export function findUserFault({name, username, password, passwordAagin}: NewUserEntries): string | undefined {
  // The first truthy key wins, so the order is the order of the messages. An empty username yields
  // an empty string and is passed over. The passwords are compared untrimmed: a repetition with
  // one extra space at the end passes the rules but still gives `register_tips_10`.
  const key =
    (!name && 'register_tips_17') ||
    (username && !checkUserName(username) && 'register_tips_18') ||
    passwordFault(password) ||
    passwordFault(passwordAagin) ||
    (password !== passwordAagin && 'register_tips_10');
  if (!key) return undefined;
  // This message takes the minimum length as a value; the others are used as they are.
  return key === 'register_tips_11' ? interpolate(i18nt(key), Constant.PASSWROD.LENGTH_MIN_NEW) : i18nt(key);
}
