import {ChartCanvas, type SeriesProps} from './ChartCanvas';
import type {ChartViewProps} from './chartView';
import {Curve} from './Curve';
import {hoursAxis} from './xAxis';

/** A line chart of one day. */
export const RNLineChart = (chart: ChartViewProps) => (
  <ChartCanvas {...chart} axisKind={hoursAxis} Series={Curves} />
);

/** With more curves, the gradients below them would cover other curves. */
const MAX_CURVES_WITH_GRADIENT = 2;

const Curves = ({series, side, frame, axis}: SeriesProps) =>
  series
    .filter(({axisDependency}) => axisDependency === side)
    .map(one => (
      <Curve
        key={one.name}
        {...one}
        placeX={axis.place}
        placeY={frame.scales[side]}
        hasGradient={series.length <= MAX_CURVES_WITH_GRADIENT}
      />
    ));
