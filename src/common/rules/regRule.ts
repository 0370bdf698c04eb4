/** What may be typed into the fields of accounts and plants. */
import {webAddressPattern} from '@/foundation/text/links';

/** Most patterns cover the whole text. None has a flag: "g" would carry a position from test to test. */
export const RegRule = {
  chineseMobileRegx: /^1[0-9]{10}$/,
  foreignMobileRegx: /^[0-9]{6,}$/,
  /** Leaves the length to the service. */
  mobileRegx: /^[0-9]*$/,
  emailRegx: /^\w+([-.]\w+)*@\w+([-.]\w+)*\.\w*$/,
  /** A password that exists already, so under the older rule. */
  password: /^[^\u4E00-\u9FA5\cx\0\f\n\t\v\r]{6,50}$/,
  userName: /^[\u4E00-\u9FA5A-Za-z0-9_-]+$/,
  nmi: /^[A-Z0-9a-z]{10,11}$/,
  allEmptyOrEnter: /^\s*$/,
  allLetter: /^[a-zA-Z]+$/,
  allNumber: /^[0-9]*$/,
  /** Finds an address anywhere in a text. Whoever opens the text must also look at how it begins. */
  linkUrl: webAddressPattern,
} as const;

export const checkUserName = (text: string): boolean => RegRule.userName.test(text);

/** One character of any kind may stand between the digits. */
export const checkNumber = (text: string): boolean => /^[0-9]+.?[0-9]*$/.test(text);
