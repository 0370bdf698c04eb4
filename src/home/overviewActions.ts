/** Actions that load the data of the overview. */
import type {ChartParameter} from '@/charts/data/chartData';
import type {Period} from '@/foundation/enums/periodType';
import {REQUEST_OVERVIEW_DATA, REQUEST_OVERVIEW_GENERATION_HISTORY} from '@/store/actionTypes';

/**
 * Loads the cards and their data. If a production history is already shown or loading, it stays, so that the user
 * keeps the selected period.
 */
export const getOverviewPageData = () => ({type: REQUEST_OVERVIEW_DATA}) as const;

export const getGenerationHistoryData = (
  periodType: Period,
  date: Date,
  monthParameterList?: ChartParameter[],
  yearParameterList?: ChartParameter[],
) =>
  ({
    type: REQUEST_OVERVIEW_GENERATION_HISTORY,
    payload: {
      periodType,
      year: date.getFullYear(),
      month: date.getMonth() + 1,
      date,
      monthParameterList,
      yearParameterList,
    },
  }) as const;
