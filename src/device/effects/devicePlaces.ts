/**
 * The two places that the store has for an open device: a home page and a detail page can lie one above the other.
 * Several pages of each kind can be open as well; the one opened last has the place.
 */
import {RESET_DEVICE_DATA, RESET_DEVICE_DATA_NOT_HOME, UPDATE_DEVICE} from '@/store/actionTypes';
import type {DeviceId} from '@/store/deviceRecord';
import {put, select, type SagaGenerator} from '@/store/effects/saga';
import {whileOpen} from '@/store/effects/whileOpen';

const places = {
  home: {
    owner: 'homeDeviceId',
    record: 'deviceHome',
    code: 'homeDeviceCode',
    gateway: 'homeGatewayConfigInfo',
    reset: RESET_DEVICE_DATA,
  },
  detail: {
    owner: 'detailDeviceId',
    record: 'deviceDetail',
    code: 'deviceCode',
    gateway: 'gatewayConfigInfo',
    reset: RESET_DEVICE_DATA_NOT_HOME,
  },
} as const;

export const placeOf = (isHome = false) => (isHome ? places.home : places.detail);

/** Takes the place for a device. What another one has left there goes. */
export function* takePlace(deviceId: DeviceId, isHome?: boolean): SagaGenerator<void> {
  const {owner, reset} = placeOf(isHome);
  const present = yield* select(({deviceModule}) => deviceModule[owner]);
  if (String(present) === String(deviceId)) return;
  yield* put({type: reset});
  yield* put({type: UPDATE_DEVICE, payload: {[owner]: deviceId}});
}

/** The answer counts while the device has the place. */
export const whileInPlace = <Answer>(
  isHome: boolean | undefined,
  ask: () => Promise<Answer> | SagaGenerator<Answer>,
) => whileOpen(() => select(({deviceModule}) => deviceModule[placeOf(isHome).owner]), ask);
