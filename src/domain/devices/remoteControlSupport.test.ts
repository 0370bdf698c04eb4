import {act, renderHook} from '@testing-library/react-native';
import {addRemoteControlSupport, useDelayedRemoteControlSupport} from './remoteControlSupport';
import {getDeviceRemoteControlStatus} from './services/deviceCapabilities';

jest.mock('./services/deviceCapabilities');

test('lists the devices without remote control if its request is slow, and adds it when the response arrives', async () => {
  jest.useFakeTimers();
  let respond = (_: object) => {};
  jest
    .mocked(getDeviceRemoteControlStatus)
    .mockReturnValue(new Promise(resolve => (respond = resolve as typeof respond)));
  const mark = renderHook(() => useDelayedRemoteControlSupport()).result;

  const models: {productId: number; isRemoteControlEnable?: boolean}[] = [{productId: 1}, {productId: 2}];
  const listed = addRemoteControlSupport(models);
  await jest.advanceTimersByTimeAsync(5000);
  const devices = await listed;
  const controllable = () => devices.map(device => mark.current(device).isRemoteControlEnable);
  expect(controllable()).toEqual([false, false]);
  await act(async () => respond({status: true, data: {1: '1', 2: '0'}}));
  expect(controllable()).toEqual([true, false]);
});
