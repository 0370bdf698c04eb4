import {useState} from 'react';
import {checkDeviceIsSupportChart} from '@/domain/devices/deviceKinds';
import type {DevicePageParams} from '@/domain/devices/openDevice';
import {useWifiInstructions} from '@/domain/devices/useWifiInstructions';
import {zoneOf} from '@/domain/devices/zoneOf';
import {usePlantRecord} from '@/domain/plants/usePlantRecord';
import {silently} from '@/foundation/http/silently';
import {dayInZone, startOfDay} from '@/foundation/units/zoneDays';
import {
  REQUEST_DEVICE_CODE,
  REQUEST_DEVICE_DETAIL,
  REQUEST_DEVICE_HOME_CHART,
  REQUEST_GATEWAY_CONFIG_INFO_C,
} from '@/store/actionTypes';
import type {DeviceDetail} from '@/store/records/deviceRecord';
import {useAnswer} from '@/store/useAnswer';
import {useReturn} from '@/ui/useReturn';

/** Loads all data for the home page of a device, and loads it again when the user returns to the page. */
export function useHomeDevice({deviceId, siteId, deviceType, ...params}: DevicePageParams) {
  const [openedAt] = useState(() => Date.now() / 1000);
  const deviceQuery = useAnswer(REQUEST_DEVICE_DETAIL, {deviceId, siteId, isHome: true});
  const device = deviceQuery.data;
  const kind = device?.type ?? deviceType;
  const plantId = device?.siteId ?? params.plantId;
  const plant = usePlantRecord(plantId);

  const {deviceSn, productId = ''} = device ?? {};
  const codeQuery = useAnswer(
    REQUEST_DEVICE_CODE,
    deviceSn ? {deviceId, productKey: productId, isHome: true} : undefined,
  );
  const gatewayQuery = useAnswer(
    REQUEST_GATEWAY_CONFIG_INFO_C,
    deviceSn ? {deviceSn, isHome: true, isShowLoading: false, ...silently} : undefined,
  );
  useWifiInstructions();

  /**
   * The time of the latest data in seconds since 1970, or the time at which the page was opened if there is no data.
   */
  const latestDataTime = device && (device.collectionTime || openedAt);
  const chart = useAnswer(
    REQUEST_DEVICE_HOME_CHART,
    latestDataTime && checkDeviceIsSupportChart(kind)
      ? {deviceId, deviceType: kind, ...getDayParams(latestDataTime, device), isShowLoading: false}
      : undefined,
  );

  const reload = () => [deviceQuery, plant, codeQuery, gatewayQuery, chart].forEach(part => part.reload());
  useReturn(reload);

  return {
    device,
    hasFailed: deviceQuery.hasFailed,
    hasRenewalFailed: deviceQuery.hasRenewalFailed || chart.hasRenewalFailed,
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

export type HomeDevice = ReturnType<typeof useHomeDevice>;

/**
 * Returns the day for which the chart is loaded. The values do not change during the day, so the chart stays visible
 * while new data is loaded.
 */
function getDayParams(seconds: number, device: DeviceDetail) {
  const timeZone = zoneOf(device);
  const day = dayInZone(seconds, timeZone);
  return {...day, timeZone, date: new Date(startOfDay(day, timeZone) * 1000)};
}
