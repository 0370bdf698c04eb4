/*
 * Makes each write to the storage fail, presses the button and expects the consent flag to be
 * cleared all the same. No token is set up, so this covers the branch of `ConsentDialog` that
 * clears the flag itself.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import {fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {UPDATE_COMMON} from '@/store/actionTypes';
import {createTestStore} from '@/testing/testStore';
import {StartUpDialogs} from './StartUpDialogs';

test('the agreement dialog closes after "Agree", even if the agreement cannot be stored', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  jest.spyOn(AsyncStorage, 'setItem').mockRejectedValue(new Error('The storage is full.'));
  const store = createTestStore();
  store.dispatch({type: UPDATE_COMMON, payload: {canShowPrivacyPolicy: true}});
  render(
    <Provider store={store}>
      <StartUpDialogs />
    </Provider>,
  );
  fireEvent.press(screen.getByRole('button', {name: 'Agree and continue'}));
  // The handler awaits the token and a write before it dispatches, so the flag changes only after
  // the press has returned.
  await waitFor(() => expect(store.getState().common.canShowPrivacyPolicy).toBe(false));
});
