import {type ChartKind, getSeriesFieldName, getVisibleChartPeriod, isChartPeriod} from '@/plant/plantCharts';
import {useAppSelector} from '@/store/hooks';

/** Returns the period of the visible chart, and all series that this chart can show. */
export function usePeriodAndSeries(kind: ChartKind) {
  const periodType = useAppSelector(({plantDetail}) => getVisibleChartPeriod(plantDetail));
  const parameterList = useAppSelector(({plantDetail}) =>
    isChartPeriod(periodType) ? plantDetail[getSeriesFieldName(kind, periodType)] : null,
  );
  return {periodType, parameterList};
}
