/** What screens may ask of the overview. */
import type {ChartParameter} from '@/charts/data/chartData';
import type {Period} from '@/foundation/enums/periodType';
import {REQUEST_OVERVIEW_DATA, REQUEST_OVERVIEW_GENERATION_HISTORY} from '@/store/actionTypes';

/** Loads everything anew but the history that the user is looking at. */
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
