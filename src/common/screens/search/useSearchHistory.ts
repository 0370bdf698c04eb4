import {useEffect, useState} from 'react';
import {
  addToSearchHistory,
  clearSearchHistory,
  loadSearchHistory,
  type SearchHistoryEntry,
} from '@/foundation/storage/searchHistory';

/** Only logs the error, because the search itself works without a history. */
const warn = (failure: unknown) => console.warn('The search history could not be loaded or saved.', failure);

/** Returns the latest keywords of a search page, newest first, and functions that change them. */
export function useSearchHistory(storageKey: string) {
  const [history, setHistory] = useState<SearchHistoryEntry[]>();

  useEffect(() => {
    // If the user has searched in the meantime, the state already contains a newer history.
    loadSearchHistory(storageKey).then(stored => setHistory(newer => newer ?? stored), warn);
  }, [storageKey]);

  return {
    keywords: (history ?? []).map(({name}) => name),
    record: (keyword: string) => void addToSearchHistory(storageKey, keyword).then(setHistory, warn),
    clear: () => {
      setHistory([]);
      clearSearchHistory(storageKey).catch(warn);
    },
  };
}
