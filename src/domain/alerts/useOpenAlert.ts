import type {Navigation} from '@/common/navigation/rootStack';
import {AlarmModuleType, type AlarmModuleTypeItem} from '@/foundation/enums';
import {checkAlertIsCanViewDetail} from '@/rights/alertRights';
import {usePermissionCheck} from '@/rights/usePermissionCheck';
import type {DeviceId} from '@/store/records/deviceRecord';
import type {PlantId} from '@/store/records/plantListRecord';
import type {AlertId, AlertRecord, RuleId} from './alertService';

/**
 * The route parameters of an alert's page. Only `alertId` is needed: the loaded alert also contains the name and the
 * ids, and the time zone has a default.
 */
export type AlarmDetailParams = {
  /** The part of the app that opens the page: the `type` of an `AlarmModuleType`. */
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
  /** Used for alerts without a time zone. */
  zone?: string | null;
};

/**
 * Returns a function that opens the page of an alert, if the user has the permission. It uses `push`, because the
 * user can go from an alert to its device and from there to another alert.
 */
export function useOpenAlert(
  navigation: Pick<Navigation, 'push'>,
  {from = AlarmModuleType.ALERT, zone}: Opener = {},
) {
  const mayOpen = usePermissionCheck(checkAlertIsCanViewDetail);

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
