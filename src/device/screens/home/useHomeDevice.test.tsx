/*
 * Runs useHomeDevice against a store with the real effects and served answers. It covers two pages
 * that are open at once, and a reload after some of the requests have failed.
 */
import {act, renderHook} from '@testing-library/react-native';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import {deviceChartEffects} from '@/device/effects/deviceChartEffects';
import {deviceDetailEffects} from '@/device/effects/deviceDetailEffects';
import {plantRecordEffects} from '@/plant/effects/plantRecordEffects';
import {checkPlantIsCanEditDevice} from '@/rights/plantRights';
import {serve, settle, startStore} from '@/testing/testStore';
import {useHomeDevice} from './useHomeDevice';

/**
 * The store outlives each test, so what one test loads may still be present in the next.
 */
const store = startStore(deviceChartEffects, deviceDetailEffects, plantRecordEffects);
const wrapper = ({children}: {children: ReactNode}) => <Provider store={store as never}>{children}</Provider>;
const open = (deviceId: number) => renderHook(() => useHomeDevice({deviceId, plantId: 7}), {wrapper}).result;

/**
 * Gives each device its own serial number, such as A1 for 1, by which the pages are told apart.
 * Without a serial number the hook would not ask for the device code at all.
 */
const device = (deviceId: number) => ({deviceId, deviceSn: `A${deviceId}`, productId: 3, siteId: 7});

test('a page keeps its device while another one is open above it', async () => {
  serve({'v3/detail': device(1)});
  const below = open(1);
  await act(settle);
  serve({'v3/detail': device(2)});
  const above = open(2);
  await act(settle);
  // Both pages are read only after the second has loaded, which is when it could have replaced the
  // device of the first.
  expect([below, above].map(({current}) => current.device?.deviceSn)).toEqual(['A1', 'A2']);
});

test('what could not be found out when the page opened is there after a refresh', async () => {
  const answers = {'v3/detail': device(1), 'get-device-code': 500, '/station/7': 500};
  serve(answers);
  const page = open(1);
  const allowed = () => [page.current.isControllable, page.current.may(checkPlantIsCanEditDevice)];
  await act(settle);
  // The device itself has loaded here, so only the two failed requests can cause these refusals.
  expect(allowed()).toEqual([false, false]);

  serve({...answers, 'get-device-code': {supportControl: true}, '/station/7': {id: 7}});
  act(() => page.current.reload());
  await act(settle);
  expect(allowed()).toEqual([true, true]);
});
