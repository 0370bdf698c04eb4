import {type Period, PeriodType} from '@/foundation/enums/periodType';
import {
  CLEAN_PLANT_DEVICE_SEARCH_RESULT,
  RESET_DATA_AFTER_LOG_IN,
  UPDATE_PLANT_DETAIL,
  UPDATE_PLANT_DETAIL_DATA,
  UPDATE_PLANT_DEVICE_TYPE,
  UPDATE_PLANT_ENERGY_SAVED,
} from '@/store/actionTypes';
import {createSlice, type PayloadReducer, type SliceReducer} from '@/store/createSlice';
import {
  createInitialPlantDetail,
  type PlantDetailState,
  type PlantDetailUpdate,
} from '@/store/records/plantDetailRecord';
import type {PlantHeaderChart} from '@/store/records/plantHeaderChart';
import type {PlantId} from '@/store/records/plantListRecord';

/** The names of the fields that contain the selected date, by the period of the analysis. */
const analysisDateField: {[PeriodKey in Period]?: keyof PlantDetailState} = {
  [PeriodType.Day]: 'analysisDayDate',
  [PeriodType.Month]: 'analysisMonthDate',
  [PeriodType.Year]: 'analysisYearDate',
};

const isOpenPlant = ({plantId}: PlantDetailState, id: PlantId | undefined) =>
  plantId !== null && String(plantId) === String(id);

const reduceOpening = createSlice(createInitialPlantDetail, ({reset}) => ({
  [RESET_DATA_AFTER_LOG_IN]: reset,
  /** Removes the previous plant. The payload has the known values of the next one, which are shown while it loads. */
  resetPlantDetail: (_state, knownValues: PlantDetailUpdate | undefined, createInitial) => ({
    ...createInitial(),
    ...knownValues,
  }),
  /** Sets the open plant. Keeps the current values, unless they belong to another plant. */
  openPlantDetail: (state, plantId: PlantId, createInitial) => ({
    ...(state.plantId === null || isOpenPlant(state, plantId) ? state : createInitial()),
    plantId,
  }),
}));

const reduceUpdates = createSlice(createInitialPlantDetail, ({merge, mergeInto, set}) => ({
  [UPDATE_PLANT_DETAIL_DATA]: merge as PayloadReducer<PlantDetailState, PlantDetailUpdate>,
  [UPDATE_PLANT_DETAIL]: merge as PayloadReducer<PlantDetailState, PlantDetailUpdate>,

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

type TableOf<Slice extends {table?: unknown}> = NonNullable<Slice['table']>;
export type PlantUpdateType = keyof TableOf<typeof reduceUpdates>;

/**
 * The data of the open plant. Every action that changes it has a `plantId` beside the payload, and is ignored if that
 * is not the open plant: a slow response may arrive when the user has already opened another one.
 */
export const plantDetail: SliceReducer<
  PlantDetailState,
  TableOf<typeof reduceOpening> & TableOf<typeof reduceUpdates>
> = (previous, action: {type: string; payload?: unknown; plantId?: PlantId}) => {
  const state = reduceOpening(previous, action);
  return isOpenPlant(state, action.plantId) ? reduceUpdates(state, action) : state;
};
