/*
 * Saves and queries announcement 12 while the clock and the language change, because both are
 * parts of the stored entry.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import {changeLanguage} from '@/foundation/i18n/i18n';
import {getShownNoticeIds, isNoticesIdInNativeSavedIds, saveShownNoticesIds} from './notices';

beforeEach(() => AsyncStorage.clear());
afterEach(() => jest.useRealTimers());

test('shows an announcement once a day in each language', async () => {
  // Months count from 0, so 2 is March and the entry contains `202435`.
  jest.useFakeTimers({now: new Date(2024, 2, 5, 12), doNotFake: ['setImmediate', 'nextTick']});
  await saveShownNoticesIds(12);
  await saveShownNoticesIds(12);
  // The second save adds nothing, because the entries pass through a `Set`.
  expect(await getShownNoticeIds()).toEqual(['12_en_202435_CHINA']);
  expect(await isNoticesIdInNativeSavedIds(12)).toBe(false);

  await changeLanguage('de');
  expect(await isNoticesIdInNativeSavedIds(12)).toBe(true);
  await changeLanguage('en');
  jest.setSystemTime(new Date(2024, 2, 6, 12));
  expect(await isNoticesIdInNativeSavedIds(12)).toBe(true);
});
