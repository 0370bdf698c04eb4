/**
 * Effect handlers that load the layout of the solar modules of a plant, and their production. If a request fails, the
 * callback is not called.
 */
import {getPlantLayoutInfo} from '@/domain/plants/plantService';
import {type Period, PeriodType} from '@/foundation/enums/periodType';
import type {RequestResult} from '@/foundation/http/client';
import {padToTwoDigits} from '@/foundation/units/dateTime';
import type {CalendarDay} from '@/foundation/units/zoneDays';
import {getPowerHistoryRequest, getTotalPeriodYears} from '@/plant/effects/historyRequests';
import {requestData} from '@/plant/effects/openPlantHelpers';
import {isChartPeriod} from '@/plant/plantCharts';
import {
  getPlantLayoutPower4Day,
  getPlantLayoutPower4Month,
  getPlantLayoutPower4Total,
  getPlantLayoutPower4Year,
} from '@/plant/services/historyService';
import {
  REQUEST_PLANT_MODULE_LAYOUT,
  REQUEST_PLANT_MODULE_LAYOUT_CHART_DATA,
  REQUEST_PLANT_MODULE_LAYOUT_VALUES,
} from '@/store/actionTypes';
import type {PlantId} from '@/store/records/plantListRecord';

type LayoutCallback<Data> = {callback?: (answer: {isSuc: true; data: Data; periodType?: Period}) => void};

/**
 * Builds a handler from a function that sends the request. That function may return `undefined` if
 * there is nothing to load for the input, and then neither a request nor the callback follows. The
 * period of the payload is handed back with the data, so a caller can tell which period an answer
 * belongs to.
 */
const createCallbackHandler = <Request extends {plantId: PlantId; periodType?: Period}, Data>(
  sendRequest: (request: Request) => Promise<RequestResult<Data>> | undefined,
) =>
  function* ({payload}: {type: string; payload: Request & LayoutCallback<Data>}) {
    // The request starts here. `requestData` gets a function that returns this same promise, so
    // calling that function again would not send a second request.
    const request = sendRequest(payload);
    const data = request && (yield* requestData(() => request));
    if (data) payload.callback?.({isSuc: true, data, periodType: payload.periodType});
  };

export const requestPlantModuleLayout = createCallbackHandler(({plantId}: {plantId: PlantId}) =>
  getPlantLayoutInfo({plantId, systemId: plantId}),
);

type ChartRequest = {plantId: PlantId; periodType: Period; dateObject: CalendarDay; gridType?: string};

/**
 * Periods without a chart send nothing. On success the answer is reduced to its `records`, so the
 * callback gets these directly. A failed answer passes through unchanged and keeps its status.
 */
export const requestModuleLayoutChartData = createCallbackHandler(
  ({plantId, periodType, dateObject, gridType}: ChartRequest) =>
    isChartPeriod(periodType)
      ? getPowerHistoryRequest(
          gridType,
          periodType,
        )({
          systemId: plantId,
          ...dateObject,
          startYear: getTotalPeriodYears().startYear,
          endYear: dateObject.year,
        }).then(answer => (answer.status ? {...answer, data: answer.data.records} : answer))
      : undefined,
);

type ValuesRequest = CalendarDay & {plantId: PlantId; periodType: Period; dateTime?: number};

export const requestPlantModuleLayoutValues = createCallbackHandler(
  ({plantId: systemId, periodType, dateTime, year, month, day}: ValuesRequest) => {
    // Each request names one point within the period: a time of the day, a day of the month, a
    // month of the year, or a year of the total. Only the day uses `dateTime`, the others use the
    // calendar fields.
    switch (periodType) {
      case PeriodType.Day:
        return getPlantLayoutPower4Day({systemId, collectionTime: dateTime});
      case PeriodType.Month: {
        // The parts are joined without separators, so month and day need two digits each: year
        // 2024, month 3 and day 5 give "20240305".
        const collectionDay = `${year}${padToTwoDigits(month)}${padToTwoDigits(day)}`;
        return getPlantLayoutPower4Month({systemId, collectionDay});
      }
      case PeriodType.Year:
        return getPlantLayoutPower4Year({systemId, year, month});
      case PeriodType.Total:
        return getPlantLayoutPower4Total({systemId, year});
    }
  },
);

export const plantLayoutEffects = {
  [REQUEST_PLANT_MODULE_LAYOUT]: requestPlantModuleLayout,
  [REQUEST_PLANT_MODULE_LAYOUT_CHART_DATA]: requestModuleLayoutChartData,
  [REQUEST_PLANT_MODULE_LAYOUT_VALUES]: requestPlantModuleLayoutValues,
};
