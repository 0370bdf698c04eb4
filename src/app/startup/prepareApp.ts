import {initI18n} from '@/foundation/i18n/i18n';
import {checkIsNeedShowProtocol4Local} from '@/foundation/storage/consent';
import {deleteFormerSecrets} from '@/foundation/storage/deleteFormerSecrets';
import {getWholeToken} from '@/foundation/storage/tokens';
import {importApplication} from './importApplication';

let needsConsent: boolean | undefined;
let preparation: Promise<boolean> | undefined;

/**
 * Loads the language, and returns whether the user has to read the agreement first. Called before the first render, so
 * that the result may already be available then.
 */
export const prepareApp = (): Promise<boolean> => (preparation ??= prepare());

/** Returns the result of `prepareApp`, or undefined while it is pending. */
export const isConsentNeeded = () => needsConsent;

/**
 * Android may recreate the user interface while the application is running. The user may have agreed since the start,
 * so `prepareApp` has to check again.
 */
export function resetPreparation() {
  preparation = undefined;
  needsConsent = undefined;
}

async function prepare() {
  await Promise.all([deleteFormerSecrets(), initI18n()]);
  needsConsent = await isFirstStart();
  // Without an agreement to read, the user waits only for this code.
  if (!needsConsent) void importApplication();
  return needsConsent;
}

/** A signed-in user has agreed before. If the storage cannot be read, the start-up page decides. */
async function isFirstStart() {
  try {
    return (await checkIsNeedShowProtocol4Local()) && !(await getWholeToken());
  } catch {
    return false;
  }
}
