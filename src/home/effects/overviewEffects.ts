/** Effect handlers that load the data for the cards of the overview. */
import {buildPlantOriginChartData} from '@/charts/data/buildPlantOriginChartData';
import type {ChartParameter} from '@/charts/data/chartData';
import {getSelectedParameterChartData} from '@/charts/data/getSelectedParameterChartData';
import {
  overviewMonthHistoryParameterList,
  overviewYearHistoryParameterList,
} from '@/charts/data/plantParameters';
import {getPlantEnergyFilterList} from '@/foundation/enums';
import {type Period, PeriodType} from '@/foundation/enums/periodType';
import {convert, VarType} from '@/foundation/units/units';
import {
  type GenerationHistory,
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
import {requestOverviewPart} from './requestOverviewPart';

const updateOverview = (payload: Partial<HomeState>) => put({type: UPDATE_OVERVIEW_DATA, payload});

/**
 * Starts the loading of all parts through their own actions. The failure flag has to be reset
 * before the first request, because a later reset could erase a failure that a part has already
 * reported.
 */
export function* getOverviewPage() {
  yield* updateOverview({hasOverviewFailed: false});
  yield* put({type: REQUEST_OVERVIEW_CHECKED_PANEL_LIST});
  yield* put({type: REQUEST_OVERVIEW_PLANT_COUNT});
  yield* put({type: REQUEST_OVERVIEW_GENERATION_INFO});

  // Keep a history that is shown or loading, since the user may have selected its period.
  const {overrallPowerHisory, pendingHistoryPeriod} = yield* select(state => state.home);
  if (overrallPowerHisory || pendingHistoryPeriod) return;
  // Without a history, the current month is loaded. `getMonth` counts from 0, so in May it returns
  // 4 and the request gets 5.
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

/**
 * Copies just the counts that the state keeps. After a failure it returns before the update, so
 * the previous counts stay.
 */
export function* getPlantStatusCountInfo() {
  const {status, data} = yield* requestOverviewPart(() =>
    getPlantStatusCountInfoV2({powerTypeList: getPlantEnergyFilterList()}),
  );
  if (!status) return;
  const {total, communicationAllOffline, alertAlerting, communicationPartialOffline, communicationNoDevice} =
    data;
  yield* updateOverview({
    plantStatusBriefing: {
      total,
      communicationAllOffline,
      alertAlerting,
      communicationPartialOffline,
      communicationNoDevice,
    },
  });
}

/**
 * Converts the energy amounts to values with a unit, but passes power and capacity on as the
 * service returns them.
 */
export function* getPlantGenerationInfo() {
  const {status, data} = yield* requestOverviewPart(() => getPlantProductionCountInfo());
  if (!status) return;
  yield* updateOverview({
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

/**
 * The request and the chart use `year` and `month`, counted from 1, while the state keeps `date`.
 * All three have to describe the same period.
 */
type HistoryRequest = {
  periodType: Period;
  year: number;
  month: number;
  date: Date;
  /**
   * True if the page loads the history automatically. Connection errors then show no message, since the user has not
   * requested anything.
   */
  isRefreshing?: boolean;
  monthParameterList?: ChartParameter[];
  yearParameterList?: ChartParameter[];
};

/**
 * A period without an entry cannot be loaded. `Partial` makes the result of a lookup possibly
 * undefined, so the handler has to check it before the call.
 */
const historyRequests: Partial<
  Record<Period, typeof getPlantProductionHistory4Month | typeof getPlantProductionHistory4Year>
> = {
  [PeriodType.Month]: getPlantProductionHistory4Month,
  [PeriodType.Year]: getPlantProductionHistory4Year,
};

/**
 * Builds the chart in two steps that get the same parameter lists, those of the request or else
 * the defaults. The first step may return nothing, in which case the second gets undefined as its
 * data.
 */
function buildHistoryChart(
  {
    periodType,
    year,
    month,
    monthParameterList = overviewMonthHistoryParameterList(),
    yearParameterList = overviewYearHistoryParameterList(),
  }: HistoryRequest,
  items: GenerationHistory['items'],
) {
  const lists = {monthParameterList, yearParameterList};
  const origin = buildPlantOriginChartData({periodType, chartDataList: items, year, month, ...lists});
  return getSelectedParameterChartData({
    originChartData: origin?.chartData,
    periodType,
    name: String(periodType),
    ...lists,
  });
}

/**
 * Marks the period as pending, requests its data, and then stores the history or, after a failure,
 * only removes the mark. The history on the page stays until the new one is complete.
 */
export function* getPlantProductionHistory({payload}: Action<HistoryRequest>) {
  const {periodType, year, month, date, isRefreshing = false} = payload;
  // Both have to be read before the pending period is overwritten below, since the new period
  // takes its other date from them.
  const {overrallPowerHisory: currentHistory, pendingHistoryPeriod: pendingPeriod} = yield* select(
    state => state.home,
  );
  const requestHistory = historyRequests[periodType];
  if (!requestHistory) return yield* updateOverview({pendingHistoryPeriod: undefined});

  // Month and year charts have separate dates. Selecting one keeps the other, even while its history is still loading.
  const {monthDate = date, yearDate = date} = pendingPeriod ?? currentHistory ?? {};
  const isMonth = periodType === PeriodType.Month;
  // If April is pending as the month and the year 2023 is selected, `monthDate` stays April and
  // `yearDate` becomes the new date. If nothing is pending or loaded, both are `date`.
  const period: HistoryPeriod = isMonth
    ? {periodType, monthDate: date, yearDate}
    : {periodType, monthDate, yearDate: date};
  yield* updateOverview({pendingHistoryPeriod: period});

  const request = () => requestHistory({year, month, isUserWaiting: !isRefreshing});
  // Only a first history counts as a part whose failure makes the overview incomplete. Later
  // failures leave a usable chart on the page.
  const {status, data} = currentHistory ? yield* call(request) : yield* requestOverviewPart(request);
  // If the period stayed pending, `getOverviewPage` would take the history for one that is still
  // loading and would not request it on a refresh.
  if (!status) return yield* updateOverview({pendingHistoryPeriod: undefined});

  // One update removes the pending period and stores the history. With two updates, there could be
  // a moment with neither, in which a refresh would request the current month instead.
  yield* updateOverview({
    pendingHistoryPeriod: undefined,
    overrallPowerHisory: {
      ...period,
      chartData: buildHistoryChart(payload, data.items),
      generation: convert(data.generationTotal, VarType.ENERGY),
    },
  });
}

/**
 * `getOverviewPage` reaches the other handlers here through their actions. Its request for the
 * cards needs `overviewCardEffects` in the same store.
 */
export const overviewEffects = {
  [REQUEST_OVERVIEW_DATA]: getOverviewPage,
  [REQUEST_OVERVIEW_PLANT_COUNT]: getPlantStatusCountInfo,
  [REQUEST_OVERVIEW_GENERATION_INFO]: getPlantGenerationInfo,
  [REQUEST_OVERVIEW_GENERATION_HISTORY]: getPlantProductionHistory,
};
