import {getDeviceLibraryCardData} from '@/domain/devices/services/deviceService';

/** Returns how many devices of a type an organisation has in its device library. */
export const getDeviceCountInfo = ({
  deviceType = '',
  timezone,
}: {deviceType?: string | number; timezone?: string} = {}) =>
  getDeviceLibraryCardData({deviceType, timezone});
