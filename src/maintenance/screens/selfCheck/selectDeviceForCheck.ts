import type {Navigation} from '@/common/navigation/rootStack';
import type {ListedDevice} from '@/domain/devices/listedDevice';
import {navigateByMerge} from '@/foundation/platform/navigation';

/** Returns to the self-check page and adds the selected device there. */
export function selectDeviceForCheck(navigation: Navigation, device: ListedDevice) {
  // A second tap while the page closes would add another device.
  if (navigation.isFocused()) navigateByMerge(navigation, 'ItalyCheckPage', {post: device});
}
