import {createQueryHandler, createRequestHandler} from '@/common/effects/requestHandlers';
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
import {inParallel} from '@/store/effects/bindings';

/** Handlers that load lists of alerts, the details of an alert, and the times at which it was active. */
export const alertEffects = {
  [REQUEST_PLANT_ALERT_LIST]: inParallel(createQueryHandler(getPlantAlertList2)),
  [REQUEST_DEVICE_ALERT_LIST]: inParallel(createQueryHandler(getDeviceAlertList2)),
  [REQUEST_ALERT_DETAIL_INFO]: inParallel(createRequestHandler(getDeviceAlertDetail2)),
  [REQUEST_PLANT_ALERT_TIMELINE]: inParallel(createRequestHandler(getPlantAlertDistribution)),
  [REQUEST_DEVICE_ALERT_TIMELINE]: inParallel(createRequestHandler(getDeviceAlertDistribution)),
};
