/** What the popup of a chart says about the touched point, and on which side of the chart it stands. */
import type {ChartData, ChartParameter, ChartTimeStamp} from '@/charts/data/chartData';
import {WEATHER_KEY} from '@/charts/data/weather';
import type {ChartHighlight, HighlightEvent} from '@/charts/views/chartView';
import {Constant} from '@/foundation/config/constant';
import {PeriodType} from '@/foundation/enums/periodType';
import {timeInZone} from '@/foundation/units/dateTime';
import {convert} from '@/foundation/units/units';

export type ChartHighlightContent = {date: string; list: {title: string; value: string}[]};

/** The side that leaves the touched point free. */
export type PopupSide = 'left' | 'right';

export type HighlightedChart = {
  chartData: Partial<Pick<ChartData, 'periodType' | 'xAxisConfig'>>;
  /** The parameters of the period shown. */
  parameterList: ChartParameter[] | null | undefined;
  timezone?: string | null;
};

const {NO_DATA_SHOW, DATE_FOMRATER} = Constant;

/** Nothing when the event tells that the user has let go. */
export function readHighlight(
  event: HighlightEvent,
  {chartData, parameterList, timezone}: HighlightedChart,
): {content: ChartHighlightContent; side: PopupSide | undefined} | undefined {
  const highlight = event.nativeEvent.highlight;
  const timeStamp = highlight?.timeStamp;
  if (!highlight || !timeStamp) return undefined;

  const isDay = chartData.periodType === PeriodType.Day;
  const date = isDay ? timeInZone(timeStamp, timezone, DATE_FOMRATER.TIME) : String(timeStamp);
  const weather = weatherAt(timeStamp, chartData);
  const selected = (parameterList ?? []).filter(({isSelected}) => isSelected);
  return {
    side: sideOf(date, chartData.periodType),
    content: {
      date,
      list: selected.map(parameter => ({
        title: parameter.title,
        value: (parameter.key === WEATHER_KEY ? weather : shownValue(highlight, parameter)) || NO_DATA_SHOW,
      })),
    },
  };
}

const shownValue = (highlight: ChartHighlight, {key, unit}: ChartParameter): string | null => {
  const value = highlight[key];
  return unit ? convert(value, unit).toString() : value ? String(value) : null;
};

/** All years together have no first half: there the popup stays where it is. */
function sideOf(date: string, periodType: ChartData['periodType'] | undefined): PopupSide | undefined {
  const sideBefore = (position: string, middle: number) => (Number(position) < middle ? 'right' : 'left');
  switch (periodType) {
    case PeriodType.Day:
      return sideBefore(date.slice(0, 2), 12);
    case PeriodType.Month:
      return sideBefore(date.slice(8, 10), 16);
    case PeriodType.Year:
      return sideBefore(date.slice(5, 7), 7);
  }
}

/** The weather is recorded by the hour or by the day: on a day the latest record before the moment counts. */
function weatherAt(timeStamp: ChartTimeStamp, {periodType, xAxisConfig}: HighlightedChart['chartData']) {
  const isDay = periodType === PeriodType.Day;
  return xAxisConfig?.datas?.findLast(record =>
    isDay ? record.timeStamp < timeStamp : record.timeStamp === timeStamp,
  )?.name;
}
