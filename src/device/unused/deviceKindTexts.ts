/** What a device is called, for those who know in which form its kind is written. */
import {getDeviceTypeDesc, parseDeviceTypeByKey, parseDeviceTypeByType} from '@/domain/devices/deviceKinds';
import type {DeviceKind} from '@/store/records/deviceRecord';

export const parseDeviceTypeDescByKey = (key: DeviceKind): string =>
  getDeviceTypeDesc(parseDeviceTypeByKey(key));

export const parseDeviceTypeDescByType = (type: DeviceKind): string =>
  getDeviceTypeDesc(parseDeviceTypeByType(type));
