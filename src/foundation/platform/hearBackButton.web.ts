/**
 * In a browser the page's back button takes the place of the phone's. One entry of the history is kept in
 * front of the page's own: going back uses it up, and it is put there again while the application stays.
 */
import {navigationRef} from '@/foundation/holders/navigation';

const keepInFront = () => window.history.pushState(null, '');

export function hearBackButton(goBack: () => boolean): () => void {
  const press = () => {
    if (goBack()) return keepInFront();
    const navigation = navigationRef.current;
    if (!navigation?.canGoBack()) return;
    navigation.goBack();
    keepInFront();
  };
  keepInFront();
  window.addEventListener('popstate', press);
  return () => window.removeEventListener('popstate', press);
}
