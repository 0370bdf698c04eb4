import {useState} from 'react';
import {checkDeviceIsSupportChart} from '@/domain/devices/deviceTypes';
import {getDeviceTimeZone} from '@/domain/devices/getDeviceTimeZone';
import type {DevicePageParams} from '@/domain/devices/openDevice';
import {usePreloadWifiInstructions} from '@/domain/devices/usePreloadWifiInstructions';
import {usePlantRecord} from '@/domain/plants/usePlantRecord';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import {getDayInZone, getStartOfDay} from '@/foundation/units/zoneDays';
import {
  REQUEST_DEVICE_CODE,
  REQUEST_DEVICE_DETAIL,
  REQUEST_DEVICE_HOME_CHART,
  REQUEST_GATEWAY_CONFIG_INFO_C,
} from '@/store/actionTypes';
import type {DeviceDetail} from '@/store/records/deviceRecord';
import {useQuery} from '@/store/useQuery';
import {useOnReturn} from '@/ui/useOnReturn';

/** Loads all data for the home page of a device, and loads it again when the user returns to the page. */
export function useDeviceHomeData({deviceId, siteId, deviceType, ...params}: DevicePageParams) {
  const [openedAt] = useState(() => Date.now() / 1000);
  const deviceQuery = useQuery(REQUEST_DEVICE_DETAIL, {deviceId, siteId, isHome: true});
  const device = deviceQuery.data;
  const kind = device?.type ?? deviceType;
  const plantId = device?.siteId ?? params.plantId;
  const plant = usePlantRecord(plantId);

  const {deviceSn, productId = ''} = device ?? {};
  const codeQuery = useQuery(
    REQUEST_DEVICE_CODE,
    deviceSn ? {deviceId, productKey: productId, isHome: true} : undefined,
  );
  const gatewayQuery = useQuery(
    REQUEST_GATEWAY_CONFIG_INFO_C,
    deviceSn ? {deviceSn, isHome: true, isShowLoading: false, ...withoutErrorMessages} : undefined,
  );
  usePreloadWifiInstructions();

  /**
   * The time of the latest data in seconds since 1970, or the time at which the page was opened if there is no data.
   */
  const latestDataTime = device && (device.collectionTime || openedAt);
  const chart = useQuery(
    REQUEST_DEVICE_HOME_CHART,
    latestDataTime && checkDeviceIsSupportChart(kind)
      ? {deviceId, deviceType: kind, ...getDayParams(latestDataTime, device), isShowLoading: false}
      : undefined,
  );

  const reload = () => [deviceQuery, plant, codeQuery, gatewayQuery, chart].forEach(part => part.reload());
  useOnReturn(reload);

  return {
    device,
    hasFailed: deviceQuery.hasFailed,
    hasReloadFailed: deviceQuery.hasReloadFailed || chart.hasReloadFailed,
    isLoading: deviceQuery.isLoading,
    reload,
    kind,
    plantId,
    may: plant.may,
    isControllable: Boolean(codeQuery.data?.supportControl),
    communicationMode: gatewayQuery.data?.communicationMode,
    latestDataTime,
    chart,
  };
}

export type DeviceHomeData = ReturnType<typeof useDeviceHomeData>;

/**
 * Returns the parameters of the request for the chart. They stay the same during the day, so the chart remains visible
 * while new data is loading.
 */
function getDayParams(seconds: number, device: DeviceDetail) {
  const timeZone = getDeviceTimeZone(device);
  const day = getDayInZone(seconds, timeZone);
  return {...day, timeZone, date: new Date(getStartOfDay(day, timeZone) * 1000)};
}
