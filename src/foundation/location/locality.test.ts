import {changeLanguage} from '@/foundation/i18n/i18n';
import {checkIsInChinaByLocationAndLanguage, parseMapTypeByIsInChina} from './locality';
import {getCurrentPhonePrefixIndexWithLocation, type PhonePrefixBean} from './phonePrefix';

test('the location decides whether the user is in China, or else the country, or else the language', async () => {
  expect(checkIsInChinaByLocationAndLanguage(2, 44)).toBe(false);
  expect(checkIsInChinaByLocationAndLanguage(undefined, '44')).toBe(true);
  expect(checkIsInChinaByLocationAndLanguage()).toBe(false);
  await changeLanguage('zh');
  expect(checkIsInChinaByLocationAndLanguage()).toBe(true);
});

test('uses the map provider for China if the location is unknown', () => {
  expect([undefined, true, false].map(isInChina => parseMapTypeByIsInChina(isInChina).TYPE)).toEqual([
    'amap',
    'amap',
    'mapbox',
  ]);
});

test.each([
  ['-1 without regions', [], -1],
  ['the index of a single region, whatever its level', [{level: 3, code: 'DE'}], 1],
  [
    'the index of the country among several regions',
    [
      {level: 2, code: 'CN'},
      {level: 1, code: 'DE'},
    ],
    1,
  ],
  [
    '-1 if none of several regions is a country',
    [
      {level: 2, code: 'CN'},
      {level: 3, code: 'DE'},
    ],
    -1,
  ],
])('getCurrentPhonePrefixIndexWithLocation returns %s', (_, regions, index) => {
  const prefixes = ['CN', 'DE'].map(countryCode => ({countryCode}) as PhonePrefixBean);
  expect(getCurrentPhonePrefixIndexWithLocation(prefixes, regions)).toBe(index);
});
