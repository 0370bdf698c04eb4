/** Creates the actions that the screens of the open plant dispatch. */
import type {ChartParameter} from '@/charts/data/chartData';
import type {Period} from '@/foundation/enums/periodType';
import {getDayInZone} from '@/foundation/units/zoneDays';
import {
  REQUEST_PLANT_CHART_DATA,
  REQUEST_PLANT_DETAIL_DATA,
  REQUEST_PLANT_POWER_ANALYSIS_DATA,
  SET_PLANT_BATTERY_CHART_PARAMETER,
  SET_PLANT_CHART_PARAMETER,
} from '@/store/actionTypes';
import type {PlantId} from '@/store/records/plantListRecord';
import {getChartTimeZone} from './plantCharts';

/** Loads the data of all tabs of the plant page. With `isNeedShare`, also the chart of the share card. */
export const getPlantDetailData = (plantId: PlantId, isNeedShare = false) =>
  ({type: REQUEST_PLANT_DETAIL_DATA, payload: {plantId, isNeedShare}}) as const;

export const resetPlantData = () => ({type: 'resetPlantDetail'}) as const;

/** `date` is a calendar day at the plant, and its time is ignored. */
export const getPlantChartData = (chart: {plantId: PlantId; periodType: Period; date: Date}) =>
  ({type: REQUEST_PLANT_CHART_DATA, payload: chart}) as const;

/** Loads the energy analysis of the period that contains `date` in the time zone of the plant. */
export const getPlantPowerAnalysisDate = ({
  timezone,
  ...analysis
}: {
  plantId: PlantId;
  periodType: Period;
  date: Date;
  timezone: string | null;
}) => {
  const dateObject = getDayInZone(analysis.date.getTime() / 1000, getChartTimeZone(timezone));
  return {type: REQUEST_PLANT_POWER_ANALYSIS_DATA, payload: {...analysis, dateObject}} as const;
};

type SeriesSelection = {parameterList: ChartParameter[]; periodType: Period};

export const setPlantChartParameter = (payload: SeriesSelection) =>
  ({type: SET_PLANT_CHART_PARAMETER, payload}) as const;

export const setPlantBatteryChartParameter = (payload: SeriesSelection) =>
  ({type: SET_PLANT_BATTERY_CHART_PARAMETER, payload}) as const;
