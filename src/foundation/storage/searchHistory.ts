/** The texts that were searched on one screen, newest first. Each search screen has a key of its own. */
import {Constant} from '@/foundation/config/constant';
import {loadDataAsync, removeDataAsync, saveDataAsync, Storage} from './storage';

/** `time` is the moment of the last search in epoch milliseconds. */
export type SearchHistoryEntry = {name: string; time: number};

export const loadSearchHistory = (key: string): Promise<SearchHistoryEntry[]> =>
  loadDataAsync<SearchHistoryEntry[]>(key, []);

/** A text that was searched before moves to the front. Answers the new history. */
export async function addToSearchHistory(key: string, name: string): Promise<SearchHistoryEntry[]> {
  const earlier = (await loadSearchHistory(key)).filter(entry => entry.name !== name);
  const history = [{name, time: Date.now()}, ...earlier].slice(0, Constant.SEARCH_HISTORY_NUM_MAX);
  await saveDataAsync(key, history);
  return history;
}

export const clearSearchHistory = (key: string): Promise<void> => removeDataAsync(key);

/** On every screen: they name plants, people and devices, which the next account must not be offered. */
export async function forgetSearches(): Promise<void> {
  for (const [name, key] of Object.entries(Storage)) {
    if (name.endsWith('SEARCH_HISTORY')) await clearSearchHistory(String(key));
  }
}
