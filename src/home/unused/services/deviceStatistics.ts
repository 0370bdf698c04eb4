/** How many devices of a kind an organisation keeps in its library. */
import {getDeviceLibraryCardData} from '@/domain/devices/services/deviceService';

export const getDeviceCountInfo = ({
  deviceType = '',
  timezone,
}: {deviceType?: string | number; timezone?: string} = {}) =>
  getDeviceLibraryCardData({deviceType, timezone});
