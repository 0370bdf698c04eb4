/** Opens an alert from a list, for those who may see it whole. */
import type {Navigation} from '@/common/navigation/rootStack';
import {AlarmModuleType, type AlarmModuleTypeItem} from '@/foundation/enums';
import {checkAlertIsCanViewDetail} from '@/rights/alertRights';
import {useRequiredRight} from '@/rights/useRequiredRight';
import type {DeviceId} from '@/store/records/deviceRecord';
import type {PlantId} from '@/store/records/plantListRecord';
import type {AlertId, AlertRecord, RuleId} from './alertService';

/** What an alert is opened with. All but its id can be missing, and comes with the alert. */
export type AlarmDetailParams = {
  /** Where it is opened from: the `type` of an `AlarmModuleType`. */
  type?: string;
  alertId?: AlertId;
  alertName?: string | null;
  timeZone?: string | null;
  plantId?: PlantId | null;
  deviceId?: DeviceId | null;
  ruleId?: RuleId | null;
  productId?: number | string | null;
};

type Opener = {
  from?: AlarmModuleTypeItem;
  /** For an alert that names no time zone of its own. */
  zone?: string | null;
};

/** Alerts may lie one above the other: through a device one comes from one of them to the next. */
export function useOpenAlert(
  navigation: Pick<Navigation, 'push'>,
  {from = AlarmModuleType.ALERT, zone}: Opener = {},
) {
  const mayOpen = useRequiredRight(checkAlertIsCanViewDetail);

  return ({id, alertName, stationId, ruleId, deviceId, timezone}: AlertRecord) => {
    if (!mayOpen()) return;
    navigation.push('AlarmDetailPage', {
      type: from.type,
      alertId: id,
      alertName,
      plantId: stationId,
      ruleId,
      deviceId,
      timeZone: timezone || zone,
    });
  };
}
