/** What every table must keep, whatever its language: screens look texts up, fill them in, join and compare them. */
import {english, languageCodes, loadTables, type LanguageCode, type MessageKey} from './index';
import type {MessageTable} from './messageTable';
import {quotedTexts} from './quotedTexts';

/** The explanations of the last battery faults are kept in English alone. */
const isTranslated = (key: string) => !/^fault_error_hx_([4-9]|\d{2,3})$/.test(key);
const whole = (tables: readonly MessageTable[]): MessageTable => Object.assign({}, ...tables);
const englishTexts = whole(english);
const translatedKeys = Object.keys(englishTexts).filter(isTranslated) as MessageKey[];

/** Here these languages name the application or the company where English does not. */
const extraMarks: Partial<Record<MessageKey, string>> = {
  AS46: 'ca cs de es',
  louout_account_tip_condition_3_not_allow: 'cs de es',
};
const marksOf = (text: string) => (text.match(/X\dX|XX/g) ?? []).sort().join(' ');

const table = async (code: LanguageCode) => whole(await loadTables(code));

describe.each(languageCodes.filter(code => code !== 'en'))('the table of %s', code => {
  test('has every key in the English order', async () => {
    expect(Object.keys(await table(code))).toEqual(translatedKeys);
  });

  test('has a sound text for each of them', async () => {
    const texts = await table(code);
    const isSound = (key: MessageKey) => {
      const text = texts[key] ?? '';
      const marks = extraMarks[key]?.includes(code) ? 'XX' : marksOf(englishTexts[key] ?? '');
      // The greeting ends its line, because the next sentence is set behind it.
      const line = key === 'AS45' ? text.slice(0, -1) : text;
      return (
        line.trim() !== '' &&
        marksOf(text) === marks &&
        !/[{}$\n]/.test(line) &&
        text.endsWith('\n') === (key === 'AS45')
      );
    };
    expect(translatedKeys.filter(key => !isSound(key)).map(key => `${key}: ${texts[key]}`)).toEqual([]);
  });

  test('quotes to the letter what stands elsewhere, too', async () => {
    expect(await table(code)).toMatchObject(quotedTexts[code]!);
  });

  test('keeps apart and together what screens compare', async () => {
    const texts = await table(code);
    const lower = (key: MessageKey) => texts[key]?.toLowerCase();
    // The linked words are looked for inside the sentence.
    for (const sentence of ['creat_plant144', 'creat_plant149'] as const)
      expect(lower(sentence)).toContain(lower('manage384'));
    for (const choices of [
      ['creat_plant35', 'creat_plant36'],
      ['creat_plant37', 'creat_plant38'],
      ['alert_level_1', 'alert_level_2', 'alert_level_3'],
    ] as const)
      expect(new Set(choices.map(lower)).size).toBe(choices.length);
  });
});
