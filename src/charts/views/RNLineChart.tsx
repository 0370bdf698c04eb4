import {ChartCanvas, type SeriesProps} from './ChartCanvas';
import type {ChartViewProps} from './chartViewProps';
import {Curve} from './Curve';
import {hourAxis} from './xAxis';

/** A line chart of one day. */
export const RNLineChart = (chart: ChartViewProps) => (
  <ChartCanvas {...chart} xAxisType={hourAxis} Series={Curves} />
);

/** With more curves, the gradients below them would cover other curves. */
const MAX_CURVES_WITH_GRADIENT = 2;

const Curves = ({series, side, layout, axis}: SeriesProps) =>
  series
    .filter(({axisDependency}) => axisDependency === side)
    .map(one => (
      <Curve
        key={one.name}
        {...one}
        getX={axis.getX}
        getY={layout.scales[side]}
        hasGradient={series.length <= MAX_CURVES_WITH_GRADIENT}
      />
    ));
