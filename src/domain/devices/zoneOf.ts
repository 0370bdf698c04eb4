/** The time zone whose clocks the times of a device are shown on. Devices that know none are China's. */
import type {DeviceDetail} from '@/store/records/deviceRecord';

export const zoneOf = (device: Pick<DeviceDetail, 'timeZone'> | null | undefined): string =>
  device?.timeZone || 'PRC';
