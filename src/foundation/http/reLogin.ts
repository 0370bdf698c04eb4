/** What happens when the service no longer knows the sign-in, or the code that stands in for one. */
import type {MessageKey} from '@/catalogue';
import {showToast} from '@/foundation/feedback/toast';
import {currentRouteNameRef} from '@/foundation/holders/navigation';
import {i18nt} from '@/foundation/i18n/i18n';
import {getRootStateByRoot, navigateByRoot, popToAndPushActionByRoot} from '@/foundation/platform/navigation';
import {clearTokens} from '@/foundation/storage/tokens';

/** Where those who register or have forgotten their password prove by a code who they are. Nobody is signed in there. */
const CODE_PAGES = ['RegisterAccountInputPage', 'PasswordAccountVerificationPage'] as const;

// Requests fail together, and the name of the route changes only once the sign-in page has been drawn.
let running: Promise<void> | undefined;

/** `reason` is for whoever knows more than that the account must have changed. */
export function showReLoginAlertDialog(reason: MessageKey = 'relogin_tips_2'): Promise<void> {
  running ??= signOut(reason).finally(() => (running = undefined));
  return running;
}

async function signOut(reason: MessageKey) {
  await clearTokens();
  if (currentRouteNameRef.current === 'LoginPage') return;

  const codePage = CODE_PAGES.find(page => getRootStateByRoot()?.routes.some(({name}) => name === page));
  if (codePage) {
    showToast(i18nt('errorutils_10'));
    return navigateByRoot(codePage);
  }
  showToast(i18nt(reason));
  popToAndPushActionByRoot('Root', 'LoginPage');
}
