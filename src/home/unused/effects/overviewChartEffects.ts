/** A chart of the overview that remembers its period in the store. */
import {getPlantProductionHistory} from '@/home/effects/overviewEffects';
import {
  getPlantProductionHistory4Month,
  getPlantProductionHistory4Year,
} from '@/home/services/statisticsService';
import type {Action} from '@/store/action';
import {call, put} from '@/store/effects/saga';

type ChartChoice = {type: string; month: number; year: number; date: Date};

/** The history is asked for, and its answer left unused. */
export function* getPlantProductionType({payload: {type, month, year, date}}: Action<ChartChoice>) {
  yield* put({type: 'homeCharts', payload: {type, month, year, today: date}});
  const ask = type === 'month' ? getPlantProductionHistory4Month : getPlantProductionHistory4Year;
  yield* call(ask, {year, month});
}

export const overviewChartEffects = {
  'EFFECT/GET_P_HISTORY_CHART': getPlantProductionHistory,
  'EFFECT/GET_P_HISTORY_TYPE': getPlantProductionType,
};
