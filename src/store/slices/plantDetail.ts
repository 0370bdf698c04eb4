/** Everything shown for the one plant that is open. */
import {PeriodType, type Period} from '@/foundation/enums/periodType';
import {
  CLEAN_PLANT_DEVICE_SEARCH_RESULT,
  RESET_DATA_AFTER_LOG_IN,
  UPDATE_PLANT_DETAIL,
  UPDATE_PLANT_DETAIL_DATA,
  UPDATE_PLANT_DEVICE_TYPE,
  UPDATE_PLANT_ENERGY_SAVED,
} from '@/store/actionTypes';
import {createSlice} from '@/store/createSlice';
import {initialPlantDetail, type PlantDetailState} from '@/store/plantDetailRecord';
import type {PlantHeaderChart} from '@/store/plantHeaderChart';

/** The field that remembers the date for each period that has one. */
const analysisDateField: {[PeriodKey in Period]?: keyof PlantDetailState} = {
  [PeriodType.Day]: 'analysisDayDate',
  [PeriodType.Month]: 'analysisMonthDate',
  [PeriodType.Year]: 'analysisYearDate',
};

export const plantDetail = createSlice(initialPlantDetail, ({merge, mergeInto, reset, set}) => ({
  resetPlantDetail: reset,
  [RESET_DATA_AFTER_LOG_IN]: reset,
  [UPDATE_PLANT_DETAIL_DATA]: merge,
  [UPDATE_PLANT_DETAIL]: merge,

  changePowerAnalysisDate: (state, {periodType, date}: {periodType: Period; date: Date}) => {
    const field = analysisDateField[periodType];
    return {...state, analysisPeriodType: periodType, ...(field && {[field]: date})};
  },
  savePowerAnalysisData: set('powerAnalysisDataList'),
  savePlantMaxDate: set('maxDate'),
  plantDetailCharts: (state, payload: Partial<PlantHeaderChart>) => ({
    ...state,
    chart: {...state.chart, originData: payload.data ?? state.chart.originData, ...payload},
  }),

  updatePlantDetailInfo: (
    state,
    {
      realTimePowerView,
      gridInterconnectionType,
    }: {
      realTimePowerView?: Partial<PlantDetailState['realTimePowerView']>;
      gridInterconnectionType?: string;
    },
  ) => ({
    ...state,
    realTimePowerView: {...state.realTimePowerView, ...realTimePowerView},
    gridInterconnectionType,
  }),
  plantDetailRealTime: mergeInto('realTimePowerView'),
  plantDetailUse: mergeInto('usePowerView'),
  plantDetailBuy: mergeInto('buyPowerView'),
  plantDetailGrid: mergeInto('gridPowerView'),
  plantDetailCharge: mergeInto('chargePowerView'),
  plantDetailDischarge: mergeInto('disChargePowerView'),
  plantDetailContent: (
    state,
    {content, isHome, carousel}: Pick<PlantDetailState, 'content' | 'isHome' | 'carousel'>,
  ) => ({...state, content, isHome, carousel}),

  plantDetailInfoFollow: (state, {follow}: Pick<PlantDetailState, 'follow'>) => ({...state, follow}),
  [UPDATE_PLANT_DEVICE_TYPE]: set('selectedDeviceType'),
  [UPDATE_PLANT_ENERGY_SAVED]: set('plantEnergySavedInfo'),
  [CLEAN_PLANT_DEVICE_SEARCH_RESULT]: state => ({...state, plantDeviceList4Search: []}),
}));
