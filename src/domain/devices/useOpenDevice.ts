/*
 * Checks the permission at the moment of the tap, then hands the fields of the device over to the
 * function that chooses and opens its page.
 */
import type {Navigation} from '@/common/navigation/rootStack';
import {checkDeviceIsCanViewDetail} from '@/rights/deviceRights';
import {usePermissionCheck} from '@/rights/usePermissionCheck';
import {getDeviceDisplayName, type ListedDevice} from './listedDevice';
import {jumpToDeviceHomeOrDetailPage} from './openDevice';

/** Returns a function that opens the page of a device, if the user has the permission. */
export function useOpenDevice(navigation: Navigation) {
  const mayOpen = usePermissionCheck(checkDeviceIsCanViewDetail);

  // Without the permission nothing is opened. The plant goes along twice, as `plantId` and as
  // `siteId`, and stays undefined in both if the device has none.
  return (device: ListedDevice) => {
    if (!mayOpen()) return;
    const {deviceId, plantId, systemId, kind, generationPower, generationEnergy} = device;
    jumpToDeviceHomeOrDetailPage({
      navigation,
      plantId,
      siteId: plantId,
      systemId,
      deviceId,
      deviceName: getDeviceDisplayName(device),
      deviceType: kind,
      generationPower,
      generationEnergy,
    });
  };
}
