/** The latest search texts of each search screen, newest first. Each screen has its own storage key. */
import {Constant} from '@/foundation/config/constant';
import {loadDataAsync, removeDataAsync, saveDataAsync, Storage} from './storage';

/** `time` is the time of the last search, in epoch milliseconds. */
export type SearchHistoryEntry = {name: string; time: number};

export const loadSearchHistory = (key: string): Promise<SearchHistoryEntry[]> =>
  loadDataAsync<SearchHistoryEntry[]>(key, []);

/** Adds a text, or moves it to the front if the history contains it. Returns the new history. */
export async function addToSearchHistory(key: string, name: string): Promise<SearchHistoryEntry[]> {
  const earlier = (await loadSearchHistory(key)).filter(entry => entry.name !== name);
  const history = [{name, time: Date.now()}, ...earlier].slice(0, Constant.SEARCH_HISTORY_NUM_MAX);
  await saveDataAsync(key, history);
  return history;
}

export const clearSearchHistory = (key: string): Promise<void> => removeDataAsync(key);

/** Deletes all histories. They contain names of plants, users and devices, which the next user must not see. */
export async function clearAllSearchHistories(): Promise<void> {
  for (const [name, key] of Object.entries(Storage)) {
    if (name.endsWith('SEARCH_HISTORY')) await clearSearchHistory(String(key));
  }
}
