import type {ScreenProps} from '@/common/navigation/rootStack';
import type {DevicePageParams} from '@/domain/devices/openDevice';
import {DeviceConnectionView} from './DeviceConnectionView';

type LinkParams = Pick<DevicePageParams, 'deviceId' | 'plantId' | 'systemId'>;

/** A page with the devices that a device is connected to. Opened from the menu of a device. */
export const PlantDeviceLinkInfo = ({navigation, route}: ScreenProps<LinkParams>) => {
  const {deviceId, ...plantIds} = route.params;
  return <DeviceConnectionView {...{navigation, deviceId, plantIds}} subDevicePressDisable />;
};
