/** What happens when the service no longer knows the sign-in. */
import {showToast} from '@/foundation/feedback/toast';
import {currentRouteNameRef} from '@/foundation/holders/navigation';
import {i18nt} from '@/foundation/i18n/i18n';
import {popToAndPushActionByRoot} from '@/foundation/platform/navigation';
import {clearTokens} from '@/foundation/storage/tokens';

// Requests fail together, and the name of the route changes only once the sign-in page has been drawn.
let running: Promise<void> | undefined;

export function showReLoginAlertDialog(): Promise<void> {
  running ??= signOut().finally(() => (running = undefined));
  return running;
}

async function signOut() {
  await clearTokens();
  if (currentRouteNameRef.current === 'LoginPage') return;
  showToast(i18nt('relogin_tips_2'));
  popToAndPushActionByRoot('Root', 'LoginPage');
}
