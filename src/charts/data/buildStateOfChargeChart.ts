import {PeriodType} from '@/foundation/enums/periodType';
import {PlantGridType} from '@/foundation/enums/plant';
import {padToTwoDigits} from '@/foundation/units/dateTime';
import {createHourConverter} from '@/foundation/units/zoneDays';
import {ColorPalette} from '@/theme/palette';
import type {ChartData, ChartPoint, OriginChartData} from './chartData';
import {getSelectedParameterChartData} from './getSelectedParameterChartData';
import {listPlantBatteryParameterType} from './plantParameters';

const SERIES_KEY = 'batterySoc';
/** Seconds. */
const HALF_HOUR = 1800;
/** Per cent. The scale is fixed, so that a full battery always reaches the top of the chart. */
const GRID_LINES = [100, 75, 50, 25, 0];
const LABELLED_HOURS = [0, 3, 6, 9, 12, 15, 18, 21];

/**
 * Builds the chart of a battery's state of charge on one day, with a bar for every half hour. `zeroClock` is the start
 * of the day in epoch seconds.
 */
export function buildStateOfChargeChart(
  originChartData: OriginChartData | null | undefined,
  zeroClock = 0,
  timezone?: string | null,
): ChartData {
  const secondsAt = createHourConverter(zeroClock, timezone);
  const getSlot = (hour: number) => secondsAt(hour) / HALF_HOUR;
  const slots = Array.from({length: getSlot(24)}, (_, slot) => slot);
  const dayParameterList = listPlantBatteryParameterType(PlantGridType.GEN_GRID_USE_BTR.key, PeriodType.Day)
    .filter(({key}) => key === SERIES_KEY)
    .map(parameter => ({...parameter, isSelected: true, enableInView: true}));
  const chart = getSelectedParameterChartData({
    originChartData,
    dayParameterList,
    periodType: PeriodType.Day,
    name: String(PeriodType.Day),
  });
  return {
    ...chart,
    dataSets: {
      ...chart.dataSets,
      datas: dayParameterList.map(({key, title, unit}) => ({
        name: key,
        title,
        unit,
        color: ColorPalette.OEMChartCharge,
        axisDependency: 'left',
        datas: buildHalfHourPoints(originChartData?.[SERIES_KEY]?.datas ?? [], slots, zeroClock),
      })),
    },
    leftAxisConfig: {
      ...chart.leftAxisConfig,
      unit: '%',
      intervalList: GRID_LINES,
      max: GRID_LINES[0]!,
      min: 0,
      labelCount: GRID_LINES.length,
      digits: 0,
    },
    xAxisConfig: {
      ...chart.xAxisConfig,
      labelCount: 9,
      // One label for each bar: "00:00" for all bars before 3:00, then "03:00", and so on. The axis shows each label
      // only once.
      intervalList: slots.map(
        slot => `${padToTwoDigits(LABELLED_HOURS.findLast(hour => getSlot(hour) <= slot)!)}:00`,
      ),
      centerLabelEnabled: true,
      labelCountForce: true,
      min: 0,
      max: slots.length - 1,
    },
  };
}

/** Uses the last reading of each half hour. Without a reading, the bar has the height 0. */
function buildHalfHourPoints(readings: ChartPoint[], slots: number[], zeroClock: number): ChartPoint[] {
  const lastReadings = new Map(readings.map(reading => [Math.floor(reading.x / HALF_HOUR), reading]));
  return slots.map(x => ({
    x,
    y: lastReadings.get(x)?.y ?? 0,
    value: lastReadings.get(x)?.value ?? null,
    timeStamp: zeroClock + HALF_HOUR * x,
  }));
}
