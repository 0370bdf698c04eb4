/*
 * Checks the punctuation and blanks between joined texts in several languages. The module is
 * imported as a namespace so that `spyOn` can replace the current language without loading any
 * texts.
 */
import * as i18n from './i18n';
import {beforeValue, blankBefore, commaBefore, countOf} from './joints';

test.each([
  ['de', 'Datenschutzerklärung', ', Datenschutzerklärung'],
  ['pl', 'i Politykę prywatności', ' i Politykę prywatności'],
  ['ja', '"プライバシーポリシー"', '、"プライバシーポリシー"'],
  ['zh', '《隐私政策》', '《隐私政策》'],
])('separates two links in a sentence as usual in the language "%s"', (language, second, expected) => {
  jest.spyOn(i18n, 'getCurrentLanguage').mockReturnValue(language);
  // The German text begins with a capital and gets a comma and a blank, whereas the small "i" in
  // Polish gets only the blank.
  expect(commaBefore(second) + blankBefore(second) + second).toBe(expected);
});

test.each([
  ['fr', 'Note\u00a0: 5'],
  ['es', 'Note: 5'],
  ['ja', 'Note：5'],
])('separates a label and its value as usual in the language "%s"', (language, expected) => {
  jest.spyOn(i18n, 'getCurrentLanguage').mockReturnValue(language);
  expect(`${beforeValue('Note')}5`).toBe(expected);
});

test.each([
  ['en', '20 min'],
  ['ko', '20min'],
])('separates a number and its unit as usual in the language "%s"', (language, expected) => {
  jest.spyOn(i18n, 'getCurrentLanguage').mockReturnValue(language);
  expect(countOf(20, 'min')).toBe(expected);
});
