/** The statistics behind the overview: one function for each endpoint, each answering as the client does. */
import {getDeviceLibraryCardData} from '@/domain/devices/services/deviceService';

export * from './plantStatistics';
export * from './workOrderStatistics';

export const getDeviceCountInfo = ({
  deviceType = '',
  timezone,
}: {deviceType?: string | number; timezone?: string} = {}) =>
  getDeviceLibraryCardData({deviceType, timezone});
