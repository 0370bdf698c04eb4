/** Fetches alerts for the screens that show them. Only ids of rules are kept. */
import type {FromScreen} from '@/common/effects/answer';
import {loading, operation} from '@/common/effects/operation';
import {
  getDeviceAlertDetail2,
  getDeviceAlertDistribution,
  getDeviceAlertList2,
  getOspraAlertRuleIdList,
  getPlantAlertDistribution,
  getPlantAlertList2,
  getStationAlertRuleIdList,
} from '@/domain/alerts/alertService';
import type {Action} from '@/store/action';
import {
  REQUEST_ALERT_DETAIL_INFO,
  REQUEST_DEVICE_ALERT_LIST,
  REQUEST_DEVICE_ALERT_TIMELINE,
  REQUEST_OSPRA_ALERT_RULE_ID_LIST,
  REQUEST_PLANT_ALERT_LIST,
  REQUEST_PLANT_ALERT_RULE_ID_LIST,
  REQUEST_PLANT_ALERT_TIMELINE,
  UPDATE_ALERT,
} from '@/store/actionTypes';
import {every} from '@/store/effects/bindings';
import {withLoading} from '@/store/effects/loading';
import {call, put} from '@/store/effects/saga';
import type {PlantId} from '@/store/plantListRecord';

export function* requestOspraAlertRuleIdList({
  payload: {goNextCallback, isShowLoading} = {},
}: Action<FromScreen<string[]> | undefined>) {
  const {status = false, data} = yield* withLoading(isShowLoading, () => call(getOspraAlertRuleIdList));
  if (status) yield* put({type: UPDATE_ALERT, payload: {ruleIdList: data}});
  goNextCallback?.(status, data);
}

/** The plant list keeps which rules are active at its plants. */
export function* getPlantAlerRuleIdList({payload}: Action<{stationIds: PlantId[]}>) {
  const {status, data} = yield* call(getStationAlertRuleIdList, payload);
  if (status) yield* put({type: 'savePlantAlertCodeList', payload: data});
}

export const alertEffects = {
  [REQUEST_PLANT_ALERT_LIST]: every(loading(getPlantAlertList2)),
  [REQUEST_DEVICE_ALERT_LIST]: every(loading(getDeviceAlertList2)),
  [REQUEST_ALERT_DETAIL_INFO]: every(operation(getDeviceAlertDetail2)),
  [REQUEST_PLANT_ALERT_TIMELINE]: every(operation(getPlantAlertDistribution)),
  [REQUEST_DEVICE_ALERT_TIMELINE]: every(operation(getDeviceAlertDistribution)),
  [REQUEST_OSPRA_ALERT_RULE_ID_LIST]: requestOspraAlertRuleIdList,
  [REQUEST_PLANT_ALERT_RULE_ID_LIST]: getPlantAlerRuleIdList,
};
