import {initI18n} from '@/foundation/i18n/i18n';
import {checkIsNeedShowProtocol4Local} from '@/foundation/storage/consent';
import {deleteFormerSecrets} from '@/foundation/storage/deleteFormerSecrets';
import {getWholeToken} from '@/foundation/storage/tokens';
import {importApplication} from './importApplication';

let needsConsent: boolean | undefined;
let preparation: Promise<boolean> | undefined;

/**
 * Loads the language, and returns whether the user has to read the agreement first. Called before the first render, so
 * that the first render can often use the result.
 */
export const prepareApp = (): Promise<boolean> => (preparation ??= prepare());

/** Returns the result of `prepareApp`, or undefined while it is pending. */
export const isConsentNeeded = () => needsConsent;

/**
 * Makes `prepareApp` check the agreement again. Android may recreate the user interface while the application is
 * running, and the user may have agreed since the start.
 */
export function resetPreparation() {
  preparation = undefined;
  needsConsent = undefined;
}

async function prepare() {
  await Promise.all([deleteFormerSecrets(), initI18n()]);
  needsConsent = await isFirstStart();
  // If there is no agreement to read, load the rest of the application immediately.
  if (!needsConsent) void importApplication();
  return needsConsent;
}

/**
 * Returns false for a signed-in user, who has already agreed. Also returns false if the storage cannot be read: the
 * start-up page then checks the agreement again.
 */
async function isFirstStart() {
  try {
    return (await checkIsNeedShowProtocol4Local()) && !(await getWholeToken());
  } catch {
    return false;
  }
}
