/** Draws the record of a day as curves. */
import {useId} from 'react';
import {Defs, LinearGradient, Path, Stop} from 'react-native-svg';
import type {ChartSeries} from '@/charts/data/chartData';
import {ChartCanvas, type SeriesProps} from './ChartCanvas';
import type {ChartViewProps} from './chartView';
import {curveOf} from './curves';
import type {Place} from './linear';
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

type CurveProps = Pick<ChartSeries, 'datas' | 'color'> & {
  placeX: Place;
  placeY: Place;
  hasGround: boolean;
};

function Curve({datas, color, placeX, placeY, hasGround}: CurveProps) {
  const ground = useId();
  const {line, area, dots} = curveOf(datas, placeX, placeY);
  const stroke = {stroke: color, strokeLinecap: 'round', strokeLinejoin: 'round'} as const;
  return (
    <>
      {hasGround && (
        <>
          <Defs>
            <LinearGradient id={ground} x1={0} y1={0} x2={0} y2={1}>
              <Stop offset={0} stopColor={color} stopOpacity={0.28} />
              <Stop offset={1} stopColor={color} stopOpacity={0.02} />
            </LinearGradient>
          </Defs>
          <Path d={area()} fill={`url(#${ground})`} />
        </>
      )}
      <Path d={line} {...stroke} strokeWidth={1.5} fill="none" />
      {dots && <Path d={dots} {...stroke} strokeWidth={4} />}
    </>
  );
}
