/** Draws the record of a day as curves. */
import {ChartCanvas, type SeriesProps} from './ChartCanvas';
import type {ChartViewProps} from './chartView';
import {Curve} from './Curve';
import {hoursAxis} from './xAxis';

export const RNLineChart = (chart: ChartViewProps) => (
  <ChartCanvas {...chart} axisKind={hoursAxis} Series={Curves} />
);

/** More curves than this would hide each other's ground. */
const FEW = 2;

const Curves = ({series, side, frame, axis}: SeriesProps) =>
  series
    .filter(({axisDependency}) => axisDependency === side)
    .map(one => (
      <Curve
        key={one.name}
        {...one}
        placeX={axis.place}
        placeY={frame.scales[side]}
        hasGround={series.length <= FEW}
      />
    ));
