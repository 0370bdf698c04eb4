import * as i18n from './i18n';
import {getCommaBefore, getSpaceBefore, joinNumberAndUnit, withColonAndSpace} from './separators';

test.each([
  ['de', 'Datenschutzerklärung', ', Datenschutzerklärung'],
  ['pl', 'i Politykę prywatności', ' i Politykę prywatności'],
  ['ja', '"プライバシーポリシー"', '、"プライバシーポリシー"'],
  ['zh', '《隐私政策》', '《隐私政策》'],
])(
  'in the language "%s", the second link "%s" of a sentence is added as "%s"',
  (language, second, expected) => {
    jest.spyOn(i18n, 'getCurrentLanguage').mockReturnValue(language);
    expect(getCommaBefore(second) + getSpaceBefore(second) + second).toBe(expected);
  },
);

test.each([
  ['fr', 'Note\u00a0: 5'],
  ['es', 'Note: 5'],
  ['ja', 'Note：5'],
])('in the language "%s", a label and its value are joined to "%s"', (language, expected) => {
  jest.spyOn(i18n, 'getCurrentLanguage').mockReturnValue(language);
  expect(`${withColonAndSpace('Note')}5`).toBe(expected);
});

test.each([
  ['en', '20 min'],
  ['ko', '20min'],
])('in the language "%s", a number and its unit are joined to "%s"', (language, expected) => {
  jest.spyOn(i18n, 'getCurrentLanguage').mockReturnValue(language);
  expect(joinNumberAndUnit(20, 'min')).toBe(expected);
});
