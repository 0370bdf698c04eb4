import type {DeviceDetail} from '@/store/records/deviceRecord';

/** Returns the time zone in which the times of a device are shown. The default is that of China. */
export const getDeviceTimeZone = (device: Pick<DeviceDetail, 'timeZone'> | null | undefined): string =>
  device?.timeZone || 'PRC';
