/*
 * Changes the font scale that React Native reports, and counts the calls of the mocked
 * `restartApp`. Fake timers drive the delay of 500 ms: `setTextSize` advances by only 300 ms, and
 * `waitForRestart` by enough to let the restart happen.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import {act, renderHook} from '@testing-library/react-native';
import {Dimensions} from 'react-native';
import {restartApp} from '@/foundation/platform/restart';
import {systemFontScale as measuredSize} from '@/theme/screen';
import {useRestartOnTextSizeChange} from './useRestartOnTextSizeChange';

jest.mock('@/foundation/platform/restart');

beforeEach(() => jest.useFakeTimers());

const setTextSize = (fontScale: number) =>
  act(async () => {
    Dimensions.set({window: {...Dimensions.get('window'), fontScale}, screen: Dimensions.get('screen')});
    await jest.advanceTimersByTimeAsync(300);
  });
const waitForRestart = () => act(() => jest.advanceTimersByTimeAsync(1000));
const start = async () => {
  await setTextSize(measuredSize);
  const app = renderHook(useRestartOnTextSizeChange);
  await waitForRestart();
  return app;
};

test('the application restarts only once for a new text size', async () => {
  const app = await start();
  expect(restartApp).not.toHaveBeenCalled();
  await setTextSize(measuredSize * 1.2);
  // Arrives 300 ms after the first change and cancels its timer, so only the factor 1.3 is stored
  // and causes a restart.
  await setTextSize(measuredSize * 1.3);
  await waitForRestart();
  expect(restartApp).toHaveBeenCalledTimes(1);

  // After the restart, the phone reports the same text size again. This must not cause another restart.
  app.unmount();
  await start();
  // The stored size equals this one, so `restartFor` returns early.
  await setTextSize(measuredSize * 1.3);
  await waitForRestart();
  expect(restartApp).toHaveBeenCalledTimes(1);
});

test('the application can restart again for a text size that the previous restart has applied', async () => {
  // Imitates a restart that has worked: the stored size equals the measured one, so mounting the
  // hook removes it.
  await AsyncStorage.setItem('restarted_for_text_size', String(measuredSize));
  const app = await start();
  app.unmount();
  expect(await AsyncStorage.getItem('restarted_for_text_size')).toBeNull();
});
