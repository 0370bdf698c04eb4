/*
 * Checks the texts for a first name and a count, in chosen cases and in every supported language.
 * Each case sets the language first, because it is state that they share.
 */
import {languageCodes} from '@/catalogue';
import {formatFirstAndCount} from './formatFirstAndCount';
import {changeLanguage} from './i18n';

test.each([
  ['es', 1, 'Elena'],
  ['es', 3, 'Elena (total: 3)'],
  ['de', 3, 'Elena (Personen insgesamt: 3)'],
  ['en', 1, '1 people such as Elena'],
])(
  'formatFirstAndCount for the language "%s" and a count of %i returns "%s"',
  async (language, count, expected) => {
    await changeLanguage(language);
    expect(formatFirstAndCount('all24', 'Elena', count)).toBe(expected);
  },
);

test.each(languageCodes)(
  'the text for the language "%s" contains the first name and the count',
  async language => {
    await changeLanguage(language);
    // A count of 1 would return the bare name outside English, so 5 is used. The last lookahead
    // fails if a placeholder such as X1X remains.
    for (const key of ['all24', 'creat_plant93', 'regbusinessinputpage_11'] as const)
      expect(formatFirstAndCount(key, 'Elena', 5)).toMatch(/^(?=.*Elena)(?=.*5)(?!.*X)/);
  },
);
