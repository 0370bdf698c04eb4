import {navigationRef} from '@/foundation/holders/navigation';

/** With a single entry, a second quick press would leave the page before the first press is handled. */
const EXTRA_ENTRIES = 3;

/** Adds the missing extra entries after the current one. The state of each extra entry is its number, from 1. */
function addHistoryEntries(current: number) {
  for (let entry = current + 1; entry <= EXTRA_ENTRIES; entry++) window.history.pushState(entry, '');
}

/**
 * Makes the browser's back button work like that of a phone. The browser's history contains some extra entries. Going
 * back removes one of them instead of leaving the page, and each press that the application handles adds it again.
 */
export function listenToBackButton(goBack: () => boolean): () => void {
  const handlePress = ({state}: PopStateEvent) => {
    if (goBack()) return addHistoryEntries(Number(state));
    const navigation = navigationRef.current;
    if (!navigation?.canGoBack()) return;
    navigation.goBack();
    addHistoryEntries(Number(state));
  };
  addHistoryEntries(0);
  window.addEventListener('popstate', handlePress);
  return () => window.removeEventListener('popstate', handlePress);
}
