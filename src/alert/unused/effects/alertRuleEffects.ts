import type {WithCallback} from '@/common/effects/results';
import {getOspraAlertRuleIdList, getStationAlertRuleIdList} from '@/domain/alerts/alertService';
import type {Action} from '@/store/action';
import {
  REQUEST_OSPRA_ALERT_RULE_ID_LIST,
  REQUEST_PLANT_ALERT_RULE_ID_LIST,
  UPDATE_ALERT,
} from '@/store/actionTypes';
import {call, put} from '@/store/effects/saga';
import {withLoadingOverlay} from '@/store/effects/withLoadingOverlay';
import type {PlantId} from '@/store/records/plantListRecord';

export function* requestOspraAlertRuleIdList({
  payload: {goNextCallback, isShowLoading} = {},
}: Action<WithCallback<string[]> | undefined>) {
  const {status = false, data} = yield* withLoadingOverlay(isShowLoading, () =>
    call(getOspraAlertRuleIdList),
  );
  if (status) yield* put({type: UPDATE_ALERT, payload: {ruleIdList: data}});
  goNextCallback?.(status, data);
}

/** Loads the alert rules that currently have an active alert, grouped by plant, and stores them for the plant list. */
export function* getPlantAlerRuleIdList({payload}: Action<{stationIds: PlantId[]}>) {
  const {status, data} = yield* call(getStationAlertRuleIdList, payload);
  if (status) yield* put({type: 'savePlantAlertCodeList', payload: data});
}

/** Handlers that load the alert rules with active alerts. No screen dispatches these actions yet. */
export const alertRuleEffects = {
  [REQUEST_OSPRA_ALERT_RULE_ID_LIST]: requestOspraAlertRuleIdList,
  [REQUEST_PLANT_ALERT_RULE_ID_LIST]: getPlantAlerRuleIdList,
};
