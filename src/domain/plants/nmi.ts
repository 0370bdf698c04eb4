/**
 * The National Metering Identifier (NMI) of plants in Australia: ten characters, and an optional check digit after
 * them.
 */
import type {MessageKey} from '@/catalogue';
import {RegRule} from '@/common/rules';
import {Constant} from '@/foundation/config/constant';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';

const AUSTRALIA = '15';

/** `nationId` is the id of the plant's country. */
export const checkShouldShowNMI = (nationId: number | string | null | undefined): boolean =>
  Constant.IS_NEED_NMI && String(nationId) === AUSTRALIA;

const getDigits = (value: number) => [...String(value)].map(Number);

/**
 * Checks whether the last character is the correct check digit: the digits of the character codes are added up, with
 * every second code doubled. Upper-case and lower-case letters therefore differ.
 */
export function checkNMILastNum(value: string): boolean {
  const total = [...value.slice(0, 10)]
    .flatMap((character, index) => getDigits(character.charCodeAt(0) * (index % 2 === 0 ? 1 : 2)))
    .reduce((sum, digit) => sum + digit, 0);
  return value.at(-1) === String((10 - (total % 10)) % 10);
}

/** Returns the key of the error message, or an empty text if the value is valid. */
export function checkIsVaildNMI4Tips(value: string | null | undefined): MessageKey | '' {
  if (!value) return '';
  if (!RegRule.nmi.test(value)) return 'plantnmichecktip_1';
  return value.length === 10 || checkNMILastNum(value) ? '' : 'plantnmichecktip_2';
}

/** Returns whether the value is valid. If it is not, shows the error message. */
export function checkIsVaildNMI(value: string | null | undefined): boolean {
  const error = checkIsVaildNMI4Tips(value);
  if (error) showToast(i18nt(error));
  return !error;
}
