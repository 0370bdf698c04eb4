/** The keywords that were searched on a screen, newest first, and what changes them. */
import {useEffect, useState} from 'react';
import {
  addToSearchHistory,
  clearSearchHistory,
  loadSearchHistory,
  type SearchHistoryEntry,
} from '@/foundation/storage/searchHistory';

/** A search goes on also when the phone cannot keep its keyword. */
const warn = (failure: unknown) => console.warn('The search history could not be kept.', failure);

export function useSearchHistory(storageKey: string) {
  const [history, setHistory] = useState<SearchHistoryEntry[]>();

  useEffect(() => {
    // A search may have been faster.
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
