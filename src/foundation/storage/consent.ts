/** Remembers whether the user has accepted the agreements, and whether the third-party SDKs have started since then. */
import {getCurrentLanguageCode} from '@/foundation/i18n/i18n';
import {loadDataAsync, saveDataAsync, Storage} from './storage';

/** By language code, because users who change the language have to accept the agreements again. */
type Agreements = Partial<Record<string, boolean>>;

/**
 * Returns the default if the stored value is missing or unreadable. An exception would prevent the user from signing in
 * or out.
 */
const loadOrDefault = <Value>(key: string, defaultValue: Value) =>
  loadDataAsync(key, defaultValue).catch(() => defaultValue);

const loadAgreements = () => loadOrDefault<Agreements>(Storage.HAS_AGREE_PROTOCAL_WHEN_NOTLOGIN, {});

export async function saveHasAgreeProtocolWhenNotLogin(hasAgreed: boolean): Promise<void> {
  const agreements = {...(await loadAgreements()), [getCurrentLanguageCode()]: hasAgreed};
  await saveDataAsync(Storage.HAS_AGREE_PROTOCAL_WHEN_NOTLOGIN, agreements);
}

/** Returns undefined if the user has not been prompted in this language. */
export const getHasAgreeProtocolWhenNotLogin = async (): Promise<boolean | undefined> =>
  (await loadAgreements())[getCurrentLanguageCode()];

export const checkIsNeedShowProtocol4Local = () => loadOrDefault(Storage.IS_NEED_SHOW_PROTOCOL, true);

export const saveIsNeedShowProtocol4Local = (isNeeded = false) =>
  saveDataAsync(Storage.IS_NEED_SHOW_PROTOCOL, isNeeded);

export const checkHasInitThirdSDK = () => loadOrDefault(Storage.HAS_INIT_THIRD_SDK, false);
export const saveHasInitThirdSDK = (hasInit: boolean) => saveDataAsync(Storage.HAS_INIT_THIRD_SDK, hasInit);
