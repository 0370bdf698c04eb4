/** What must be known before the first text: the language, and whether there is something to agree to first. */
import {initI18n} from '@/foundation/i18n/i18n';
import {checkIsNeedShowProtocol4Local} from '@/foundation/storage/consent';
import {forgetFormerInstallation} from '@/foundation/storage/firstStart';
import {getWholeToken} from '@/foundation/storage/tokens';
import {importApplication} from './importApplication';

export type FirstFacts = {needsConsent: boolean};

let facts: FirstFacts | undefined;
let preparation: Promise<FirstFacts> | undefined;

/** Called before anything is drawn, so that where storage answers at once the first drawing has all it needs. */
export const prepareApp = (): Promise<FirstFacts> => (preparation ??= prepare());

/** The same if it is there by now. */
export const preparedFacts = () => facts;

async function prepare() {
  await Promise.all([forgetFormerInstallation(), initI18n()]);
  facts = {needsConsent: await isFirstStart()};
  // Who has nothing to read first waits for this alone.
  if (!facts.needsConsent) void importApplication();
  return facts;
}

/** Who is signed in has agreed before. What cannot be read is left to the start-up page. */
async function isFirstStart() {
  try {
    return (await checkIsNeedShowProtocol4Local()) && !(await getWholeToken());
  } catch {
    return false;
  }
}
