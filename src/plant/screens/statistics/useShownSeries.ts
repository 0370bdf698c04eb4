/** The period of the chart that is seen, and the series on offer for it. */
import {drawnPeriodOf, hasCharts, seriesField, type ChartKind} from '@/plant/plantCharts';
import {useAppSelector} from '@/store/hooks';

export function useShownSeries(kind: ChartKind) {
  const periodType = useAppSelector(({plantDetail}) => drawnPeriodOf(plantDetail));
  const parameterList = useAppSelector(({plantDetail}) =>
    hasCharts(periodType) ? plantDetail[seriesField(kind, periodType)] : null,
  );
  return {periodType, parameterList};
}
