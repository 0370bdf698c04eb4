/**
 * In a browser the page's back button takes the place of the phone's. One entry of the history is kept in
 * front of the page's own: going back uses it up, and it is put there again while the application stays.
 */
import {navigationRef} from '@/foundation/holders/navigation';
import {overlayHostRef} from '@/foundation/holders/overlayHost';

const listeners: (() => boolean)[] = [];

const keepInFront = () => window.history.pushState(null, '');

function goBack() {
  const isHandled =
    overlayHostRef.current?.pressBack() || [...listeners].reverse().some(listener => listener());
  if (isHandled) return keepInFront();
  const navigation = navigationRef.current;
  if (!navigation?.canGoBack()) return;
  navigation.goBack();
  keepInFront();
}

export function addBackListener(listener: () => boolean): () => void {
  if (listeners.length === 0) {
    keepInFront();
    window.addEventListener('popstate', goBack);
  }
  listeners.push(listener);
  return () => {
    listeners.splice(listeners.indexOf(listener), 1);
    if (listeners.length === 0) window.removeEventListener('popstate', goBack);
  };
}
