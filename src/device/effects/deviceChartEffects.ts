import type {ChartData, ChartParameter} from '@/charts/data/chartData';
import {getData, type WithCallback} from '@/common/effects/results';
import {buildDeviceChart, createChartDates, formatDateParts} from '@/domain/devices/charts/deviceCharts';
import {buildDayChartSeries} from '@/domain/devices/charts/deviceSeries';
import {getProductionFieldNames} from '@/domain/devices/getProductionFieldNames';
import {getDeviceDayStatistic} from '@/domain/devices/services/deviceService';
import {getDeviceTimeZone} from '@/domain/devices/getDeviceTimeZone';
import {PeriodType, type Period} from '@/foundation/enums/periodType';
import {i18nt} from '@/foundation/i18n/i18n';
import {VarType} from '@/foundation/units/units';
import {getStartOfDay, type CalendarDay} from '@/foundation/units/zoneDays';
import type {Action} from '@/store/action';
import {REQUEST_DEVICE_HOME_CHART, UPDATE_DEVICE} from '@/store/actionTypes';
import type {DeviceDaySeries, DeviceId, RawDeviceType} from '@/store/records/deviceRecord';
import {withLoadingOverlay} from '@/store/effects/withLoadingOverlay';
import {call, put, select, type SagaGenerator} from '@/store/effects/saga';
import {ColorPalette, ThemePalette} from '@/theme/palette';

const POWER_FIELD = 'APo_t1';

const powerParameter = (key: string): ChartParameter => ({
  key,
  title: i18nt('l9'),
  unit: VarType.POWER,
  isDefault: true,
  isSelected: true,
  color: ColorPalette.chartColorList[0] ?? ThemePalette.themeColor,
});

type DayChart = {chart: ChartData; parameterList: ChartParameter[]};

type HomeChartRequest = CalendarDay & {
  deviceId: DeviceId;
  deviceType?: RawDeviceType;
  /** The time zone in which the requested day begins and ends. */
  timeZone?: string | null;
  /** The selected date, which is stored as `dayDate`. */
  date: Date;
  periodType?: Period;
} & WithCallback<DayChart>;

/**
 * Loads the power of a device on one day, for the chart on its home page. For other periods, it only stores which
 * period is selected.
 */
export function* requestDeviceHomeChartRecords({payload}: Action<HomeChartRequest>) {
  const {year, month, day, date, deviceId, deviceType, goNextCallback} = payload;
  const {periodType = PeriodType.Day, isShowLoading = true} = payload;
  const {maxChartDate, homeChartDate} = yield* select(state => state.deviceModule);
  const chartDate = {...(homeChartDate ?? createChartDates(maxChartDate)), periodType};
  if (periodType !== PeriodType.Day) {
    yield* put({type: UPDATE_DEVICE, payload: {homeChartDate: chartDate}});
    return;
  }
  yield* put({
    type: UPDATE_DEVICE,
    payload: {homeChartDate: {...chartDate, dayDate: date}, isHomeChartLoading: true},
  });
  // Remove the previous chart while the new one is loading.
  yield* updateHomeChart([], POWER_FIELD, payload);
  try {
    const query = {deviceId, day: formatDateParts('/', year, month, day)};
    const records = getData(
      yield* withLoadingOverlay(isShowLoading, () => call(getDeviceDayStatistic, query)),
    );
    if (!records) return goNextCallback?.(false);
    const dayChart = yield* updateHomeChart(records, selectPowerField(records, deviceType), payload);
    goNextCallback?.(true, dayChart);
  } finally {
    yield* put({type: UPDATE_DEVICE, payload: {isHomeChartLoading: false}});
  }
}

/**
 * Returns the name of the values that the chart shows, normally the power of the inverter. If the inverter reports no
 * power, or 0 all day, the chart shows the power of its solar panels instead.
 */
function selectPowerField(records: DeviceDaySeries[], kind: RawDeviceType): string {
  const {panels} = getProductionFieldNames(kind);
  const getReadings = (name: string) =>
    records.find(({storageName}) => storageName === name)?.detailList ?? [];
  const hasPower = (name: string) => getReadings(name).some(({value}) => Number(value));
  if (!panels || hasPower(POWER_FIELD)) return POWER_FIELD;
  return hasPower(panels) || getReadings(POWER_FIELD).length === 0 ? panels : POWER_FIELD;
}

function* updateHomeChart(
  records: DeviceDaySeries[],
  key: string,
  {timeZone, ...date}: HomeChartRequest,
): SagaGenerator<DayChart> {
  const series = buildDayChartSeries(records, getStartOfDay(date, getDeviceTimeZone({timeZone})));
  const name = formatDateParts('-', date.year, date.month, date.day);
  const {chart, parameterList} = buildDeviceChart(series, [powerParameter(key)], PeriodType.Day, name);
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
