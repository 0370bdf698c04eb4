/** The tokens of the sign-in, and the temporary ones of a registration or a forgotten password. */
import {loadDataAsync, removeDataAsync, saveDataAsync, Storage} from './storage';

/** As the service answers a sign-in. */
export type TokenAnswer = {access_token: string; token_type: string};

/** The value of the Authorization header. */
export const createAppToken = ({access_token, token_type}: TokenAnswer): string =>
  `${token_type} ${access_token}`;

const bareTokenOf = (token: string) => token.split(' ').at(-1)!;

type AccountListener = (isOpened: boolean) => void;
const accountListeners = new Set<AccountListener>();

/** Hears when an account or a view of it is opened or closed, as soon as requests go out accordingly. */
export function onAccountChange(listener: AccountListener): () => void {
  accountListeners.add(listener);
  return () => void accountListeners.delete(listener);
}

/**
 * A token under its two names: whole, and without its type. Every request asks for it, and a phone's storage for secrets
 * is slow. Another tab of the browser may have stored the token of somebody else meanwhile: this one neither uses nor
 * removes that.
 */
function keepToken(wholeKey: string, bareKey: string, onChange?: (token: string | null) => void) {
  /** Absent until it has been read. */
  let own: {token: string | null; isHeld?: boolean} | undefined;

  const know = (token: string | null, isHeld = false) => {
    const isOther = own?.token !== token;
    own = {token, isHeld};
    if (isOther) onChange?.(token);
  };

  return {
    /** From now on requests carry it. The next start does not know of it. */
    hold: (answer: TokenAnswer): void => know(createAppToken(answer), true),

    /** For a start. Android may draw the application anew in the same process, and a sign-in half done has ended then. */
    letGo(): void {
      if (!own?.isHeld) return;
      know(null);
      own = undefined;
    },

    /** Keeps the one in use for later starts. */
    async store(): Promise<void> {
      const token = own?.token;
      if (!token) return;
      own = {token};
      await Promise.all([saveDataAsync(bareKey, bareTokenOf(token)), saveDataAsync(wholeKey, token)]);
    },

    async load(): Promise<string | null> {
      if (own) return own.token;
      const token = await loadDataAsync<string>(wholeKey);
      // Somebody may have signed in or out while the storage was read.
      own ??= {token};
      return own.token;
    },

    async clear(): Promise<void> {
      const before = own;
      know(null);
      const stored = before && (await loadDataAsync<string>(wholeKey).catch(() => null));
      const isOfOthers = stored && stored !== before?.token;
      // Somebody may have signed in while the storage was read.
      if (isOfOthers || own?.token) return;
      await Promise.all([removeDataAsync(bareKey), removeDataAsync(wholeKey)]);
    },
  };
}

const lasting = keepToken(Storage.ACCESS_TOKEN, Storage.ACCESS_TOKEN_NO_TYPE, token =>
  [...accountListeners].forEach(listener => listener(token !== null)),
);
const temporary = keepToken(Storage.ACCESS_TOKEN_TEMP, Storage.ACCESS_TOKEN_NO_TYPE_TEMP);

export const holdToken = lasting.hold;
export const letGoOfToken = lasting.letGo;
export const storeToken = lasting.store;
export const getWholeToken = lasting.load;
export const clearToken = lasting.clear;

export async function saveToken(answer: TokenAnswer): Promise<void> {
  holdToken(answer);
  await storeToken();
}

/** The same without its type. */
export async function getAccessToken(): Promise<string | null> {
  const token = await getWholeToken();
  return token && bareTokenOf(token);
}

export async function saveTokenTemp(answer: TokenAnswer): Promise<void> {
  temporary.hold(answer);
  await temporary.store();
}
export const getWholeTokenTemp = temporary.load;
export const clearTokenTemp = temporary.clear;

/** Ends what this phone knows of any sign-in, real or temporary. */
export async function clearTokens(): Promise<void> {
  await Promise.all([clearToken(), clearTokenTemp()]);
}
