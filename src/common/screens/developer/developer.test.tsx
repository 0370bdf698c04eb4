/*
 * Tests the developer tools together with the storage functions and the root reducer; only the
 * restart is mocked, so that its calls can be counted.
 */
import {fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {combineReducers, legacy_createStore as createStore} from 'redux';
import {restartApp} from '@/foundation/platform/restart';
import {loadDataAsync, saveDataAsync, Storage} from '@/foundation/storage/storage';
import {rootReducer} from '@/store/rootReducer';
import {ApiListPage} from './ApiListPage';
import {clearCachedFlags} from './clearCachedFlags';

jest.mock('@/foundation/platform/restart', () => ({restartApp: jest.fn(async () => undefined)}));

test('ApiListPage saves another environment and restarts, but ignores a press on the current one', async () => {
  await saveDataAsync(Storage.API, 'Uat');
  render(
    <Provider store={createStore(combineReducers(rootReducer))}>
      <ApiListPage />
    </Provider>,
  );
  // The stored key is loaded asynchronously, so no radio button is checked at first and the query
  // has to wait.
  const current = await screen.findByRole('radio', {checked: true});
  expect(current).toHaveTextContent('功能测试___Chinese mainland');

  fireEvent.press(current);
  // Can be checked at once, because the page returns before its first `await` if the key is
  // unchanged.
  expect(restartApp).not.toHaveBeenCalled();

  fireEvent.press(screen.getByText(/灰度环境/));
  await waitFor(() => expect(restartApp).toHaveBeenCalledTimes(1));
  expect(await loadDataAsync(Storage.API)).toBe('Pre');
});

// The account type serves as a control value: it shows that the deletion is limited to the listed
// flags.
test('clearCachedFlags deletes the data centre, but not the type of the signed-in account', async () => {
  await saveDataAsync(Storage.LOGIN_INFO_DATA_CENTER, 'FOREIGN_1');
  await saveDataAsync(Storage.LOGIN_ACCOUNT_TYPE, {key: 'B'});
  await clearCachedFlags();
  expect(await loadDataAsync(Storage.LOGIN_INFO_DATA_CENTER)).toBeNull();
  expect(await loadDataAsync(Storage.LOGIN_ACCOUNT_TYPE)).toEqual({key: 'B'});
});
