/*
 * Checks that yuan get Chinese units in Chinese alone: 26789 becomes 2.68 万元, but 26.79 KCNY in
 * English.
 */
import {changeLanguage} from '@/foundation/i18n/i18n';
import {formatIncome} from './formatIncome';

test.each([
  ['GBP', 'en', 999.9, '999.90 GBP'],
  ['GBP', 'zh', 26789, '26.79 KGBP'],
  ['CNY', 'en', 26789, '26.79 KCNY'],
  ['CNY', 'zh', 26789, '2.68 万元'],
])(
  'formats an income in %s for the language "%s": %d as "%s"',
  async (currency, language, incomeValue, shown) => {
    // formatIncome reads the current language, so the change must finish first.
    await changeLanguage(language);
    const {value, unit} = formatIncome({incomeValue, currency});
    expect(`${value} ${unit}`).toBe(shown);
  },
);
