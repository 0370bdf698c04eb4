import {WEATHER_PARAMETER_KEY} from '@/charts/data/buildWeatherSeries';
import type {ChartData, ChartParameter, ChartTimeStamp} from '@/charts/data/chartData';
import type {ChartHighlight, HighlightEvent} from '@/charts/views/chartViewProps';
import {Constant} from '@/foundation/config/constant';
import {PeriodType} from '@/foundation/enums/periodType';
import {formatInZone} from '@/foundation/units/dateTime';
import {convert} from '@/foundation/units/units';

export type ChartHighlightContent = {date: string; list: {title: string; value: string}[]};

/** The side of the chart on which the popup does not cover the highlighted point. */
export type PopupSide = 'left' | 'right';

export type HighlightedChart = {
  chartData: Partial<Pick<ChartData, 'periodType' | 'xAxisConfig'>>;
  /** The parameters that the chart can show, such as production and consumption. */
  parameterList: ChartParameter[] | null | undefined;
  timezone?: string | null;
};

const {NO_DATA_SHOW, DATE_FOMRATER} = Constant;

/** Returns the content and the side of the popup, or undefined if the highlight has been removed. */
export function buildHighlightPopup(
  event: HighlightEvent,
  {chartData, parameterList, timezone}: HighlightedChart,
): {content: ChartHighlightContent; side: PopupSide | undefined} | undefined {
  const highlight = event.nativeEvent.highlight;
  const timeStamp = highlight?.timeStamp;
  if (!highlight || !timeStamp) return undefined;

  const isDay = chartData.periodType === PeriodType.Day;
  const date = isDay ? formatInZone(timeStamp, timezone, DATE_FOMRATER.TIME) : String(timeStamp);
  const weather = findWeatherName(timeStamp, chartData);
  const selected = (parameterList ?? []).filter(({isSelected}) => isSelected);
  return {
    side: getPopupSide(date, chartData.periodType),
    content: {
      date,
      list: selected.map(parameter => ({
        title: parameter.title,
        value:
          (parameter.key === WEATHER_PARAMETER_KEY ? weather : formatValue(highlight, parameter)) ||
          NO_DATA_SHOW,
      })),
    },
  };
}

const formatValue = (highlight: ChartHighlight, {key, unit}: ChartParameter): string | null => {
  const value = highlight[key];
  return unit ? convert(value, unit).toString() : value ? String(value) : null;
};

/** Returns undefined for the chart of all years, where the popup stays on its current side. */
function getPopupSide(date: string, periodType: ChartData['periodType'] | undefined): PopupSide | undefined {
  const getSide = (position: string, middle: number) => (Number(position) < middle ? 'right' : 'left');
  switch (periodType) {
    case PeriodType.Day:
      return getSide(date.slice(0, 2), 12);
    case PeriodType.Month:
      return getSide(date.slice(8, 10), 16);
    case PeriodType.Year:
      return getSide(date.slice(5, 7), 7);
  }
}

/**
 * Returns the weather of the highlighted day. For the chart of a single day, this is the last weather record before the
 * highlighted time.
 */
function findWeatherName(
  timeStamp: ChartTimeStamp,
  {periodType, xAxisConfig}: HighlightedChart['chartData'],
) {
  const isDay = periodType === PeriodType.Day;
  return xAxisConfig?.datas?.findLast(record =>
    isDay ? record.timeStamp < timeStamp : record.timeStamp === timeStamp,
  )?.name;
}
