/*
 * Plays through a slow response with fake timers: the list returns unmarked after the timeout, and
 * the answer that arrives later reaches the mounted hook as an event.
 */
import {act, renderHook} from '@testing-library/react-native';
import {loadRemoteControlSupport, useDelayedRemoteControlSupport} from './remoteControlSupport';
import {getDeviceRemoteControlStatus} from './services/deviceCapabilities';

jest.mock('./services/deviceCapabilities');

test('a device list offers remote control only after a slow response has confirmed that the devices support it', async () => {
  jest.useFakeTimers();
  let respond = (_: object) => {};
  jest
    .mocked(getDeviceRemoteControlStatus)
    .mockReturnValue(new Promise(resolve => (respond = resolve as typeof respond)));
  // The hook must be mounted before the response arrives, because the event only reaches listeners
  // that are already subscribed.
  const mark = renderHook(() => useDelayedRemoteControlSupport()).result;

  const models: {productId: number; isRemoteControlEnable?: boolean}[] = [{productId: 1}, {productId: 2}];
  const listed = loadRemoteControlSupport(models);
  await jest.advanceTimersByTimeAsync(5000);
  const devices = await listed;
  // Reads `mark.current` on each call, since the late response rerenders the hook and returns a
  // new function.
  const controllable = () => devices.map(device => mark.current(device).isRemoteControlEnable);
  expect(controllable()).toEqual([false, false]);
  await act(async () => respond({status: true, data: {1: '1', 2: '0'}}));
  expect(controllable()).toEqual([true, false]);
});
