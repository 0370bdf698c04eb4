/** What the user has agreed to, and whether the outside SDKs that waited for it have started. */
import {getCurrentLanguageCode} from '@/foundation/i18n/i18n';
import {loadDataAsync, saveDataAsync, Storage} from './storage';

/** By language code: who changes the language has to read the agreement again. */
type Agreements = Partial<Record<string, boolean>>;

/** A record that cannot be read counts as none: it bars nobody from signing in or out. */
const load = <Value>(key: string, none: Value) => loadDataAsync(key, none).catch(() => none);

const loadAgreements = () => load<Agreements>(Storage.HAS_AGREE_PROTOCAL_WHEN_NOTLOGIN, {});

export async function saveHasAgreeProtocolWhenNotLogin(hasAgreed: boolean): Promise<void> {
  const agreements = {...(await loadAgreements()), [getCurrentLanguageCode()]: hasAgreed};
  await saveDataAsync(Storage.HAS_AGREE_PROTOCAL_WHEN_NOTLOGIN, agreements);
}

/** Nothing when the user was never asked in this language. */
export const getHasAgreeProtocolWhenNotLogin = async (): Promise<boolean | undefined> =>
  (await loadAgreements())[getCurrentLanguageCode()];

export const checkIsNeedShowProtocol4Local = () => load(Storage.IS_NEED_SHOW_PROTOCOL, true);

export const saveIsNeedShowProtocol4Local = (isNeeded = false) =>
  saveDataAsync(Storage.IS_NEED_SHOW_PROTOCOL, isNeeded);

export const checkHasInitThirdSDK = () => load(Storage.HAS_INIT_THIRD_SDK, false);
export const saveHasInitThirdSDK = (hasInit: boolean) => saveDataAsync(Storage.HAS_INIT_THIRD_SDK, hasInit);
