/** The tokens of the sign-in, and the temporary ones of a registration or a forgotten password. */
import {loadDataAsync, removeDataAsync, saveDataAsync, Storage} from './storage';

/** As the service answers a sign-in. */
export type TokenAnswer = {access_token: string; token_type: string};

/** The value of the Authorization header. */
export const createAppToken = ({access_token, token_type}: TokenAnswer): string =>
  `${token_type} ${access_token}`;

/** Every request asks for the token, and a phone's storage for secrets is slow. Absent until it has been read. */
let known: {whole: string | null} | undefined;
let signIn = 0;

/** Grows with every sign-in, change of view and sign-out. */
export const signInNumber = () => signIn;

function know(whole: string | null) {
  if (known?.whole !== whole) signIn++;
  known = {whole};
}

export async function saveToken(answer: TokenAnswer): Promise<void> {
  const whole = createAppToken(answer);
  await saveDataAsync(Storage.ACCESS_TOKEN_NO_TYPE, answer.access_token);
  await saveDataAsync(Storage.ACCESS_TOKEN, whole);
  know(whole);
}

export async function getWholeToken(): Promise<string | null> {
  if (known) return known.whole;
  const before = signIn;
  const whole = await loadDataAsync<string>(Storage.ACCESS_TOKEN);
  // Somebody may have signed in or out while the storage was read.
  if (signIn === before) known = {whole};
  return known ? known.whole : whole;
}

export const getAccessToken = () => loadDataAsync<string>(Storage.ACCESS_TOKEN_NO_TYPE);

export async function clearToken(): Promise<void> {
  know(null);
  await removeDataAsync(Storage.ACCESS_TOKEN_NO_TYPE);
  await removeDataAsync(Storage.ACCESS_TOKEN);
}

export async function saveTokenTemp(answer: TokenAnswer): Promise<void> {
  await saveDataAsync(Storage.ACCESS_TOKEN_NO_TYPE_TEMP, answer.access_token);
  await saveDataAsync(Storage.ACCESS_TOKEN_TEMP, createAppToken(answer));
}

export const getWholeTokenTemp = () => loadDataAsync<string>(Storage.ACCESS_TOKEN_TEMP);

export async function clearTokenTemp(): Promise<void> {
  await removeDataAsync(Storage.ACCESS_TOKEN_NO_TYPE_TEMP);
  await removeDataAsync(Storage.ACCESS_TOKEN_TEMP);
}

/** Ends what this phone knows of any sign-in, real or temporary. */
export async function clearTokens(): Promise<void> {
  await clearToken();
  await clearTokenTemp();
}
