/** The device of a home page, loaded anew each time the user comes to the page. */
import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useEffect, useEffectEvent, useState} from 'react';
import type {Navigation} from '@/common/navigation/rootStack';
import {useLeaving} from '@/common/navigation/useLeaving';
import {useLastKnown} from '@/device/screens/useLastKnown';
import {checkDeviceIsSupportChart} from '@/domain/devices/deviceKinds';
import type {DevicePageParams} from '@/domain/devices/openDevice';
import {zoneOf} from '@/domain/devices/zoneOf';
import {PeriodType} from '@/foundation/enums/periodType';
import {dayInZone} from '@/foundation/units/zoneDays';
import {
  INIT_DEVICE_DETAIL,
  REQUEST_DEVICE_DETAIL,
  REQUEST_DEVICE_HOME_CHART,
  RESET_DEVICE_DATA,
} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';

export function useHomeDevice(navigation: Navigation, params: DevicePageParams) {
  const {deviceId, siteId} = params;
  const dispatch = useAppDispatch();
  const own = useAppSelector(({deviceModule}) =>
    String(deviceModule.homeDeviceId) === String(deviceId) ? deviceModule : undefined,
  );
  /** Null when it could not be had. */
  const device = useLastKnown(own?.deviceHome);
  const kind = device?.type ?? params.deviceType;

  const load = useCallback(() => {
    dispatch({type: INIT_DEVICE_DETAIL, payload: {siteId, deviceId, isHome: true, isShowLoading: false}});
  }, [dispatch, siteId, deviceId]);
  const [isRefreshing, setRefreshing] = useState(false);
  useFocusEffect(
    useCallback(() => {
      load();
      // Another page that asks for a device ends the request of this one.
      return () => setRefreshing(false);
    }, [load]),
  );

  const refresh = () => {
    if (!device) return load();
    setRefreshing(true);
    dispatch({
      type: REQUEST_DEVICE_DETAIL,
      payload: {siteId, deviceId, isHome: true, goNextCallback: () => setRefreshing(false)},
    });
  };

  useLeaving(navigation, () => dispatch({type: RESET_DEVICE_DATA}));

  // The chart ends with the latest day that there are data of.
  const loadChart = useEffectEvent(() => {
    // Its day is that of the device's own clocks.
    if (!device || !checkDeviceIsSupportChart(kind) || !navigation.isFocused()) return;
    const date = device.collectionTime ? new Date(device.collectionTime * 1000) : new Date();
    dispatch({
      type: REQUEST_DEVICE_HOME_CHART,
      payload: {
        periodType: PeriodType.Day,
        deviceId,
        deviceType: kind,
        date,
        ...dayInZone(date.getTime() / 1000, zoneOf(device)),
        isShowLoading: false,
      },
    });
  });
  useEffect(() => loadChart(), [device]);

  return {
    device,
    kind,
    load,
    isRefreshing,
    refresh,
    deviceCode: useLastKnown(own?.homeDeviceCode),
    gatewayConfigInfo: useLastKnown(own?.homeGatewayConfigInfo),
    chart: useLastKnown(own?.displayDeviceHomeDayRecord),
    chartDate: useLastKnown(own?.homeChartDate)?.dayDate,
    isChartLoading: own?.isHomeChartLoading ?? false,
    parameterList: useLastKnown(own?.homeParameterSelectedList),
  };
}

export type HomeDevice = ReturnType<typeof useHomeDevice>;
