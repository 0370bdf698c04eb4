/** Fetches the power of a day for the home page of a device. */
import type {ChartData, ChartParameter} from '@/charts/data/chartData';
import {dataOf, type FromScreen} from '@/common/effects/answer';
import {drawSeries, newChartDate, writtenDate} from '@/domain/devices/charts/deviceCharts';
import {buildDayChartSeries} from '@/domain/devices/charts/deviceSeries';
import {outputNamesOf} from '@/domain/devices/outputNames';
import {getDeviceDayStatistic} from '@/domain/devices/services/deviceService';
import {zoneOf} from '@/domain/devices/zoneOf';
import {PeriodType, type Period} from '@/foundation/enums/periodType';
import {i18nt} from '@/foundation/i18n/i18n';
import {VarType} from '@/foundation/units/units';
import {startOfDay, type CalendarDay} from '@/foundation/units/zoneDays';
import type {Action} from '@/store/action';
import {REQUEST_DEVICE_HOME_CHART, UPDATE_DEVICE} from '@/store/actionTypes';
import type {DeviceDaySeries, DeviceId, DeviceKind} from '@/store/records/deviceRecord';
import {withLoading} from '@/store/effects/loading';
import {call, put, select, type SagaGenerator} from '@/store/effects/saga';
import {ColorPalette, ThemePalette} from '@/theme/palette';

const POWER = 'APo_t1';

const powerParameter = (key: string): ChartParameter => ({
  key,
  title: i18nt('l9'),
  unit: VarType.POWER,
  isDefault: true,
  isSelected: true,
  color: ColorPalette.chartColorList[0] ?? ThemePalette.themeColor,
});

type DrawnDay = {chart: ChartData; parameterList: ChartParameter[]};

type HomeChartRequest = CalendarDay & {
  deviceId: DeviceId;
  deviceType?: DeviceKind;
  /** On whose clocks the day is meant. */
  timeZone?: string | null;
  /** When the day was chosen. */
  date: Date;
  periodType?: Period;
} & FromScreen<DrawnDay>;

export function* requestDeviceHomeChartRecords({payload}: Action<HomeChartRequest>) {
  const {year, month, day, date, deviceId, deviceType, goNextCallback} = payload;
  const {periodType = PeriodType.Day, isShowLoading = true} = payload;
  const {maxChartDate, homeChartDate} = yield* select(state => state.deviceModule);
  const chartDate = {...(homeChartDate ?? newChartDate(maxChartDate)), periodType};
  if (periodType !== PeriodType.Day) {
    yield* put({type: UPDATE_DEVICE, payload: {homeChartDate: chartDate}});
    return;
  }
  yield* put({
    type: UPDATE_DEVICE,
    payload: {homeChartDate: {...chartDate, dayDate: date}, isHomeChartLoading: true},
  });
  yield* drawHomeChart([], POWER, payload);
  try {
    const question = {deviceId, day: writtenDate('/', year, month, day)};
    const records = dataOf(yield* withLoading(isShowLoading, () => call(getDeviceDayStatistic, question)));
    if (!records) return goNextCallback?.(false);
    const drawn = yield* drawHomeChart(records, drawnPowerOf(records, deviceType), payload);
    goNextCallback?.(true, drawn);
  } finally {
    yield* put({type: UPDATE_DEVICE, payload: {isHomeChartLoading: false}});
  }
}

/** Some inverters report no power, or 0 all day, while their panels give it. */
function drawnPowerOf(records: DeviceDaySeries[], kind: DeviceKind): string {
  const {panels} = outputNamesOf(kind);
  const readingsOf = (name: string) =>
    records.find(({storageName}) => storageName === name)?.detailList ?? [];
  const isGiving = (name: string) => readingsOf(name).some(({value}) => Number(value));
  if (!panels || isGiving(POWER)) return POWER;
  return isGiving(panels) || readingsOf(POWER).length === 0 ? panels : POWER;
}

function* drawHomeChart(
  records: DeviceDaySeries[],
  key: string,
  {timeZone, ...date}: HomeChartRequest,
): SagaGenerator<DrawnDay> {
  const series = buildDayChartSeries(records, startOfDay(date, zoneOf({timeZone})));
  const name = writtenDate('-', date.year, date.month, date.day);
  const {chart, parameterList} = drawSeries(series, [powerParameter(key)], PeriodType.Day, name);
  yield* put({
    type: UPDATE_DEVICE,
    payload: {
      deviceHomeDayRecord: series,
      homeParameterSelectedList: parameterList,
      displayDeviceHomeDayRecord: chart,
    },
  });
  return {chart, parameterList};
}

export const deviceChartEffects = {[REQUEST_DEVICE_HOME_CHART]: requestDeviceHomeChartRecords};
