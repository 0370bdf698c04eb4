/** Effect handlers for a chart of the overview that keeps its selected period in the store. */
import {getPlantProductionHistory} from '@/home/effects/overviewEffects';
import {
  getPlantProductionHistory4Month,
  getPlantProductionHistory4Year,
} from '@/home/services/statisticsService';
import type {Action} from '@/store/action';
import {call, put} from '@/store/effects/saga';

type ChartPeriod = {type: string; month: number; year: number; date: Date};

/** Saves the selected period and requests its history. The response is not used. */
export function* getPlantProductionType({payload: {type, month, year, date}}: Action<ChartPeriod>) {
  yield* put({type: 'homeCharts', payload: {type, month, year, today: date}});
  const requestHistory = type === 'month' ? getPlantProductionHistory4Month : getPlantProductionHistory4Year;
  yield* call(requestHistory, {year, month});
}

export const overviewChartEffects = {
  'EFFECT/GET_P_HISTORY_CHART': getPlantProductionHistory,
  'EFFECT/GET_P_HISTORY_TYPE': getPlantProductionType,
};
