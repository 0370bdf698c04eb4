/**
 * Everything shown for the one plant that is open. Whatever is written of a plant names it, beside its payload: an
 * answer may come when that plant has long been left, and changes nothing then.
 */
import {PeriodType, type Period} from '@/foundation/enums/periodType';
import {
  CLEAN_PLANT_DEVICE_SEARCH_RESULT,
  RESET_DATA_AFTER_LOG_IN,
  UPDATE_PLANT_DETAIL,
  UPDATE_PLANT_DETAIL_DATA,
  UPDATE_PLANT_DEVICE_TYPE,
  UPDATE_PLANT_ENERGY_SAVED,
} from '@/store/actionTypes';
import {createSlice, type Answer, type SliceReducer} from '@/store/createSlice';
import {initialPlantDetail, type PlantDetailState, type PlantValues} from '@/store/records/plantDetailRecord';
import type {PlantHeaderChart} from '@/store/records/plantHeaderChart';
import type {PlantId} from '@/store/records/plantListRecord';

/** The field that remembers the date for each period that has one. */
const analysisDateField: {[PeriodKey in Period]?: keyof PlantDetailState} = {
  [PeriodType.Day]: 'analysisDayDate',
  [PeriodType.Month]: 'analysisMonthDate',
  [PeriodType.Year]: 'analysisYearDate',
};

const isOpen = ({plantId}: PlantDetailState, asked: PlantId | undefined) =>
  plantId !== null && String(plantId) === String(asked);

const opening = createSlice(initialPlantDetail, ({reset}) => ({
  [RESET_DATA_AFTER_LOG_IN]: reset,
  /** Clears away the plant before. What is known already of the next one can be seen before that is open. */
  resetPlantDetail: (_state, known: PlantValues | undefined, fresh) => ({...fresh(), ...known}),
  /** Keeps what is there, unless it is another plant's. */
  openPlantDetail: (state, plantId: PlantId, fresh) => ({
    ...(state.plantId === null || isOpen(state, plantId) ? state : fresh()),
    plantId,
  }),
}));

const writing = createSlice(initialPlantDetail, ({merge, mergeInto, set}) => ({
  [UPDATE_PLANT_DETAIL_DATA]: merge as Answer<PlantDetailState, PlantValues>,
  [UPDATE_PLANT_DETAIL]: merge as Answer<PlantDetailState, PlantValues>,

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

type TableOf<Slice extends {answers?: unknown}> = NonNullable<Slice['answers']>;
export type PlantWrite = keyof TableOf<typeof writing>;

export const plantDetail: SliceReducer<
  PlantDetailState,
  TableOf<typeof opening> & TableOf<typeof writing>
> = (before, action: {type: string; payload?: unknown; plantId?: PlantId}) => {
  const state = opening(before, action);
  return isOpen(state, action.plantId) ? writing(state, action) : state;
};
