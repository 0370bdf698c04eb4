/** What the device measured on one day, and which of it is drawn. */
import {useEffect, useEffectEvent, useState} from 'react';
import type {ChartData, ChartParameter} from '@/charts/data/chartData';
import {getParameterList, processChartData} from '@/charts/data/processChartData';
import {
  BLOCK_2_SHOW,
  DEFAULT_2_SHOW,
  filterParamCategoryList,
  selectChartParams,
} from '@/domain/devices/charts/chartParameters';
import {buildDayChartSeries} from '@/domain/devices/charts/deviceSeries';
import {Constant} from '@/foundation/config/constant';
import {PeriodType} from '@/foundation/enums/periodType';
import {timeInZone} from '@/foundation/units/dateTime';
import {TempUnit} from '@/foundation/units/temperature';
import {REQUEST_ALERT_DEVICE_CHART_PARAMS, REQUEST_DEVICE_DAY_STATISTIC} from '@/store/actionTypes';
import type {DeviceDaySeries, DeviceId} from '@/store/deviceRecord';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {useAnswerOfDay} from './useAnswerOfDay';

export type MeasuredDevice = {deviceId?: DeviceId | null; productId?: number | string | null};

/** Empty while it loads, absent when there is nothing to draw. */
type Curves = Partial<ChartData> | undefined;

export function useDeviceCurves({deviceId, productId}: MeasuredDevice, dayStart: number, zone: string) {
  const dispatch = useAppDispatch();
  const isFahrenheit = useAppSelector(({mine}) => mine.tempUnit.key === TempUnit.F.key);
  const [parameters, setParameters] = useState<ChartParameter[]>();
  const [isUnknown, setUnknown] = useState(!productId || !deviceId);

  /** Colours go by the order of those that are drawn. */
  const choose = (offered: ChartParameter[]) => {
    getParameterList(offered);
    setParameters(offered);
  };
  const findParameters = useEffectEvent(() => {
    if (isUnknown) return;
    dispatch({
      type: REQUEST_ALERT_DEVICE_CHART_PARAMS,
      payload: {
        productId: productId ?? undefined,
        isShowLoading: false,
        goNextCallback: (ok, entries) => {
          const curves = filterParamCategoryList(ok ? entries : [], BLOCK_2_SHOW);
          if (curves.length === 0) setUnknown(true);
          else choose(selectChartParams(curves, DEFAULT_2_SHOW, isFahrenheit).chartParamList);
        },
      },
    });
  });
  useEffect(() => findParameters(), []);

  const records = useAnswerOfDay<DeviceDaySeries[]>(dayStart, goNextCallback => {
    if (!deviceId) return;
    const day = timeInZone(dayStart, zone, Constant.DATE_FOMRATER.ALERT_TIMELINE_DATE);
    dispatch({
      type: REQUEST_DEVICE_DAY_STATISTIC,
      payload: {deviceId, day, isShowLoading: false, goNextCallback},
    });
  });

  let curves: Curves = {};
  if (isUnknown || records === null) curves = undefined;
  else if (records && parameters) {
    const series = buildDayChartSeries(records, dayStart, isFahrenheit);
    curves = processChartData(series, parameters, PeriodType.Day, '');
  }
  return {parameters, choose, records: records ?? [], curves};
}
