/*
 * Runs useDeviceHomeData against a test store with the real effects and mocked responses. The
 * tests check that two open pages keep their own devices, and that a reload repeats the requests
 * that failed and not just the one for the device.
 */
import {act, renderHook} from '@testing-library/react-native';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import {deviceChartEffects} from '@/device/effects/deviceChartEffects';
import {deviceDetailEffects} from '@/device/effects/deviceDetailEffects';
import {plantRecordEffects} from '@/plant/effects/plantRecordEffects';
import {checkPlantIsCanEditDevice} from '@/rights/plantRights';
import {createTestStore, mockResponses, waitForPromises} from '@/testing/testStore';
import {useDeviceHomeData} from './useDeviceHomeData';

/**
 * Both tests share this store, so records loaded by the first one may still be there in the
 * second.
 */
const store = createTestStore(deviceChartEffects, deviceDetailEffects, plantRecordEffects);
const wrapper = ({children}: {children: ReactNode}) => <Provider store={store as never}>{children}</Provider>;
const openPage = (deviceId: number) =>
  renderHook(() => useDeviceHomeData({deviceId, plantId: 7}), {wrapper}).result;

/**
 * The serial number is needed because the hook requests the device code only once it has one.
 * `siteId` equals the plant ID given to the page, so the plant stays the same after loading.
 */
const createDevice = (deviceId: number) => ({deviceId, deviceSn: `A${deviceId}`, productId: 3, siteId: 7});

test('the home page of a device keeps its data while that of another device is open on top of it', async () => {
  mockResponses({'v3/detail': createDevice(1)});
  const firstPage = openPage(1);
  await act(waitForPromises);
  mockResponses({'v3/detail': createDevice(2)});
  // The first page stays mounted, so it would show A2 here if the pages shared one record.
  const secondPage = openPage(2);
  await act(waitForPromises);
  expect([firstPage, secondPage].map(({current}) => current.device?.deviceSn)).toEqual(['A1', 'A2']);
});

test('refreshing the home page of a device loads permissions and remote control support that failed to load before', async () => {
  const responses = {'v3/detail': createDevice(1), 'get-device-code': 500, '/station/7': 500};
  mockResponses(responses);
  const page = openPage(1);
  const getPermissions = () => [page.current.isControllable, page.current.may(checkPlantIsCanEditDevice)];
  await act(waitForPromises);
  // Failed requests must read as not permitted, not as undefined.
  expect(getPermissions()).toEqual([false, false]);

  // The later keys replace the two errors of 500, while the response for the device stays the
  // same.
  mockResponses({...responses, 'get-device-code': {supportControl: true}, '/station/7': {id: 7}});
  act(() => page.current.reload());
  await act(waitForPromises);
  expect(getPermissions()).toEqual([true, true]);
});
