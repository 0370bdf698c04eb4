import type {Navigation} from '@/common/navigation/rootStack';
import {navigateByMerge} from '@/foundation/platform/navigation';
import type {DeviceId, RawDeviceType} from '@/store/records/deviceRecord';
import type {PlantId} from '@/store/records/plantListRecord';
import {checkDeviceIsSupportHome} from './deviceTypes';

/** The route parameters of the home page and the detail page of a device. */
export type DevicePageParams = {
  plantId?: PlantId;
  siteId?: PlantId;
  systemId?: PlantId;
  deviceId: DeviceId;
  deviceName?: string;
  deviceType?: RawDeviceType;
  /** W. Shown until the device is loaded. */
  generationPower?: number | string | null;
  /** Production of today, in kWh. Shown until the device is loaded. */
  generationEnergy?: number | string | null;
  /** The tab that the detail page shows first. */
  initTab?: 'realTime' | 'alarm' | 'linkInfo';
  /** Shows the tab with the connected devices first, if there is one. */
  showSubDevice?: boolean;
  /** True if the connected devices cannot be opened. */
  subDevicePressDisable?: boolean;
};

/** Opens the home page of a device if its type has one, otherwise its detail page. */
export function jumpToDeviceHomeOrDetailPage({
  navigation,
  push = false,
  ...params
}: DevicePageParams & {navigation: Navigation; push?: boolean}) {
  const name = checkDeviceIsSupportHome(params.deviceType) ? 'DeviceHomePage' : 'DeviceDetailPage';
  if (push) navigation.push(name, params);
  else navigateByMerge(navigation, name, params);
}
