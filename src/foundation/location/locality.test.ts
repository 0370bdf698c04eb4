import {changeLanguage} from '@/foundation/i18n/i18n';
import {checkIsInChinaByLocationAndLanguage, parseMapTypeByIsInChina} from './locality';
import {getCurrentPhonePrefixIndexWithLocation, type PhonePrefixBean} from './phonePrefix';

test('the place counts before the country, and the country before the language', async () => {
  expect(checkIsInChinaByLocationAndLanguage(2, 44)).toBe(false);
  expect(checkIsInChinaByLocationAndLanguage(undefined, '44')).toBe(true);
  expect(checkIsInChinaByLocationAndLanguage()).toBe(false);
  await changeLanguage('zh');
  expect(checkIsInChinaByLocationAndLanguage()).toBe(true);
});

test('a place that nobody knows is looked up where China is', () => {
  expect([undefined, true, false].map(isInChina => parseMapTypeByIsInChina(isInChina).TYPE)).toEqual([
    'amap',
    'amap',
    'mapbox',
  ]);
});

test.each([
  ['no regions', [], -1],
  ['a single region of any level', [{level: 3, code: 'DE'}], 1],
  [
    'the country among several',
    [
      {level: 2, code: 'CN'},
      {level: 1, code: 'DE'},
    ],
    1,
  ],
  [
    'several without a country',
    [
      {level: 2, code: 'CN'},
      {level: 3, code: 'DE'},
    ],
    -1,
  ],
])('the telephone prefix follows %s', (_, regions, index) => {
  const prefixes = ['CN', 'DE'].map(countryCode => ({countryCode}) as PhonePrefixBean);
  expect(getCurrentPhonePrefixIndexWithLocation(prefixes, regions)).toBe(index);
});
