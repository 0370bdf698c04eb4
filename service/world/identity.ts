/** Finds accounts, and checks passwords and verification codes. */
import {randomUUID} from 'node:crypto';
import {ApiError} from '../apiError';
import {type Account, hashPassword} from './people';
import type {Session, World} from './world';

/** The kinds of identifiers with which users sign in. Clients send these numbers. */
export const IdentityType = {phone: 1, email: 2, userName: 3} as const;

/** Normalises an e-mail address, user name or phone number, so that they can be compared. */
export const normaliseIdentifier = (identifier: string) => identifier.trim().toLowerCase();

export const getPhoneDigits = ({countryCode, phoneNumber}: Pick<Account, 'countryCode' | 'phoneNumber'>) =>
  countryCode + phoneNumber;

/**
 * Whether the registration of an account is complete. Until then, the account has no password and does not appear in
 * searches.
 */
export const isRegistered = ({credentials}: Account) => credentials.length > 0;

export function findAccount(world: World, identifier: string, identityType: number): Account | undefined {
  const address = normaliseIdentifier(identifier);
  if (!address) return undefined;
  const found = world.accounts.filter(account => {
    if (identityType === IdentityType.phone) return getPhoneDigits(account) === address;
    if (identityType === IdentityType.email) return account.email.toLowerCase() === address;
    return account.username.toLowerCase() === address;
  });
  return found.find(isRegistered) ?? found[0];
}

/** Returns the password hash, or throws if it is not one. Clients only send SHA-256 hashes of passwords. */
export function validatePasswordHash(credential: unknown): string {
  if (typeof credential !== 'string' || !/^[0-9a-f]{64}$/.test(credential)) throw new ApiError('PARAM_ERROR');
  return credential;
}

export const isCurrentPassword = ({credentials}: Account, credential: string) =>
  credentials[0] === credential;

export function setPassword(account: Account, credential: string) {
  const recent = account.credentials.slice(0, 2);
  if (recent.includes(validatePasswordHash(credential))) throw new ApiError('PASSWORD_MATCH_IN_HISTORY');
  if (credential === hashPassword('')) throw new ApiError('WEAK_PASSWORD');
  account.credentials = [credential, ...recent];
  account.failedSignIns = 0;
}

/** Creates a session, and returns the response with its token. */
export function createSession(world: World, session: Session) {
  const token = randomUUID();
  world.sessions.set(token, session);
  return {access_token: token, token_type: 'bearer'};
}

const codeLifetime = 10 * 60_000;

/**
 * Throws unless the code is the last one that was sent to the address for one of the purposes, and has not expired.
 * Codes can be used more than once: password recovery needs the same code for a token and for the new password.
 */
export function verifyCode(world: World, address: string, code: string | undefined, ...purposes: string[]) {
  const to = normaliseIdentifier(address);
  const sent = world.codes.findLast(one => one.to === to && purposes.includes(one.purpose));
  if (!sent || sent.code !== code?.trim()) throw new ApiError('CAPTCHA_WRONG');
  if (world.now() - sent.sentAt > codeLifetime) throw new ApiError('CAPTCHA_EXPIRE');
}

/** Whether a token proves that the user has passed the slider verification. `pages/nc.js` creates these tokens. */
export const isSliderToken = (token: unknown) => typeof token === 'string' && token.startsWith('passed-');

/** Throws if another account has the same e-mail address, phone number or user name. */
export function rejectTakenIdentifiers(
  world: World,
  wanted: {email?: string; countryCode?: string; phoneNumber?: string; username?: string},
  owner?: Account,
) {
  const {email = '', countryCode = '', phoneNumber = '', username = ''} = wanted;
  const isTaken = (identifier: string, identityType: number) => {
    const holder = findAccount(world, identifier, identityType);
    return holder !== undefined && holder !== owner && isRegistered(holder);
  };
  if (isTaken(email, IdentityType.email)) throw new ApiError('EMAIL_ALREADY_REGISTED');
  if (phoneNumber && isTaken(getPhoneDigits({countryCode, phoneNumber}), IdentityType.phone)) {
    throw new ApiError('PHONE_NUMBER_ALREADY_REGISTED');
  }
  if (isTaken(username, IdentityType.userName)) throw new ApiError('USERNAME_ALREADY_REGISTED');
}
