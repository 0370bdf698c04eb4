/** Functions that return the name of a device type from its key, such as "INVERTER", or from its number. */
import {getDeviceTypeDesc, parseDeviceTypeByKey, parseDeviceTypeByType} from '@/domain/devices/deviceKinds';
import type {DeviceKind} from '@/store/records/deviceRecord';

export const parseDeviceTypeDescByKey = (key: DeviceKind): string =>
  getDeviceTypeDesc(parseDeviceTypeByKey(key));

export const parseDeviceTypeDescByType = (type: DeviceKind): string =>
  getDeviceTypeDesc(parseDeviceTypeByType(type));
