/*
 * Runs the JSON storage together with the stores below it and the token, login and search modules
 * above it. Only `AsyncStorage` is emptied before each test. The token in memory and the changes
 * that could not be stored survive from one test to the next, so a new test must not assume that
 * they are empty.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import {getItemAsync} from 'expo-secure-store';
import {Constant} from '@/foundation/config/constant';
import {deleteFormerSecrets} from './deleteFormerSecrets';
import {queryLoginInfo, saveLoginInfo} from './loginInfo';
import {addToSearchHistory, loadSearchHistory} from './searchHistory';
import {secureStore as browserStore} from './secureStore.web';
import {loadDataAsync, removeDataAsync, saveDataAsync, Storage} from './storage';
import {clearToken, getAccessToken, getWholeToken, saveToken} from './tokens';

beforeEach(() => AsyncStorage.clear());

test('loadDataAsync returns the default instead of null and undefined, but not instead of false, 0 or empty values', async () => {
  for (const value of [false, '', 0, [], null, undefined]) {
    // Null is stored as the text `null` and undefined deletes the key, yet both lead to the
    // default. An empty string is stored as two quotation marks, which is not an empty text, so it
    // is parsed and returned.
    await saveDataAsync('key', value);
    expect(await loadDataAsync<unknown>('key', 'default')).toEqual(value ?? 'default');
  }
});

test('stores tokens and login data only in the secure store of a phone', async () => {
  expect(await queryLoginInfo()).toEqual({loginType: 'email', account: '', password: '', phonePrefix: ''});

  await saveToken({access_token: 'abc', token_type: 'Bearer'});
  const login = {loginType: 'mobile', account: '123', password: 'secret', phonePrefix: '86'} as const;
  await saveLoginInfo(login);

  expect([await getWholeToken(), await getAccessToken()]).toEqual(['Bearer abc', 'abc']);
  expect(await queryLoginInfo()).toEqual(login);
  expect(await getItemAsync(Storage.ACCESS_TOKEN)).toBe('"Bearer abc"');
  // A key missing from `secretStorageKeys` would appear here, because its value would go to
  // `AsyncStorage`.
  expect(await AsyncStorage.getAllKeys()).toEqual([]);
});

test('a browser tab neither uses nor deletes the token that another tab has stored', async () => {
  await saveToken({access_token: 'own', token_type: 'Bearer'});
  // Writes past the token store, as another tab would. `load` still answers from memory.
  await saveDataAsync(Storage.ACCESS_TOKEN, 'Bearer other');
  await saveDataAsync(Storage.ACCESS_TOKEN_NO_TYPE, 'other');
  expect([await getWholeToken(), await getAccessToken()]).toEqual(['Bearer own', 'own']);

  // `clear` finds a stored token that differs from its own, so it empties only the memory.
  await clearToken();
  expect(await getWholeToken()).toBeNull();
  expect(await loadDataAsync(Storage.ACCESS_TOKEN)).toBe('Bearer other');
});

test('keeps a value in memory if it cannot be stored, and does not return the earlier value again', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  await saveDataAsync('view', 'first');
  const storageError = new Error('The storage is full.');
  // Only this one write fails. Reading back then gives the first value, so it is deleted and the
  // second is kept in memory.
  jest.spyOn(AsyncStorage, 'setItem').mockRejectedValueOnce(storageError);
  await saveDataAsync('view', 'second');
  expect(await loadDataAsync('view')).toBe('second');
  expect(await AsyncStorage.getItem('view')).toBeNull();

  // The failed removal records null for the key, which replaces the value kept in memory.
  jest.spyOn(AsyncStorage, 'removeItem').mockRejectedValueOnce(storageError);
  await removeDataAsync('view');
  // The null in memory answers for `view` without a read, so the rejection meets `other`, which
  // falls back to its default.
  jest.spyOn(AsyncStorage, 'getItem').mockRejectedValueOnce(storageError);
  expect([await loadDataAsync('view'), await loadDataAsync('other', 'default')]).toEqual([null, 'default']);
});

test('deletes the token of a former installation, but only at the first start', async () => {
  // The token goes to the secure store, so `AsyncStorage` stays empty and this counts as a first
  // start.
  await saveToken({access_token: 'of the last owner', token_type: 'Bearer'});
  await deleteFormerSecrets();
  expect(await getWholeToken()).toBeNull();

  // The first call has left the consent value in `AsyncStorage`, so the second one returns early.
  await saveToken({access_token: 'mine', token_type: 'Bearer'});
  await deleteFormerSecrets();
  expect(await getWholeToken()).toBe('Bearer mine');
});

test('a browser stores the token, but keeps the password in memory only', async () => {
  await browserStore.setItem(Storage.ACCESS_TOKEN, '"Bearer abc"');
  await browserStore.setItem(Storage.LOGIN_INFO_PASSWORD, '"secret"');

  expect(await AsyncStorage.getAllKeys()).toEqual([Storage.ACCESS_TOKEN]);
  expect(await browserStore.getItem(Storage.LOGIN_INFO_PASSWORD)).toBe('"secret"');
  await browserStore.removeItem(Storage.LOGIN_INFO_PASSWORD);
  expect(await browserStore.getItem(Storage.LOGIN_INFO_PASSWORD)).toBeNull();
});

test('a search history contains each text once, newest first, and drops the oldest', async () => {
  const names = Array.from({length: Constant.SEARCH_HISTORY_NUM_MAX}, (_, index) => `plant ${index}`);
  // Repeating `plant 5` only moves it, so the length stays at the maximum. `new` then pushes out
  // `plant 0`.
  for (const name of [...names, 'plant 5', 'new']) await addToSearchHistory('history', name);

  const history = (await loadSearchHistory('history')).map(({name}) => name);
  expect(history).toHaveLength(Constant.SEARCH_HISTORY_NUM_MAX);
  // `plant 9` is the last of the generated names, so this line holds only for a maximum of 10.
  expect(history.slice(0, 3)).toEqual(['new', 'plant 5', 'plant 9']);
  expect(history).not.toContain('plant 0');
});
