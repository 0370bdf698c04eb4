/** Opens the page of a device from a list, for those who may see it. */
import type {Navigation} from '@/common/navigation/rootStack';
import {checkDeviceIsCanViewDetail} from '@/rights/deviceRights';
import {useRequiredRight} from '@/rights/useRequiredRight';
import {shownNameOf, type ListedDevice} from './listedDevice';
import {jumpToDeviceHomeOrDetailPage} from './openDevice';

export function useOpenDevice(navigation: Navigation) {
  const mayOpen = useRequiredRight(checkDeviceIsCanViewDetail);

  return (device: ListedDevice) => {
    if (!mayOpen()) return;
    const {deviceId, plantId, systemId, kind, generationPower, generationEnergy} = device;
    jumpToDeviceHomeOrDetailPage({
      navigation,
      plantId,
      siteId: plantId,
      systemId,
      deviceId,
      deviceName: shownNameOf(device),
      deviceType: kind,
      generationPower,
      generationEnergy,
    });
  };
}
