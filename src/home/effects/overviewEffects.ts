/** The overview of a business account: its cards, and what they show of all plants together. */
import {buildPlantOriginChartData} from '@/charts/data/buildPlantOriginChartData';
import type {ChartParameter} from '@/charts/data/chartData';
import {getSelectedParameterChartData} from '@/charts/data/getSelectedParameterChartData';
import {
  overviewMonthHistoryParameterList,
  overviewYearHistoryParameterList,
} from '@/charts/data/plantParameters';
import {getPlantEnergyFilterList} from '@/foundation/enums';
import {PeriodType, type Period} from '@/foundation/enums/periodType';
import {convert, VarType} from '@/foundation/units/units';
import {
  getPlantProductionCountInfo,
  getPlantProductionHistory4Month,
  getPlantProductionHistory4Year,
  getPlantStatusCountInfoV2,
} from '@/home/services/statisticsService';
import type {Action} from '@/store/action';
import {
  REQUEST_OVERVIEW_CHECKED_PANEL_LIST,
  REQUEST_OVERVIEW_DATA,
  REQUEST_OVERVIEW_GENERATION_HISTORY,
  REQUEST_OVERVIEW_GENERATION_INFO,
  REQUEST_OVERVIEW_PLANT_COUNT,
  UPDATE_OVERVIEW_DATA,
} from '@/store/actionTypes';
import {put, select} from '@/store/effects/saga';
import {openAccount, whileOpen} from '@/store/effects/whileOpen';
import type {HistoryPeriod, HomeState} from '@/store/slices/home';
import {askForOverview} from './askForOverview';

const update = (payload: Partial<HomeState>) => put({type: UPDATE_OVERVIEW_DATA, payload});

export function* getOverviewPage() {
  const now = new Date();
  yield* update({hasOverviewFailed: false});
  yield* put({type: REQUEST_OVERVIEW_CHECKED_PANEL_LIST});
  yield* put({type: REQUEST_OVERVIEW_PLANT_COUNT});
  yield* put({type: REQUEST_OVERVIEW_GENERATION_INFO});
  yield* put({
    type: REQUEST_OVERVIEW_GENERATION_HISTORY,
    payload: {
      periodType: PeriodType.Month,
      year: now.getFullYear(),
      month: now.getMonth() + 1,
      isRefreshing: true,
      date: now,
    },
  });
}

export function* getPlantStatusCountInfo() {
  const {status, data} = yield* askForOverview(() =>
    getPlantStatusCountInfoV2({powerTypeList: getPlantEnergyFilterList()}),
  );
  if (!status) return;
  const {total, communicationAllOffline, alertAlerting, communicationPartialOffline, communicationNoDevice} =
    data;
  yield* update({
    plantStatusBriefing: {
      total,
      communicationAllOffline,
      alertAlerting,
      communicationPartialOffline,
      communicationNoDevice,
    },
  });
}

export function* getPlantGenerationInfo() {
  const {status, data} = yield* askForOverview(() => getPlantProductionCountInfo());
  if (!status) return;
  yield* update({
    overrallPowerOverview: {
      power: data.generationPower,
      capacity: data.installedCapacity,
      dayGeneration: convert(data.generationDay, VarType.ENERGY),
      monthGeneration: convert(data.generationMonth, VarType.ENERGY),
      yearGeneration: convert(data.generationYear, VarType.ENERGY),
      totalGeneration: convert(data.generationTotal, VarType.ENERGY),
    },
  });
}

type HistoryQuestion = {
  periodType: Period;
  year: number;
  month: number;
  date: Date;
  /** Set when the whole page is loaded anew, which leaves the history as the user has it. */
  isRefreshing?: boolean;
  monthParameterList?: ChartParameter[];
  yearParameterList?: ChartParameter[];
};

const historyOf: Partial<
  Record<Period, typeof getPlantProductionHistory4Month | typeof getPlantProductionHistory4Year>
> = {
  [PeriodType.Month]: getPlantProductionHistory4Month,
  [PeriodType.Year]: getPlantProductionHistory4Year,
};

export function* getPlantProductionHistory({payload}: Action<HistoryQuestion>) {
  const {periodType, year, month, date, isRefreshing} = payload;
  const {overrallPowerHisory: shown} = yield* select(state => state.home);
  const ask = historyOf[periodType];
  if (!ask || (isRefreshing && shown)) return yield* update({nextHistoryPeriod: undefined});

  const period: HistoryPeriod = {periodType, monthDate: date, yearDate: date};
  if (shown && periodType === PeriodType.Month) period.yearDate = shown.yearDate;
  if (shown && periodType === PeriodType.Year) period.monthDate = shown.monthDate;
  yield* update({nextHistoryPeriod: period});

  const {status, data} = isRefreshing
    ? yield* askForOverview(() => ask({year, month}))
    : yield* whileOpen(openAccount, () => ask({year, month, isAwaited: true}));
  if (!status) return yield* update({nextHistoryPeriod: undefined});

  const lists = {
    monthParameterList: payload.monthParameterList ?? overviewMonthHistoryParameterList(),
    yearParameterList: payload.yearParameterList ?? overviewYearHistoryParameterList(),
  };
  const origin = buildPlantOriginChartData({periodType, chartDataList: data.items, year, month, ...lists});
  const chartData = getSelectedParameterChartData({
    originChartData: origin?.chartData,
    periodType,
    name: String(periodType),
    ...lists,
  });
  yield* update({
    nextHistoryPeriod: undefined,
    overrallPowerHisory: {
      ...period,
      chartData,
      generation: convert(data.generationTotal, VarType.ENERGY),
    },
  });
}

type ChartChoice = {type: string; month: number; year: number; date: Date};

/** Remembers the period of the chart. The history is asked for, and its answer left unused. */
export function* getPlantProductionType({payload: {type, month, year, date}}: Action<ChartChoice>) {
  yield* put({type: 'homeCharts', payload: {type, month, year, today: date}});
  const ask = type === 'month' ? getPlantProductionHistory4Month : getPlantProductionHistory4Year;
  yield* whileOpen(openAccount, () => ask({year, month}));
}

export const overviewEffects = {
  [REQUEST_OVERVIEW_DATA]: getOverviewPage,
  [REQUEST_OVERVIEW_PLANT_COUNT]: getPlantStatusCountInfo,
  [REQUEST_OVERVIEW_GENERATION_INFO]: getPlantGenerationInfo,
  [REQUEST_OVERVIEW_GENERATION_HISTORY]: getPlantProductionHistory,
  'EFFECT/GET_P_HISTORY_CHART': getPlantProductionHistory,
  'EFFECT/GET_P_HISTORY_TYPE': getPlantProductionType,
};
