/** Fetches what a device has measured for its charts. */
import type {ChartParameter} from '@/charts/data/chartData';
import {getParameterList, processChartData} from '@/charts/data/processChartData';
import {dataOf} from '@/common/effects/answer';
import {buildDayChartSeries} from '@/device/charts/deviceSeries';
import {checkDeviceTypeIsInverter} from '@/device/deviceKinds';
import {getDeviceDayStatistic} from '@/device/services/deviceService';
import {zoneOf} from '@/device/zoneOf';
import {PeriodType, type Period} from '@/foundation/enums/periodType';
import {i18nt} from '@/foundation/i18n/i18n';
import {TempUnit} from '@/foundation/units/temperature';
import {VarType} from '@/foundation/units/units';
import {startOfDay, type CalendarDay} from '@/foundation/units/zoneDays';
import type {Action} from '@/store/action';
import {REQUEST_DEVICE_HOME_CHART, UPDATE_DEVICE} from '@/store/actionTypes';
import type {DeviceDaySeries, DeviceId, DeviceKind} from '@/store/deviceRecord';
import {withLoading} from '@/store/effects/loading';
import {put, select} from '@/store/effects/saga';
import type {DeviceChartDate} from '@/store/slices/deviceModule';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {whileInPlace} from './openDevice';

const POWER = 'APo_t1';
/** What some inverters report in its place. */
const POWER_OF_PANELS = 'DPi_t1';

const powerParameter = (key: string): ChartParameter => ({
  key,
  title: i18nt('l9'),
  unit: VarType.POWER,
  isDefault: true,
  isSelected: true,
  color: ColorPalette.chartColorList[0] ?? ThemePalette.themeColor,
});

const twoDigits = (value: number) => String(value).padStart(2, '0');
const writtenDay = ({year, month, day}: CalendarDay, separator: string) =>
  [year, twoDigits(month), twoDigits(day)].join(separator);

/** Until a user chooses others, all charts show the latest date that there are data of. */
export const newChartDate = (latest = new Date()): DeviceChartDate => ({
  dayDate: latest,
  monthDate: latest,
  yearDate: latest,
  totalDate: '',
});

type HomeChartRequest = CalendarDay & {
  deviceId: DeviceId;
  deviceType?: DeviceKind;
  /** When the day was chosen. */
  date: Date;
  periodType?: Period;
  isShowLoading?: boolean;
};

/** The power of one day. */
export function* requestDeviceHomeChartRecords({payload}: Action<HomeChartRequest>) {
  const {deviceId, deviceType, date, periodType = PeriodType.Day, isShowLoading = true} = payload;
  const {maxChartDate, homeChartDate, ...device} = yield* select(state => state.deviceModule);
  const chartDate = {...(homeChartDate ?? newChartDate(maxChartDate)), periodType};
  if (periodType !== PeriodType.Day) {
    yield* put({type: UPDATE_DEVICE, payload: {homeChartDate: chartDate}});
    return;
  }
  yield* put({
    type: UPDATE_DEVICE,
    payload: {homeChartDate: {...chartDate, dayDate: date}, isHomeChartLoading: true},
  });
  const name = writtenDay(payload, '-');
  // The same day once more stays while its newer points are on their way.
  if (device.displayDeviceHomeDayRecord?.dataSets.name !== name) yield* showHomeChart([], POWER, 0, name);
  try {
    const records = dataOf(
      yield* withLoading(isShowLoading, () =>
        whileInPlace(true, () => getDeviceDayStatistic({deviceId, day: writtenDay(payload, '/')})),
      ),
    );
    if (!records) return;
    const hasPower = records.some(
      ({storageName, detailList}) => storageName === POWER && detailList && detailList.length > 0,
    );
    const key = hasPower || !checkDeviceTypeIsInverter(deviceType) ? POWER : POWER_OF_PANELS;
    yield* showHomeChart(records, key, startOfDay(payload, zoneOf(device.deviceHome)), name);
  } finally {
    yield* put({type: UPDATE_DEVICE, payload: {isHomeChartLoading: false}});
  }
}

function* showHomeChart(records: DeviceDaySeries[], key: string, dayStart: number, name: string) {
  const isFahrenheit = yield* select(({mine}) => mine.tempUnit.key === TempUnit.F.key);
  const deviceHomeDayRecord = buildDayChartSeries(records, dayStart, isFahrenheit);
  const parameters = [powerParameter(key)];
  yield* put({
    type: UPDATE_DEVICE,
    payload: {
      deviceHomeDayRecord,
      homeParameterSelectedList: getParameterList(parameters),
      displayDeviceHomeDayRecord: processChartData(deviceHomeDayRecord, parameters, PeriodType.Day, name),
    },
  });
}

export const deviceChartEffects = {[REQUEST_DEVICE_HOME_CHART]: requestDeviceHomeChartRecords};
