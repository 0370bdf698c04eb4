/** The token of the session, and the temporary one of a registration or password reset. */
import {loadDataAsync, removeDataAsync, saveDataAsync, Storage} from './storage';

/** The body of the response to a token request. */
export type AccessTokenResponse = {access_token: string; token_type: string};

/** Returns the value of the Authorization header, such as `Bearer abc`. */
export const createAppToken = ({access_token, token_type}: AccessTokenResponse): string =>
  `${token_type} ${access_token}`;

const removeTokenType = (token: string) => token.split(' ').at(-1)!;

type AccountListener = (isOpened: boolean) => void;
const accountListeners = new Set<AccountListener>();

/**
 * Calls the listener when the token changes: with true when the user opens an account or one of its views, with false
 * after signing out. Returns a function that removes the listener.
 */
export function onAccountChange(listener: AccountListener): () => void {
  accountListeners.add(listener);
  return () => void accountListeners.delete(listener);
}

/**
 * Stores a token under two keys: with its type, and without. The token is also kept in memory, because each request
 * needs it and the secure store of a phone is slow. Another browser tab may store the token of a different account in
 * the meantime. This tab neither uses nor deletes that token.
 */
function createTokenStore(
  keyWithType: string,
  keyWithoutType: string,
  onChange?: (token: string | null) => void,
) {
  /** Undefined until the token has been loaded. */
  let current: {token: string | null; isOnlyInMemory?: boolean} | undefined;

  const setCurrent = (token: string | null, isOnlyInMemory = false) => {
    const hasChanged = current?.token !== token;
    current = {token, isOnlyInMemory};
    if (hasChanged) onChange?.(token);
  };

  return {
    /** Uses the token for requests, but does not store it for the next start. */
    setInMemory: (response: AccessTokenResponse): void => setCurrent(createAppToken(response), true),

    /**
     * Deletes a token that is only in memory, because the user did not finish signing in. Called at each start, since
     * Android can restart the application without clearing its memory.
     */
    discardUnstored(): void {
      if (!current?.isOnlyInMemory) return;
      setCurrent(null);
      current = undefined;
    },

    /** Stores the current token for later starts. */
    async store(): Promise<void> {
      const token = current?.token;
      if (!token) return;
      current = {token};
      await Promise.all([
        saveDataAsync(keyWithoutType, removeTokenType(token)),
        saveDataAsync(keyWithType, token),
      ]);
    },

    async load(): Promise<string | null> {
      if (current) return current.token;
      const token = await loadDataAsync<string>(keyWithType);
      // The user may have signed in or out in the meantime.
      current ??= {token};
      return current.token;
    },

    async clear(): Promise<void> {
      const before = current;
      setCurrent(null);
      const stored = before && (await loadDataAsync<string>(keyWithType).catch(() => null));
      const isFromOtherTab = stored && stored !== before?.token;
      // The user may have signed in again in the meantime.
      if (isFromOtherTab || current?.token) return;
      await Promise.all([removeDataAsync(keyWithoutType), removeDataAsync(keyWithType)]);
    },
  };
}

const sessionToken = createTokenStore(Storage.ACCESS_TOKEN, Storage.ACCESS_TOKEN_NO_TYPE, token =>
  [...accountListeners].forEach(listener => listener(token !== null)),
);
const temporaryToken = createTokenStore(Storage.ACCESS_TOKEN_TEMP, Storage.ACCESS_TOKEN_NO_TYPE_TEMP);

export const setTokenInMemory = sessionToken.setInMemory;
export const discardUnstoredToken = sessionToken.discardUnstored;
export const storeToken = sessionToken.store;
export const getWholeToken = sessionToken.load;
export const clearToken = sessionToken.clear;

export async function saveToken(response: AccessTokenResponse): Promise<void> {
  setTokenInMemory(response);
  await storeToken();
}

/** Returns the token without its type. */
export async function getAccessToken(): Promise<string | null> {
  const token = await getWholeToken();
  return token && removeTokenType(token);
}

export async function saveTokenTemp(response: AccessTokenResponse): Promise<void> {
  temporaryToken.setInMemory(response);
  await temporaryToken.store();
}
export const getWholeTokenTemp = temporaryToken.load;
export const clearTokenTemp = temporaryToken.clear;

/** Deletes the token of the session and the temporary one. */
export async function clearTokens(): Promise<void> {
  await Promise.all([clearToken(), clearTokenTemp()]);
}
