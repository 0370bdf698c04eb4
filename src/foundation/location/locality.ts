/**
 * Checks whether a place is in mainland China, and selects the map provider, the default region and the currency
 * accordingly.
 */
import {Constant} from '@/foundation/config/constant';
import {checkCurrentLanguageIsChinese, i18nt} from '@/foundation/i18n/i18n';

type Id = number | string;

/** 1 in mainland China, 2 elsewhere. */
export type Locality = (typeof Constant.LOCAL)[keyof typeof Constant.LOCAL]['key'];

/** The ID of China in the region service. */
const CHINA_ID = '44';

const {MAINLAND, ABROAD} = Constant.LOCAL;
const getLocality = (isInChina: boolean): Locality => (isInChina ? MAINLAND : ABROAD).key;

export const isRegionInChina = (nationId?: Id | null): boolean => String(nationId) === CHINA_ID;
export const isRegionInChinaByCode = (code?: string | null): boolean => code?.toUpperCase() === 'CN';
export const isRegionInChinaByCountryCode = (code: string | null = ''): boolean =>
  code === 'CN' || code === 'cn';

/** Also returns true if the location is unknown. */
export const isLocationInChina = (locality?: Id | null): boolean => !locality || locality === MAINLAND.key;

/**
 * Returns whether the user is in mainland China. Checks the location or, if it is unknown, the country. If that is
 * unknown, too, the language decides.
 */
export function checkIsInChinaByLocationAndLanguage(locality?: Id | null, nationId?: Id | null): boolean {
  if (locality) return isLocationInChina(locality);
  return nationId ? isRegionInChina(nationId) : checkCurrentLanguageIsChinese();
}

export const parseLocalByCountryCode = (code?: string | null): Locality =>
  getLocality(isRegionInChinaByCountryCode(code));
export const parseLocalByNationId = (nationId?: Id | null): Locality =>
  getLocality(isRegionInChina(nationId));
export const parseLocalByLanguage = (): Locality => getLocality(checkCurrentLanguageIsChinese());

/** Always true, because each data centre accepts plants and organisations of all regions. */
export const checkIsSupportRegionByDataCenter = (
  _dataCenterKey?: string,
  _areas?: readonly unknown[],
): boolean => true;

/** Returns the map provider for places in mainland China or elsewhere. */
export function parseMapTypeByIsInChina(isInChina: boolean | null = true) {
  const {AMAP, GOOGLE_MAP, MAPBOX, IS_USE_AMAP, IS_USE_GOOGLE_MAP} = Constant.MAP;
  if (isInChina && IS_USE_AMAP) return AMAP;
  return IS_USE_GOOGLE_MAP ? GOOGLE_MAP : MAPBOX;
}

export const parseMapTypeByLocationInfo = (locality?: Id | null, nationId?: Id | null) =>
  parseMapTypeByIsInChina(checkIsInChinaByLocationAndLanguage(locality, nationId));

/** Returns the preselected region of a new organisation. */
export const getDefaultBusinessAreaCode = () => ({
  name: i18nt('constants_123_1_1'),
  id: CHINA_ID,
  defaultTimezone: 'PRC',
  defaultCurrency: 'CNY',
  code: 'CN',
});

export const getDefaultCurrencyByLocal = () =>
  checkCurrentLanguageIsChinese() ? Constant.CURRENCY.ZH : Constant.CURRENCY.EN;
