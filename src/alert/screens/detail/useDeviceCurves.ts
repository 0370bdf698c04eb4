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
import type {DeviceId, DeviceKind} from '@/store/records/deviceRecord';
import {useAppSelector} from '@/store/hooks';
import {useAnswer} from '@/store/useAnswer';

export type MeasuredDevice = {
  deviceId?: DeviceId | null;
  productId?: number | string | null;
  kind?: DeviceKind;
};

/** Absent when there is nothing to draw. */
type Curves = Partial<ChartData> | undefined;

/** While the curves are on their way. The chart that waits for them is the one that shows them. */
const EMPTY_DAY: Curves = {periodType: PeriodType.Day};

/** Colours go by the order of those that are drawn. */
const coloured = (parameters: ChartParameter[]) => {
  getParameterList(parameters);
  return parameters;
};

export function useDeviceCurves({deviceId, productId}: MeasuredDevice, dayStart: number, zone: string) {
  const isFahrenheit = useAppSelector(({mine}) => mine.tempUnit.key === TempUnit.F.key);
  const isKnown = productId && deviceId;

  const offer = useAnswer(
    REQUEST_ALERT_DEVICE_CHART_PARAMS,
    isKnown ? {productId, isShowLoading: false} : undefined,
  );
  const offered = offer.data && filterParamCategoryList(offer.data, BLOCK_2_SHOW);
  const [chosen, setChosen] = useState<ChartParameter[]>();
  const parameters =
    chosen ??
    (offered?.length
      ? coloured(selectChartParams(offered, DEFAULT_2_SHOW, isFahrenheit).chartParamList)
      : undefined);

  const day = timeInZone(dayStart, zone, Constant.DATE_FOMRATER.ALERT_TIMELINE_DATE);
  const measured = useAnswer(
    REQUEST_DEVICE_DAY_STATISTIC,
    isKnown ? {deviceId, day, isShowLoading: false} : undefined,
  );
  const {data: records = []} = measured;

  // A device can offer nothing yet, and more by the next day that is looked at.
  const lookAgain = useEffectEvent(() => offered?.length === 0 && offer.reload());
  useEffect(() => void lookAgain(), [day]);

  let curves = EMPTY_DAY;
  if (!isKnown || offered?.length === 0) curves = undefined;
  else if (measured.data && parameters) {
    const series = buildDayChartSeries(records, dayStart, isFahrenheit);
    curves = processChartData(series, parameters, PeriodType.Day, '');
  }
  return {
    parameters,
    choose: (chosenNow: ChartParameter[]) => setChosen(coloured(chosenNow)),
    records,
    curves,
    isLoading: offer.isLoading || measured.isLoading,
    hasFailed: offer.hasFailed || measured.hasFailed,
    reload: () => [offer, measured].forEach(part => part.hasFailed && part.reload()),
  };
}
