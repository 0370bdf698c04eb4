/** The calling codes of countries, such as 86 for China. */
import {deployment} from '@/foundation/config/deployment';
import {i18nt} from '@/foundation/i18n/i18n';

export type PhonePrefixBean = {
  /** Two letters, such as `CN`. */
  countryCode: string;
  countryName: string;
  /** The URL of an image of the flag. */
  nationalFlagPath: string;
  /** The calling code without "+". */
  phonePrefix: string;
};

type Prefixes = readonly PhonePrefixBean[] | null;
type Region = {level?: number; code?: string};

export const getDefaultPhoneAreaCode = (): PhonePrefixBean => ({
  countryCode: 'CN',
  countryName: i18nt('constants_123_1_0'),
  nationalFlagPath: `${deployment.pictures}/dict/nf/china.png`,
  phonePrefix: '86',
});

export const findPhonePrefixIndex = (prefixes?: Prefixes, prefix?: string): number =>
  prefixes?.findIndex(({phonePrefix}) => phonePrefix === prefix) ?? -1;

/** Finds the country with a calling code. Returns China if there is none. */
export const findPhonePrefixBean = (prefixes?: Prefixes, prefix?: string): PhonePrefixBean =>
  prefixes?.[findPhonePrefixIndex(prefixes, prefix)] ?? getDefaultPhoneAreaCode();

/**
 * Returns the index of the calling code of the country in which the phone is located. Returns -1 if the country is
 * unknown.
 */
export function getCurrentPhonePrefixIndexWithLocation(
  prefixes?: Prefixes,
  regions?: readonly Region[] | null,
): number {
  if (!Array.isArray(regions) || regions.length === 0) return -1;
  const country: Region | undefined =
    regions.length === 1 ? regions[0] : regions.find(({level}) => level === 1);
  if (!country) return -1;
  return prefixes?.findIndex(({countryCode}) => countryCode === country.code) ?? -1;
}
