/** What must be known before the first text: the language, and whether there is something to agree to first. */
import {initI18n} from '@/foundation/i18n/i18n';
import {checkIsNeedShowProtocol4Local} from '@/foundation/storage/consent';
import {forgetFormerInstallation} from '@/foundation/storage/firstStart';
import {getWholeToken} from '@/foundation/storage/tokens';
import {importApplication} from './importApplication';

let needsConsent: boolean | undefined;
let preparation: Promise<boolean> | undefined;

/** Called before anything is drawn, so that where storage answers at once the first drawing has all it needs. */
export const prepareApp = (): Promise<boolean> => (preparation ??= prepare());

/** The same if it is known by now. */
export const isConsentNeeded = () => needsConsent;

/** Android may draw a running application anew, when somebody has long agreed: then all of this is found out again. */
export function forgetPreparation() {
  preparation = undefined;
  needsConsent = undefined;
}

async function prepare() {
  await Promise.all([forgetFormerInstallation(), initI18n()]);
  needsConsent = await isFirstStart();
  // Who has nothing to read first waits for this alone.
  if (!needsConsent) void importApplication();
  return needsConsent;
}

/** Who is signed in has agreed before. What cannot be read is left to the start-up page. */
async function isFirstStart() {
  try {
    return (await checkIsNeedShowProtocol4Local()) && !(await getWholeToken());
  } catch {
    return false;
  }
}
