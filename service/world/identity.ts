/** Finds accounts by what people type, checks their passwords and the codes that were sent to them. */
import {randomUUID} from 'node:crypto';
import {Refusal} from '../refusal';
import {digest, type Account} from './people';
import type {Session, World} from './world';

/** How an account is named; clients send these numbers. */
export const IdentityType = {phone: 1, email: 2, userName: 3} as const;

/** An e-mail address or the digits of a number, as they are compared. */
export const plainAddress = (typed: string) => typed.trim().toLowerCase();

export const phoneDigits = ({countryCode, phoneNumber}: Pick<Account, 'countryCode' | 'phoneNumber'>) =>
  countryCode + phoneNumber;

/** An account whose registration has only begun is left out of searches and cannot sign in. */
export const isRegistered = ({credentials}: Account) => credentials.length > 0;

export function findAccount(world: World, typed: string, identityType: number): Account | undefined {
  const address = plainAddress(typed);
  if (!address) return undefined;
  const found = world.accounts.filter(account => {
    if (identityType === IdentityType.phone) return phoneDigits(account) === address;
    if (identityType === IdentityType.email) return account.email.toLowerCase() === address;
    return account.username.toLowerCase() === address;
  });
  return found.find(isRegistered) ?? found[0];
}

/** A password arrives as its SHA-256 digest; anything else is a mistake of the caller. */
export function checkDigest(credential: unknown): string {
  if (typeof credential !== 'string' || !/^[0-9a-f]{64}$/.test(credential)) throw new Refusal('PARAM_ERROR');
  return credential;
}

export const hasPassword = ({credentials}: Account, credential: string) => credentials[0] === credential;

export function setPassword(account: Account, credential: string) {
  const recent = account.credentials.slice(0, 2);
  if (recent.includes(checkDigest(credential))) throw new Refusal('PASSWORD_MATCH_IN_HISTORY');
  if (credential === digest('')) throw new Refusal('WEAK_PASSWORD');
  account.credentials = [credential, ...recent];
  account.failedSignIns = 0;
}

/** The token answer of every grant. */
export function openSession(world: World, session: Session) {
  const token = randomUUID();
  world.sessions.set(token, session);
  return {access_token: token, token_type: 'bearer'};
}

const codeLifetime = 10 * 60_000;

/**
 * Checks a code against the newest one sent to the address for one of the purposes. A code stays good after its
 * use: recovery spends it twice, for a token and then for the new password.
 */
export function checkCode(world: World, address: string, code: string | undefined, ...purposes: string[]) {
  const to = plainAddress(address);
  const sent = world.codes.findLast(one => one.to === to && purposes.includes(one.purpose));
  if (!sent || sent.code !== code?.trim()) throw new Refusal('CAPTCHA_WRONG');
  if (world.now() - sent.sentAt > codeLifetime) throw new Refusal('CAPTCHA_EXPIRE');
}

/** The slider at /slider/nc.js gives such tokens to whoever passes it. */
export const passedSlider = (token: unknown) => typeof token === 'string' && token.startsWith('passed-');

/** Refuses an address or a user name that somebody else has. */
export function checkIsFree(
  world: World,
  wanted: {email?: string; countryCode?: string; phoneNumber?: string; username?: string},
  owner?: Account,
) {
  const {email = '', countryCode = '', phoneNumber = '', username = ''} = wanted;
  const isTaken = (typed: string, identityType: number) => {
    const holder = findAccount(world, typed, identityType);
    return holder !== undefined && holder !== owner && isRegistered(holder);
  };
  if (isTaken(email, IdentityType.email)) throw new Refusal('EMAIL_ALREADY_REGISTED');
  if (phoneNumber && isTaken(phoneDigits({countryCode, phoneNumber}), IdentityType.phone)) {
    throw new Refusal('PHONE_NUMBER_ALREADY_REGISTED');
  }
  if (isTaken(username, IdentityType.userName)) throw new Refusal('USERNAME_ALREADY_REGISTED');
}
