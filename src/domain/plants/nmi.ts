/** The meter identifier that plants in Australia have (NMI): ten characters, and a check digit that may follow. */
import type {MessageKey} from '@/catalogue';
import {RegRule} from '@/common/rules';
import {Constant} from '@/foundation/config/constant';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';

const AUSTRALIA = '15';

/** Takes the id of the country that the plant lies in. */
export const checkShouldShowNMI = (nationId: number | string | null | undefined): boolean =>
  Constant.IS_NEED_NMI && String(nationId) === AUSTRALIA;

const digitsOf = (value: number) => [...String(value)].map(Number);

/** Counts the digits of the character codes, every second one doubled; upper and lower case differ. */
export function checkNMILastNum(value: string): boolean {
  const total = [...value.slice(0, 10)]
    .flatMap((character, index) => digitsOf(character.charCodeAt(0) * (index % 2 === 0 ? 1 : 2)))
    .reduce((sum, digit) => sum + digit, 0);
  return value.at(-1) === String((10 - (total % 10)) % 10);
}

/** What is wrong with the value; an empty text for nothing. */
export function checkIsVaildNMI4Tips(value: string | null | undefined): MessageKey | '' {
  if (!value) return '';
  if (!RegRule.nmi.test(value)) return 'plantnmichecktip_1';
  return value.length === 10 || checkNMILastNum(value) ? '' : 'plantnmichecktip_2';
}

export function checkIsVaildNMI(value: string | null | undefined): boolean {
  const fault = checkIsVaildNMI4Tips(value);
  if (fault) showToast(i18nt(fault));
  return !fault;
}
