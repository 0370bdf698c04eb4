/** Whether a place lies in mainland China, and what follows from it for maps, regions and currencies. */
import {Constant} from '@/foundation/config/constant';
import {checkCurrentLanguageIsChinese, i18nt} from '@/foundation/i18n/i18n';

type Id = number | string;

/** 1 in mainland China, 2 abroad. */
export type Locality = (typeof Constant.LOCAL)[keyof typeof Constant.LOCAL]['key'];

/** The region service knows China by this id. */
const CHINA_ID = '44';

const {MAINLAND, ABROAD} = Constant.LOCAL;
const localityOf = (isInChina: boolean): Locality => (isInChina ? MAINLAND : ABROAD).key;

export const isRegionInChina = (nationId?: Id | null): boolean => String(nationId) === CHINA_ID;
export const isRegionInChinaByCode = (code?: string | null): boolean => code?.toUpperCase() === 'CN';
export const isRegionInChinaByCountryCode = (code: string | null = ''): boolean =>
  code === 'CN' || code === 'cn';

/** An unknown place counts as in China. */
export const isLocationInChina = (locality?: Id | null): boolean => !locality || locality === MAINLAND.key;

/** The place decides when it is known, else the country, else the language. */
export function checkIsInChinaByLocationAndLanguage(locality?: Id | null, nationId?: Id | null): boolean {
  if (locality) return isLocationInChina(locality);
  return nationId ? isRegionInChina(nationId) : checkCurrentLanguageIsChinese();
}

export const parseLocalByCountryCode = (code?: string | null): Locality =>
  localityOf(isRegionInChinaByCountryCode(code));
export const parseLocalByNationId = (nationId?: Id | null): Locality => localityOf(isRegionInChina(nationId));
export const parseLocalByLanguage = (): Locality => localityOf(checkCurrentLanguageIsChinese());

/** Every data centre takes plants and organisations of every region. */
export const checkIsSupportRegionByDataCenter = (
  _dataCenterKey?: string,
  _areas?: readonly unknown[],
): boolean => true;

/** The map provider for a place. */
export function parseMapTypeByIsInChina(isInChina: boolean | null = true) {
  const {AMAP, GOOGLE_MAP, MAPBOX, IS_USE_AMAP, IS_USE_GOOGLE_MAP} = Constant.MAP;
  if (isInChina && IS_USE_AMAP) return AMAP;
  return IS_USE_GOOGLE_MAP ? GOOGLE_MAP : MAPBOX;
}

export const parseMapTypeByLocationInfo = (locality?: Id | null, nationId?: Id | null) =>
  parseMapTypeByIsInChina(checkIsInChinaByLocationAndLanguage(locality, nationId));

/** The region that a new organisation starts with. */
export const getDefaultBusinessAreaCode = () => ({
  name: i18nt('constants_123_1_1'),
  id: CHINA_ID,
  defaultTimezone: 'PRC',
  defaultCurrency: 'CNY',
  code: 'CN',
});

export const getDefaultCurrencyByLocal = () =>
  checkCurrentLanguageIsChinese() ? Constant.CURRENCY.ZH : Constant.CURRENCY.EN;
