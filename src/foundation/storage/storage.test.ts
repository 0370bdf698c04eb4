import AsyncStorage from '@react-native-async-storage/async-storage';
import {getItemAsync} from 'expo-secure-store';
import {Constant} from '@/foundation/config/constant';
import {forgetFormerInstallation} from './firstStart';
import {queryLoginInfo, saveLoginInfo} from './loginInfo';
import {addToSearchHistory, loadSearchHistory} from './searchHistory';
import {secureStore as browserStore} from './secureStore.web';
import {loadDataAsync, removeDataAsync, saveDataAsync, Storage} from './storage';
import {clearToken, getAccessToken, getWholeToken, saveToken} from './tokens';

beforeEach(() => AsyncStorage.clear());

test('false and empty texts are values, nothing leaves the default', async () => {
  for (const value of [false, '', 0, [], null, undefined]) {
    await saveDataAsync('key', value);
    expect(await loadDataAsync<unknown>('key', 'default')).toEqual(value ?? 'default');
  }
});

test('on a phone, tokens and the remembered sign-in lie in the storage for secrets', async () => {
  expect(await queryLoginInfo()).toEqual({loginType: 'email', account: '', password: '', phonePrefix: ''});

  await saveToken({access_token: 'abc', token_type: 'Bearer'});
  const login = {loginType: 'mobile', account: '123', password: 'secret', phonePrefix: '86'} as const;
  await saveLoginInfo(login);

  expect([await getWholeToken(), await getAccessToken()]).toEqual(['Bearer abc', 'abc']);
  expect(await queryLoginInfo()).toEqual(login);
  expect(await getItemAsync(Storage.ACCESS_TOKEN)).toBe('"Bearer abc"');
  expect(await AsyncStorage.getAllKeys()).toEqual([]);
});

test('the sign-in of another tab is neither used nor ended', async () => {
  await saveToken({access_token: 'own', token_type: 'Bearer'});
  await saveDataAsync(Storage.ACCESS_TOKEN, 'Bearer other');
  await saveDataAsync(Storage.ACCESS_TOKEN_NO_TYPE, 'other');
  expect([await getWholeToken(), await getAccessToken()]).toEqual(['Bearer own', 'own']);

  await clearToken();
  expect(await getWholeToken()).toBeNull();
  expect(await loadDataAsync(Storage.ACCESS_TOKEN)).toBe('Bearer other');
});

test('what storage refuses holds for this run, and what was there before does not come back', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  await saveDataAsync('view', 'first');
  const refusal = new Error('The storage is full.');
  jest.spyOn(AsyncStorage, 'setItem').mockRejectedValueOnce(refusal);
  await saveDataAsync('view', 'second');
  expect(await loadDataAsync('view')).toBe('second');
  expect(await AsyncStorage.getItem('view')).toBeNull();

  jest.spyOn(AsyncStorage, 'removeItem').mockRejectedValueOnce(refusal);
  await removeDataAsync('view');
  jest.spyOn(AsyncStorage, 'getItem').mockRejectedValueOnce(refusal);
  expect([await loadDataAsync('view'), await loadDataAsync('other', 'default')]).toEqual([null, 'default']);
});

test('a new installation does not open the account that an iPhone kept from the last one', async () => {
  await saveToken({access_token: 'of the last owner', token_type: 'Bearer'});
  await forgetFormerInstallation();
  expect(await getWholeToken()).toBeNull();

  await saveToken({access_token: 'mine', token_type: 'Bearer'});
  await forgetFormerInstallation();
  expect(await getWholeToken()).toBe('Bearer mine');
});

test('a browser keeps the sign-in, but never writes the password down', async () => {
  await browserStore.setItem(Storage.ACCESS_TOKEN, '"Bearer abc"');
  await browserStore.setItem(Storage.LOGIN_INFO_PASSWORD, '"secret"');

  expect(await AsyncStorage.getAllKeys()).toEqual([Storage.ACCESS_TOKEN]);
  expect(await browserStore.getItem(Storage.LOGIN_INFO_PASSWORD)).toBe('"secret"');
  await browserStore.removeItem(Storage.LOGIN_INFO_PASSWORD);
  expect(await browserStore.getItem(Storage.LOGIN_INFO_PASSWORD)).toBeNull();
});

test('a search history holds each text once, the newest first, and drops the oldest', async () => {
  const names = Array.from({length: Constant.SEARCH_HISTORY_NUM_MAX}, (_, index) => `plant ${index}`);
  for (const name of [...names, 'plant 5', 'new']) await addToSearchHistory('history', name);

  const history = (await loadSearchHistory('history')).map(({name}) => name);
  expect(history).toHaveLength(Constant.SEARCH_HISTORY_NUM_MAX);
  expect(history.slice(0, 3)).toEqual(['new', 'plant 5', 'plant 9']);
  expect(history).not.toContain('plant 0');
});
