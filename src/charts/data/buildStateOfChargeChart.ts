/** The state of charge of a plant's battery over one day, as a bar for every half hour. */
import {PeriodType} from '@/foundation/enums/periodType';
import {PlantGridType} from '@/foundation/enums/plant';
import {twoDigits} from '@/foundation/units/dateTime';
import {createDayClock} from '@/foundation/units/zoneDays';
import {ColorPalette} from '@/theme/palette';
import type {ChartData, ChartPoint, OriginChartData} from './chartData';
import {getSelectedParameterChartData} from './getSelectedParameterChartData';
import {listPlantBatteryParameterType} from './plantParameters';

const KEY = 'batterySoc';
const HALF_HOUR = 1800;
/** The same on every day, so that a full battery looks full. */
const LINES = [100, 75, 50, 25, 0];
const LABELLED_HOURS = [0, 3, 6, 9, 12, 15, 18, 21];

export function buildStateOfChargeChart(
  originChartData: OriginChartData | null | undefined,
  zeroClock = 0,
  timezone?: string | null,
): ChartData {
  const secondsAt = createDayClock(zeroClock, timezone);
  const slotAt = (hour: number) => secondsAt(hour) / HALF_HOUR;
  const slots = Array.from({length: slotAt(24)}, (_, slot) => slot);
  const dayParameterList = listPlantBatteryParameterType(PlantGridType.GEN_GRID_USE_BTR.key, PeriodType.Day)
    .filter(({key}) => key === KEY)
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
        datas: halfHours(originChartData?.[KEY]?.datas ?? [], slots, zeroClock),
      })),
    },
    leftAxisConfig: {
      ...chart.leftAxisConfig,
      unit: '%',
      intervalList: LINES,
      max: LINES[0]!,
      min: 0,
      labelCount: LINES.length,
      digits: 0,
    },
    xAxisConfig: {
      ...chart.xAxisConfig,
      labelCount: 9,
      intervalList: slots.map(
        slot => `${twoDigits(LABELLED_HOURS.findLast(hour => slotAt(hour) <= slot)!)}:00`,
      ),
      centerLabelEnabled: true,
      labelCountForce: true,
      min: 0,
      max: slots.length - 1,
    },
  };
}

/** Of several readings in one half hour the last one counts. */
function halfHours(readings: ChartPoint[], slots: number[], zeroClock: number): ChartPoint[] {
  const lastReadings = new Map(readings.map(reading => [Math.floor(reading.x / HALF_HOUR), reading]));
  return slots.map(x => ({
    x,
    y: lastReadings.get(x)?.y ?? 0,
    value: lastReadings.get(x)?.value ?? null,
    timeStamp: zeroClock + HALF_HOUR * x,
  }));
}
