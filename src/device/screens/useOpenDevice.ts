/** Opens the page of a device from a list, for those who may see it. */
import type {Navigation} from '@/common/navigation/rootStack';
import {checkDeviceIsCanViewDetail} from '@/device/deviceRights';
import {shownNameOf, type ListedDevice} from '@/device/listedDevice';
import {jumpToDeviceHomeOrDetailPage} from '@/device/openDevice';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import {useAppSelector} from '@/store/hooks';

/**
 * The returned function checks the accountType and codeList of the render that created it. A
 * component that keeps an old copy would go on checking old rights.
 */
export function useOpenDevice(navigation: Navigation) {
  const {accountType, codeList} = useAppSelector(state => state.permissionInfo);

  return (device: ListedDevice) => {
    // The check comes before any navigation, so a refused user stays on the list and sees only the
    // toast.
    if (!checkDeviceIsCanViewDetail(accountType, codeList)) {
      showToast(i18nt('no_permission_to_access'));
      return;
    }
    const {deviceId, plantId, systemId, kind, roleCode, entityRel, generationPower, generationEnergy} =
      device;
    // The plant's ID fills both plantId and siteId, and kind is handed over as deviceType.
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
