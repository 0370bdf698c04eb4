import * as i18n from './i18n';
import {formatCount, getCommaBefore, getSpaceBefore, withColonAndSpace} from './separators';

test.each([
  ['de', 'Datenschutzerklärung', ', Datenschutzerklärung'],
  ['pl', 'i Politykę prywatności', ' i Politykę prywatności'],
  ['ja', '"プライバシーポリシー"', '、"プライバシーポリシー"'],
  ['zh', '《隐私政策》', '《隐私政策》'],
])('separates two links in a sentence as usual in the language "%s"', (language, second, expected) => {
  jest.spyOn(i18n, 'getCurrentLanguage').mockReturnValue(language);
  expect(getCommaBefore(second) + getSpaceBefore(second) + second).toBe(expected);
});

test.each([
  ['fr', 'Note\u00a0: 5'],
  ['es', 'Note: 5'],
  ['ja', 'Note：5'],
])('separates a label and its value as usual in the language "%s"', (language, expected) => {
  jest.spyOn(i18n, 'getCurrentLanguage').mockReturnValue(language);
  expect(`${withColonAndSpace('Note')}5`).toBe(expected);
});

test.each([
  ['en', '20 min'],
  ['ko', '20min'],
])('separates a number and its unit as usual in the language "%s"', (language, expected) => {
  jest.spyOn(i18n, 'getCurrentLanguage').mockReturnValue(language);
  expect(formatCount(20, 'min')).toBe(expected);
});
