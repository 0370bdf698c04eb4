import {drawnPeriodOf, hasCharts, seriesField, type ChartKind} from '@/plant/plantCharts';
import {useAppSelector} from '@/store/hooks';

/** Returns the period of the visible chart, and all series that this chart can show. */
export function useShownSeries(kind: ChartKind) {
  const periodType = useAppSelector(({plantDetail}) => drawnPeriodOf(plantDetail));
  const parameterList = useAppSelector(({plantDetail}) =>
    hasCharts(periodType) ? plantDetail[seriesField(kind, periodType)] : null,
  );
  return {periodType, parameterList};
}
