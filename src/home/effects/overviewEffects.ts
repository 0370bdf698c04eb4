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
import {call, put, select} from '@/store/effects/saga';
import type {HistoryPeriod, HomeState} from '@/store/slices/home';
import {askForOverview} from './askForOverview';

const update = (payload: Partial<HomeState>) => put({type: UPDATE_OVERVIEW_DATA, payload});

export function* getOverviewPage() {
  yield* update({hasOverviewFailed: false});
  yield* put({type: REQUEST_OVERVIEW_CHECKED_PANEL_LIST});
  yield* put({type: REQUEST_OVERVIEW_PLANT_COUNT});
  yield* put({type: REQUEST_OVERVIEW_GENERATION_INFO});

  // The history stays as the user has it, or has just asked for it.
  const {overrallPowerHisory, nextHistoryPeriod} = yield* select(state => state.home);
  if (overrallPowerHisory || nextHistoryPeriod) return;
  const now = new Date();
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
  /** Set when the page asks by itself, and nobody has to be told at once why nothing comes. */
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
  const {periodType, year, month, date, isRefreshing = false} = payload;
  const {overrallPowerHisory: shown, nextHistoryPeriod: asked} = yield* select(state => state.home);
  const ask = historyOf[periodType];
  if (!ask) return yield* update({nextHistoryPeriod: undefined});

  // The date of the other period is the one chosen last, whether or not its history has come.
  const {monthDate = date, yearDate = date} = asked ?? shown ?? {};
  const isMonth = periodType === PeriodType.Month;
  const period: HistoryPeriod = isMonth
    ? {periodType, monthDate: date, yearDate}
    : {periodType, monthDate, yearDate: date};
  yield* update({nextHistoryPeriod: period});

  const request = () => ask({year, month, isAwaited: !isRefreshing});
  const {status, data} = shown ? yield* call(request) : yield* askForOverview(request);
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

export const overviewEffects = {
  [REQUEST_OVERVIEW_DATA]: getOverviewPage,
  [REQUEST_OVERVIEW_PLANT_COUNT]: getPlantStatusCountInfo,
  [REQUEST_OVERVIEW_GENERATION_INFO]: getPlantGenerationInfo,
  [REQUEST_OVERVIEW_GENERATION_HISTORY]: getPlantProductionHistory,
};
