/** Patterns for the text fields of accounts and plants. */
import {webAddressPattern} from '@/foundation/text/links';

/**
 * Most patterns match the whole text. Do not add the flag `g`: each `test` would then begin after the previous match.
 */
export const RegRule = {
  chineseMobileRegx: /^1[0-9]{10}$/,
  foreignMobileRegx: /^[0-9]{6,}$/,
  /** Any number of digits, because the service checks the length. */
  mobileRegx: /^[0-9]*$/,
  emailRegx: /^\w+([-.]\w+)*@\w+([-.]\w+)*\.\w*$/,
  /** For existing passwords, which may be older than the current rules. */
  password: /^[^\u4E00-\u9FA5\cx\0\f\n\t\v\r]{6,50}$/,
  userName: /^[\u4E00-\u9FA5A-Za-z0-9_-]+$/,
  nmi: /^[A-Z0-9a-z]{10,11}$/,
  allEmptyOrEnter: /^\s*$/,
  allLetter: /^[a-zA-Z]+$/,
  allNumber: /^[0-9]*$/,
  /** Matches an address anywhere in a text. Also check how the text begins before you open it as a link. */
  linkUrl: webAddressPattern,
} as const;

export const checkUserName = (text: string): boolean => RegRule.userName.test(text);

/** Accepts digits with at most one other character after the first digit, such as `12.5` or `12,5`. */
export const checkNumber = (text: string): boolean => /^[0-9]+.?[0-9]*$/.test(text);
