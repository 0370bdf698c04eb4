/** The tokens of the sign-in, and the temporary ones of a registration or a forgotten password. */
import {loadDataAsync, removeDataAsync, saveDataAsync, Storage} from './storage';

/** As the service answers a sign-in. */
export type TokenAnswer = {access_token: string; token_type: string};

/** The value of the Authorization header. */
export const createAppToken = ({access_token, token_type}: TokenAnswer): string =>
  `${token_type} ${access_token}`;

let changes = 0;
let latestChange = 0;

/** Grows with every sign-in, change of view and sign-out. */
export const signInNumber = () => changes;

/** Grows with every sign-in and change of view, and stays when the sign-in ends. */
export const latestSignIn = () => latestChange;

/**
 * A token under its two names: whole, and without its type. Every request asks for it, and a phone's storage for secrets
 * is slow. Another tab of the browser may have stored the token of somebody else meanwhile: this one neither uses nor
 * removes that.
 */
function keepToken(wholeKey: string, bareKey: string, onChange?: (token: string | null) => void) {
  /** Absent until it has been read. */
  let own: {token: string | null} | undefined;

  const know = (token: string | null) => {
    if (own?.token !== token) onChange?.(token);
    own = {token};
  };

  return {
    async save(answer: TokenAnswer): Promise<void> {
      know(createAppToken(answer));
      await saveDataAsync(bareKey, answer.access_token);
      await saveDataAsync(wholeKey, createAppToken(answer));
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

const lasting = keepToken(Storage.ACCESS_TOKEN, Storage.ACCESS_TOKEN_NO_TYPE, token => {
  changes++;
  if (token) latestChange = changes;
});
const temporary = keepToken(Storage.ACCESS_TOKEN_TEMP, Storage.ACCESS_TOKEN_NO_TYPE_TEMP);

export const saveToken = lasting.save;
export const getWholeToken = lasting.load;
export const clearToken = lasting.clear;

/** The same without its type. */
export const getAccessToken = async (): Promise<string | null> =>
  (await getWholeToken())?.split(' ').at(-1) ?? null;

export const saveTokenTemp = temporary.save;
export const getWholeTokenTemp = temporary.load;
export const clearTokenTemp = temporary.clear;

/** Ends what this phone knows of any sign-in, real or temporary. */
export async function clearTokens(): Promise<void> {
  await Promise.all([clearToken(), clearTokenTemp()]);
}
