import type {MessageKey} from '@/catalogue';
import {showToast} from '@/foundation/feedback/toast';
import {currentRouteNameRef} from '@/foundation/holders/navigation';
import {i18nt} from '@/foundation/i18n/i18n';
import {getRootStateByRoot, navigateByRoot, popToAndPushActionByRoot} from '@/foundation/platform/navigation';
import {clearTokens} from '@/foundation/storage/tokens';

/**
 * The pages with a verification code for registering or resetting a password. Their users only have a temporary token.
 */
const CODE_PAGES = ['RegisterAccountInputPage', 'PasswordAccountVerificationPage'] as const;

// Undefined if no sign-out is pending. If several requests fail at the same time, they share one sign-out, so that its
// message appears only once.
let pendingSignOut: Promise<void> | undefined;

/**
 * Deletes an invalid token, shows a message and opens the sign-in page. If the user was registering or resetting the
 * password, opens the page for the verification code instead. The default message says that the account has changed.
 */
export function showReLoginAlertDialog(message: MessageKey = 'relogin_tips_2'): Promise<void> {
  pendingSignOut ??= signOut(message).finally(() => (pendingSignOut = undefined));
  return pendingSignOut;
}

async function signOut(message: MessageKey) {
  await clearTokens();
  if (currentRouteNameRef.current === 'LoginPage') return;

  const codePage = CODE_PAGES.find(page => getRootStateByRoot()?.routes.some(({name}) => name === page));
  if (codePage) {
    showToast(i18nt('errorutils_10'));
    return navigateByRoot(codePage);
  }
  showToast(i18nt(message));
  popToAndPushActionByRoot('Root', 'LoginPage');
}
