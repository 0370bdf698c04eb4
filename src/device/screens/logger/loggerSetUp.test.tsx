/*
 * Checks the order in which `useNativeLoggerScreens` hands its arguments to the native functions.
 * Each row of the table names a function of the hook, the native function it must reach and the
 * expected list, and the rows depend on the platform. The test grants the permissions, stores a
 * token, mocks the device response and dispatches the user id before it renders the hook. It then
 * compares the list recorded in `nativeScreenArguments`.
 */
import {act, renderHook, waitFor} from '@testing-library/react-native';
import type {ReactNode} from 'react';
import {Platform} from 'react-native';
import {Provider} from 'react-redux';
import * as permissions from '@/common/phone/permissions';
import {deviceDetailEffects} from '@/device/effects/deviceDetailEffects';
import {useNativeLoggerScreens} from '@/domain/devices/useNativeLoggerScreens';
import {nativeScreenArguments} from '@/foundation/platform/nativeModules';
import {saveToken} from '@/foundation/storage/tokens';
import {UPDATE_MINE_INFO} from '@/store/actionTypes';
import {createTestStore, mockResponses} from '@/testing/testStore';

jest.mock('@/common/phone/permissions');

const sn = '2711110001';
const token = 'bearer abc';
/**
 * Accepts any string that starts with `http`, so a token such as `bearer abc` in this place still
 * fails the test.
 */
const host = expect.stringMatching(/^http/);

type Call = ['openWifiConfiguration' | 'openLocalMode', string, unknown[]];

/**
 * On iOS the token comes before the host in `configLogger` but after it in
 * `addLocalControlWithSn`. The default rows have the host first in both functions.
 */
const calls = Platform.select<Call[]>({
  ios: [
    [
      'openWifiConfiguration',
      'configLogger',
      [sn, '2.4G', 'H1', 'F2', 'M3', 'smartblelink', '', 'en', '7', token, host, []],
    ],
    ['openLocalMode', 'addLocalControlWithSn', [sn, '', '5', 'en', host, '7', token]],
  ],
  default: [
    [
      'openWifiConfiguration',
      'startConfig',
      [sn, 'COLLECTOR', '2.4G', 'smartblelink', 'M3', 'H1', 'F2', 'en', '7', host, token, []],
    ],
    ['openLocalMode', 'startLocalMode', [sn, 'COLLECTOR', '5', 'en', '7', host, token]],
  ],
});

test.each(calls)(
  'the function %s passes its arguments to the native function %s in the right order',
  async (...call) => {
    const [open, nativeFunction, expected] = call;
    jest.mocked(permissions.checkAndRequestPermissionForBluetooth).mockResolvedValue(true);
    jest.mocked(permissions.checkAndRequestPermissionForWifi).mockResolvedValue(true);
    await saveToken({token_type: 'bearer', access_token: 'abc'});
    // The model, hardware and firmware values differ from each other, so two swapped arguments
    // cannot go unnoticed.
    mockResponses({
      [`/config/open/device/${sn}`]: {
        deviceSn: sn,
        deviceType: 99,
        model: 'M3',
        hardwareVersion: 'H1',
        initFirmwareVersion: 'F2',
        networkingConfig: 4,
        wifiFrequency: '2.4G',
        localCommMode: '5',
      },
    });
    const store = createTestStore(deviceDetailEffects);
    store.dispatch({type: UPDATE_MINE_INFO, payload: {userInfo: {id: 7}}});
    const {result} = renderHook(() => useNativeLoggerScreens({isFocused: () => true}), {
      wrapper: ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>,
    });

    act(() => result.current[open]({deviceSn: sn}));
    // The arguments are recorded only after asynchronous work, so the test waits for the
    // function's name to appear as a key.
    await waitFor(() => expect(nativeScreenArguments).toHaveProperty(nativeFunction));
    expect(nativeScreenArguments[nativeFunction]).toEqual(expected);
  },
);
