import {navigationRef} from '@/foundation/holders/navigation';

const pushHistoryEntry = () => window.history.pushState(null, '');

/**
 * Makes the browser's back button work like that of a phone. The browser's history contains one extra entry. Going back
 * removes that entry instead of leaving the page, and each press that the application handles adds it again.
 */
export function listenToBackButton(goBack: () => boolean): () => void {
  const handlePress = () => {
    if (goBack()) return pushHistoryEntry();
    const navigation = navigationRef.current;
    if (!navigation?.canGoBack()) return;
    navigation.goBack();
    pushHistoryEntry();
  };
  pushHistoryEntry();
  window.addEventListener('popstate', handlePress);
  return () => window.removeEventListener('popstate', handlePress);
}
