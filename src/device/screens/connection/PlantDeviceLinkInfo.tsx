/** The connections of one device, opened from its row in a list. */
import type {ScreenProps} from '@/common/navigation/rootStack';
import type {DevicePageParams} from '@/domain/devices/openDevice';
import {DeviceConnectionView} from './DeviceConnectionView';

type LinkParams = Pick<DevicePageParams, 'deviceId' | 'plantId' | 'systemId'>;

export const PlantDeviceLinkInfo = ({navigation, route}: ScreenProps<LinkParams>) => {
  const {deviceId, ...place} = route.params;
  return <DeviceConnectionView {...{navigation, deviceId, place}} subDevicePressDisable />;
};
