import {fixedTexts} from './fixedTexts';
import {englishMessageTables, type LanguageCode, languageCodes, loadTables, type MessageKey} from './index';
import type {MessageTable} from './messageTable';

/**
 * The descriptions of battery faults exist only in English. The keys that end in 1 to 3 are their headings, which are
 * translated.
 */
const isTranslated = (key: string) => !/^fault_error_hx_([4-9]|\d{2,3})$/.test(key);
const merge = (tables: readonly MessageTable[]): MessageTable => Object.assign({}, ...tables);
const englishTexts = merge(englishMessageTables);
const translatedKeys = Object.keys(englishTexts).filter(isTranslated) as MessageKey[];

/** Texts that contain the placeholder XX in these languages, but not in English. */
const extraPlaceholders: Partial<Record<MessageKey, string>> = {
  AS46: 'ca cs de es',
  louout_account_tip_condition_3_not_allow: 'cs de es',
};
/** Returns the placeholders of a text, such as `XX` and `X1X`, in alphabetical order. */
const findPlaceholders = (text: string) => (text.match(/X\dX|XX/g) ?? []).sort().join(' ');

const loadTexts = async (code: LanguageCode) => merge(await loadTables(code));

describe.each(languageCodes.filter(code => code !== 'en'))('the message tables for "%s"', code => {
  test('have the keys of the English tables in the same order', async () => {
    expect(Object.keys(await loadTexts(code))).toEqual(translatedKeys);
  });

  test('have a text with the same placeholders as in English for each key', async () => {
    const texts = await loadTexts(code);
    const isValid = (key: MessageKey) => {
      const text = texts[key] ?? '';
      const placeholders = extraPlaceholders[key]?.includes(code)
        ? 'XX'
        : findPlaceholders(englishTexts[key] ?? '');
      // The greeting has to end with a line break, because another text is appended to it.
      const line = key === 'AS45' ? text.slice(0, -1) : text;
      return (
        line.trim() !== '' &&
        findPlaceholders(text) === placeholders &&
        !/[{}$\n]/.test(line) &&
        text.endsWith('\n') === (key === 'AS45')
      );
    };
    expect(translatedKeys.filter(key => !isValid(key)).map(key => `${key}: ${texts[key]}`)).toEqual([]);
  });

  test('contain all `fixedTexts` without changes', async () => {
    expect(await loadTexts(code)).toMatchObject(fixedTexts[code]!);
  });

  test('contain the text of each link in its sentence, and have a different text for each option of a choice', async () => {
    const texts = await loadTexts(code);
    const lower = (key: MessageKey) => texts[key]?.toLowerCase();
    // The screen turns the text of `manage384` into a link where it finds it in the sentence.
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
