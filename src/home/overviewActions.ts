/** What screens may ask of the overview. */
import type {ChartParameter} from '@/charts/data/chartData';
import type {Period} from '@/foundation/enums/periodType';
import {
  REQUEST_OVERVIEW_DATA,
  REQUEST_OVERVIEW_GENERATION_HISTORY,
  REQUEST_OVERVIEW_PANEL_LIST,
  SET_OVERVIEW_CHECKED_PANEL_LIST,
} from '@/store/actionTypes';
import type {OverviewCard} from '@/store/slices/home';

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

/** `onPress` is given the cards that are not on the list yet. */
export const getCardsToAdd = (addedPanelList: OverviewCard[], onPress: (cards: OverviewCard[]) => void) =>
  ({type: REQUEST_OVERVIEW_PANEL_LIST, payload: {addedPanelList, onPress}}) as const;

/** Runs `onPress` when the service has taken the cards. */
export const saveOverviewCards = (datas: OverviewCard[], onPress: () => void) =>
  ({type: SET_OVERVIEW_CHECKED_PANEL_LIST, payload: {datas, onPress}}) as const;
