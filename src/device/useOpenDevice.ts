/** Opens the page of a device from a list, for those who may see it. */
import type {Navigation} from '@/common/navigation/rootStack';
import {checkDeviceIsCanViewDetail} from '@/device/deviceRights';
import {shownNameOf, type ListedDevice} from '@/device/listedDevice';
import {jumpToDeviceHomeOrDetailPage} from '@/device/openDevice';
import {useRequiredRight} from '@/organisation/useRequiredRight';

export function useOpenDevice(navigation: Navigation) {
  // The hook has to be called during render, but the check itself runs at each call of the
  // returned function.
  const mayOpen = useRequiredRight(checkDeviceIsCanViewDetail);

  return (device: ListedDevice) => {
    // A refusal ends here without navigation, and this function adds no message of its own.
    if (!mayOpen()) return;
    const {deviceId, plantId, systemId, kind, roleCode, entityRel, generationPower, generationEnergy} =
      device;
    // A device names its plant once, as plantId; the target page also gets it as siteId.
    jumpToDeviceHomeOrDetailPage({
      navigation,
      plantId,
      siteId: plantId,
      systemId,
      deviceId,
      deviceName: shownNameOf(device),
      deviceType: kind,
      roleCode,
      entityRel,
      generationPower,
      generationEnergy,
    });
  };
}
