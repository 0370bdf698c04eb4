/** Names of countries and regions in the language of a request. */
import {countries, type Country} from './countries';
import {regionNames} from './regionNames';
import type {Region} from './regions';

/** Returns the standard code of a language: clients send `sw` for Swedish instead of `sv`. */
export const toStandardLanguageCode = (language: string) => (language === 'sw' ? 'sv' : language || 'en');

export function countryName(language: string, code: string): string {
  try {
    return new Intl.DisplayNames([toStandardLanguageCode(language), 'en'], {type: 'region'}).of(code) ?? code;
  } catch {
    return code; // Not a valid language code.
  }
}

export const regionName = (language: string, {country, name}: Region): string =>
  name
    ? (regionNames.get(toStandardLanguageCode(language))?.get(name) ?? name)
    : countryName(language, country);

const countriesByCode = new Map(countries.map(country => [country.code, country]));

/** Describes a country or region, as responses contain it. */
export function describeRegion(language: string, region: Region) {
  const {code, code3, timezone, currency} = countriesByCode.get(region.country) as Country;
  return {
    id: region.id,
    parentId: region.parentId,
    level: region.level,
    totalLevel: region.totalLevel,
    code: region.level === 1 ? code : '',
    code3: region.level === 1 ? code3 : '',
    name: regionName(language, region),
    defaultTimezone: timezone,
    defaultCurrency: currency,
    latitude: region.latitude,
    longitude: region.longitude,
  };
}
