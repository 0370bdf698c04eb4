/** Opens a device from any list: on its home page if its kind has one, else on the page of its values. */
import type {Navigation} from '@/common/navigation/rootStack';
import {navigateByMerge} from '@/foundation/platform/navigation';
import type {DeviceId, DeviceKind} from '@/store/records/deviceRecord';
import type {PlantId} from '@/store/records/plantListRecord';
import {checkDeviceIsSupportHome} from './deviceKinds';

/** What a device page is opened with. */
export type DevicePageParams = {
  plantId?: PlantId;
  siteId?: PlantId;
  systemId?: PlantId;
  deviceId: DeviceId;
  deviceName?: string;
  deviceType?: DeviceKind;
  /** W, known before the device has been asked. */
  generationPower?: number | string | null;
  /** kWh of today, likewise. */
  generationEnergy?: number | string | null;
  /** The tab that the page of the values opens on. */
  initTab?: 'realTime' | 'alarm' | 'linkInfo';
  /** Shows what hangs on a data logger, and whether it leads on. */
  showSubDevice?: boolean;
  subDevicePressDisable?: boolean;
};

export function jumpToDeviceHomeOrDetailPage({
  navigation,
  push = false,
  ...params
}: DevicePageParams & {navigation: Navigation; push?: boolean}) {
  const name = checkDeviceIsSupportHome(params.deviceType) ? 'DeviceHomePage' : 'DeviceDetailPage';
  if (push) navigation.push(name, params);
  else navigateByMerge(navigation, name, params);
}
