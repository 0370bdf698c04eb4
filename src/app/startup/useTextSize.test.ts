/*
 * Drives `useTextSize` with fake timers and a mocked `restartApp`. The stored text size links the
 * steps: it outlives the unmounting of the hook, as it would a real restart, and decides whether
 * the same size may cause another one.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import {act, renderHook} from '@testing-library/react-native';
import {Dimensions} from 'react-native';
import {restartApp} from '@/foundation/platform/restart';
import {fontScale as measuredSize} from '@/theme/screen';
import {useTextSize} from './useTextSize';

jest.mock('@/foundation/platform/restart');

beforeEach(() => jest.useFakeTimers());

const choose = (fontScale: number) =>
  act(async () => {
    Dimensions.set({window: {...Dimensions.get('window'), fontScale}, screen: Dimensions.get('screen')});
    await jest.advanceTimersByTimeAsync(300);
  });
const rest = () => act(() => jest.advanceTimersByTimeAsync(1000));
const start = async () => {
  // Begins with the measured size, for which the hook sets no timer.
  await choose(measuredSize);
  const program = renderHook(useTextSize);
  await rest();
  return program;
};

test('another text size starts the application anew, once, when it has been chosen', async () => {
  const program = await start();
  expect(restartApp).not.toHaveBeenCalled();
  await choose(measuredSize * 1.2);
  // The hook waits 500 ms, but `choose` lets only 300 ms pass, so this choice replaces the
  // previous one before it takes effect.
  await choose(measuredSize * 1.3);
  await rest();
  expect(restartApp).toHaveBeenCalledTimes(1);

  // A phone that reports its size only after the start would do so for ever.
  program.unmount();
  await start();
  await choose(measuredSize * 1.3);
  await rest();
  expect(restartApp).toHaveBeenCalledTimes(1);
});

test('a size that a new start has brought can be chosen again later', async () => {
  await AsyncStorage.setItem('restarted_for_text_size', String(measuredSize));
  const program = await start();
  program.unmount();
  expect(await AsyncStorage.getItem('restarted_for_text_size')).toBeNull();
});
