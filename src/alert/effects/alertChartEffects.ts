import {createRequestHandler} from '@/common/effects/requestHandlers';
import {getDeviceDayStatistic, getDeviceParams} from '@/domain/devices/services/deviceService';
import {REQUEST_ALERT_DEVICE_CHART_PARAMS, REQUEST_DEVICE_DAY_STATISTIC} from '@/store/actionTypes';
import {inParallel} from '@/store/effects/bindings';

/**
 * Handlers that load the data for the chart on the page of an alert. They run in parallel, because several of these
 * pages can be open.
 */
export const alertChartEffects = {
  [REQUEST_ALERT_DEVICE_CHART_PARAMS]: inParallel(createRequestHandler(getDeviceParams)),
  [REQUEST_DEVICE_DAY_STATISTIC]: inParallel(createRequestHandler(getDeviceDayStatistic)),
};
