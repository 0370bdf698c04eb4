/** What screens may ask about the open plant. */
import type {ChartParameter} from '@/charts/data/chartData';
import type {Period} from '@/foundation/enums/periodType';
import {dayInZone} from '@/foundation/units/zoneDays';
import {
  REQUEST_PLANT_CHART_DATA,
  REQUEST_PLANT_DETAIL_DATA,
  REQUEST_PLANT_POWER_ANALYSIS_DATA,
  SET_PLANT_BATTERY_CHART_PARAMETER,
  SET_PLANT_CHART_PARAMETER,
} from '@/store/actionTypes';
import type {PlantId} from '@/store/records/plantListRecord';
import {zoneOfCharts} from './plantCharts';

/** Loads whatever the pages of the plant show. */
export const getPlantDetailData = (plantId: PlantId, isNeedShare = false) =>
  ({type: REQUEST_PLANT_DETAIL_DATA, payload: {plantId, isNeedShare}}) as const;

export const resetPlantData = () => ({type: 'resetPlantDetail'}) as const;

/** `date` is a day of the phone's calendar that stands for the plant's day of the same name. */
export const getPlantChartData = (chart: {plantId: PlantId; periodType: Period; date: Date}) =>
  ({type: REQUEST_PLANT_CHART_DATA, payload: chart}) as const;

/** Where the energy went in the period that `date` lies in on the plant's clocks. */
export const getPlantPowerAnalysisDate = ({
  timezone,
  ...analysis
}: {
  plantId: PlantId;
  periodType: Period;
  date: Date;
  timezone: string | null;
}) => {
  const dateObject = dayInZone(analysis.date.getTime() / 1000, zoneOfCharts(timezone));
  return {type: REQUEST_PLANT_POWER_ANALYSIS_DATA, payload: {...analysis, dateObject}} as const;
};

type SeriesChoice = {parameterList: ChartParameter[]; periodType: Period};

export const setPlantChartParameter = (payload: SeriesChoice) =>
  ({type: SET_PLANT_CHART_PARAMETER, payload}) as const;

export const setPlantBatteryChartParameter = (payload: SeriesChoice) =>
  ({type: SET_PLANT_BATTERY_CHART_PARAMETER, payload}) as const;
