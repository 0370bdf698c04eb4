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
import {formatInZone} from '@/foundation/units/dateTime';
import {TempUnit} from '@/foundation/units/temperature';
import {REQUEST_ALERT_DEVICE_CHART_PARAMS, REQUEST_DEVICE_DAY_STATISTIC} from '@/store/actionTypes';
import type {DeviceId, RawDeviceType} from '@/store/records/deviceRecord';
import {useAppSelector} from '@/store/hooks';
import {useQuery} from '@/store/useQuery';

export type MeasuredDevice = {
  deviceId?: DeviceId | null;
  productId?: number | string | null;
  kind?: RawDeviceType;
};

/** The data of the chart. Undefined if the device has no data to show. */
type Curves = Partial<ChartData> | undefined;

/**
 * The data of the empty chart that is shown while the values are loading. It has the same period as the loaded chart,
 * so that React keeps the component.
 */
const EMPTY_DAY: Curves = {periodType: PeriodType.Day};

/** Sets the colours of the selected parameters in the passed list, and returns this list. */
const assignColors = (parameters: ChartParameter[]) => {
  getParameterList(parameters);
  return parameters;
};

/**
 * Loads the parameters of a device and its measured values on a day, and builds the chart of the selected parameters.
 */
export function useDeviceCurves({deviceId, productId}: MeasuredDevice, dayStart: number, zone: string) {
  const isFahrenheit = useAppSelector(({mine}) => mine.tempUnit.key === TempUnit.F.key);
  const hasIds = productId && deviceId;

  const parameterQuery = useQuery(
    REQUEST_ALERT_DEVICE_CHART_PARAMS,
    hasIds ? {productId, isShowLoading: false} : undefined,
  );
  const availableParameters =
    parameterQuery.data && filterParamCategoryList(parameterQuery.data, BLOCK_2_SHOW);
  const [editedParameters, setEditedParameters] = useState<ChartParameter[]>();
  const parameters =
    editedParameters ??
    (availableParameters?.length
      ? assignColors(selectChartParams(availableParameters, DEFAULT_2_SHOW, isFahrenheit).chartParamList)
      : undefined);

  const day = formatInZone(dayStart, zone, Constant.DATE_FOMRATER.ALERT_TIMELINE_DATE);
  const dataQuery = useQuery(
    REQUEST_DEVICE_DAY_STATISTIC,
    hasIds ? {deviceId, day, isShowLoading: false} : undefined,
  );
  const {data: records = []} = dataQuery;

  // If the device had no chart parameters so far, load them again when the user selects another day.
  const reloadIfEmpty = useEffectEvent(() => availableParameters?.length === 0 && parameterQuery.reload());
  useEffect(() => void reloadIfEmpty(), [day]);

  let curves = EMPTY_DAY;
  if (!hasIds || availableParameters?.length === 0) curves = undefined;
  else if (dataQuery.data && parameters) {
    const series = buildDayChartSeries(records, dayStart, isFahrenheit);
    curves = processChartData(series, parameters, PeriodType.Day, '');
  }
  return {
    parameters,
    selectParameters: (next: ChartParameter[]) => setEditedParameters(assignColors(next)),
    records,
    curves,
    isLoading: parameterQuery.isLoading || dataQuery.isLoading,
    hasFailed: parameterQuery.hasFailed || dataQuery.hasFailed,
    reload: () => [parameterQuery, dataQuery].forEach(part => part.hasFailed && part.reload()),
  };
}
