/** The device of a home page, and what can be done with it. All of it is asked for anew when the user comes back. */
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

export function useHomeDevice({deviceId, siteId, deviceType, ...params}: DevicePageParams) {
  const [openedAt] = useState(() => Date.now() / 1000);
  const record = useAnswer(REQUEST_DEVICE_DETAIL, {deviceId, siteId, isHome: true});
  const device = record.data;
  const kind = device?.type ?? deviceType;
  const plantId = device?.siteId ?? params.plantId;
  const plant = usePlantRecord(plantId);

  const {deviceSn, productId = ''} = device ?? {};
  const code = useAnswer(
    REQUEST_DEVICE_CODE,
    deviceSn ? {deviceId, productKey: productId, isHome: true} : undefined,
  );
  const gateway = useAnswer(
    REQUEST_GATEWAY_CONFIG_INFO_C,
    deviceSn ? {deviceSn, isHome: true, isShowLoading: false, ...silently} : undefined,
  );
  useWifiInstructions();

  /** The latest moment that there are data of. */
  const latest = device && (device.collectionTime || openedAt);
  const chart = useAnswer(
    REQUEST_DEVICE_HOME_CHART,
    latest && checkDeviceIsSupportChart(kind)
      ? {deviceId, deviceType: kind, ...dayOf(latest, device), isShowLoading: false}
      : undefined,
  );

  const reload = () => [record, plant, code, gateway, chart].forEach(part => part.reload());
  useReturn(reload);

  return {
    device,
    hasFailed: record.hasFailed,
    hasRenewalFailed: record.hasRenewalFailed || chart.hasRenewalFailed,
    isLoading: record.isLoading,
    reload,
    kind,
    plantId,
    may: plant.may,
    isControllable: Boolean(code.data?.supportControl),
    communicationMode: gateway.data?.communicationMode,
    latest,
    chart,
  };
}

export type HomeDevice = ReturnType<typeof useHomeDevice>;

/** The same as long as the day lasts, so that its chart stays while it grows. */
function dayOf(seconds: number, device: DeviceDetail) {
  const timeZone = zoneOf(device);
  const day = dayInZone(seconds, timeZone);
  return {...day, timeZone, date: new Date(startOfDay(day, timeZone) * 1000)};
}
