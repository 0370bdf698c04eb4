/** Functions that return the name of a device type from its key, such as "INVERTER", or from its number. */
import {getDeviceTypeDesc, parseDeviceTypeByKey, parseDeviceTypeByType} from '@/domain/devices/deviceTypes';
import type {RawDeviceType} from '@/store/records/deviceRecord';

export const parseDeviceTypeDescByKey = (key: RawDeviceType): string =>
  getDeviceTypeDesc(parseDeviceTypeByKey(key));

export const parseDeviceTypeDescByType = (type: RawDeviceType): string =>
  getDeviceTypeDesc(parseDeviceTypeByType(type));
