import {question, operation} from '@/common/effects/operation';
import {
  getDeviceAlertDetail2,
  getDeviceAlertDistribution,
  getDeviceAlertList2,
  getPlantAlertDistribution,
  getPlantAlertList2,
} from '@/domain/alerts/alertService';
import {
  REQUEST_ALERT_DETAIL_INFO,
  REQUEST_DEVICE_ALERT_LIST,
  REQUEST_DEVICE_ALERT_TIMELINE,
  REQUEST_PLANT_ALERT_LIST,
  REQUEST_PLANT_ALERT_TIMELINE,
} from '@/store/actionTypes';
import {every} from '@/store/effects/bindings';

/** Handlers that load lists of alerts, the details of an alert, and the times at which it was active. */
export const alertEffects = {
  [REQUEST_PLANT_ALERT_LIST]: every(question(getPlantAlertList2)),
  [REQUEST_DEVICE_ALERT_LIST]: every(question(getDeviceAlertList2)),
  [REQUEST_ALERT_DETAIL_INFO]: every(operation(getDeviceAlertDetail2)),
  [REQUEST_PLANT_ALERT_TIMELINE]: every(operation(getPlantAlertDistribution)),
  [REQUEST_DEVICE_ALERT_TIMELINE]: every(operation(getDeviceAlertDistribution)),
};
