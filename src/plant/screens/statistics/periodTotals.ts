/**
 * Calculates the totals above a chart. For a day, the service sends them. For longer periods, they are the sums of the
 * values in the chart.
 */
import type {MessageKey} from '@/catalogue';
import type {ChartPoint} from '@/charts/data/chartData';
import {checkShouldShowPowerAnalysis} from '@/domain/plants/gridTypeChecks';
import {PlantGridType} from '@/foundation/enums';
import {PeriodType} from '@/foundation/enums/periodType';
import {i18nt} from '@/foundation/i18n/i18n';
import {convert, VarType} from '@/foundation/units/units';
import {getVisibleChartPeriod} from '@/plant/plantCharts';
import type {PlantDetailState} from '@/store/records/plantDetailRecord';
import {ColorPalette} from '@/theme/palette';

/** The fields of the open plant from which the totals are calculated. */
export const periodTotalFields = [
  'powerSystemType',
  'chartPeriodType',
  'chartData',
  'chartStatisticsDataList',
  'batteryOriginChartData',
] as const satisfies (keyof PlantDetailState)[];

type Plant = Pick<PlantDetailState, (typeof periodTotalFields)[number]>;

/** `value` is undefined if the total is unknown. */
export type PeriodTotalItem = {title: string; value?: string; unit: string; color: string};

type Total = {key: string; title: MessageKey; color: string};

const production: Total = {key: 'generationValue', title: 'chart162', color: '#17BF83'};
const consumption: Total = {key: 'useValue', title: 'report39', color: '#FC7153'};
const charged: Total = {key: 'chargeValue', title: 'plant487', color: ColorPalette.OEMChartCharge};
const discharged: Total = {key: 'dischargeValue', title: 'plant488', color: ColorPalette.OEMChartDischarge};

export function getPlantTotals(plant: Plant): PeriodTotalItem[] {
  const isMetered = checkShouldShowPowerAnalysis(plant.powerSystemType);
  if (!isMetered && plant.powerSystemType !== PlantGridType.GEN_GRID.key) return [];
  // The chart contains only visible series, so those that the legend hides have no total.
  const getPoints = (key: string) => plant.chartData.dataSets?.datas.find(({name}) => name === key)?.datas;
  return createTotals(isMetered ? [production, consumption] : [production], plant, getPoints);
}

export const getBatteryTotals = (plant: Plant): PeriodTotalItem[] =>
  createTotals([charged, discharged], plant, key => plant.batteryOriginChartData?.[key]?.datas);

const createTotals = (totals: Total[], plant: Plant, getPoints: (key: string) => ChartPoint[] | undefined) =>
  totals.map(({key, title, color}): PeriodTotalItem => {
    const total =
      getVisibleChartPeriod(plant) === PeriodType.Day
        ? plant.chartStatisticsDataList.find(row => row.key === key)?.value
        : convert(sumValues(getPoints(key)), VarType.ENERGY);
    const shown = total?.isValid ? {value: total.getValue()!, unit: total.getUnit()} : {unit: ''};
    return {title: i18nt(title), color, ...shown};
  });

/** Returns undefined if nothing was measured. The service sends some numbers as text. */
function sumValues(points: ChartPoint[] = []): number | undefined {
  const values = points
    .filter(({value}) => value !== null && value !== undefined && value !== '')
    .map(({value}) => Number(value))
    .filter(Number.isFinite);
  return values.length > 0 ? values.reduce((sum, value) => sum + value) : undefined;
}
