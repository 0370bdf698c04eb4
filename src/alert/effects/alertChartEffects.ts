/** Fetches the curves of a device that stand beside the times of its alert. */
import {operation} from '@/common/effects/operation';
import {getDeviceDayStatistic, getDeviceParams} from '@/domain/devices/services/deviceService';
import {REQUEST_ALERT_DEVICE_CHART_PARAMS, REQUEST_DEVICE_DAY_STATISTIC} from '@/store/actionTypes';
import {every} from '@/store/effects/bindings';

/** Alerts can lie one above the other, and each waits for its own curves. */
export const alertChartEffects = {
  [REQUEST_ALERT_DEVICE_CHART_PARAMS]: every(operation(getDeviceParams)),
  [REQUEST_DEVICE_DAY_STATISTIC]: every(operation(getDeviceDayStatistic)),
};
