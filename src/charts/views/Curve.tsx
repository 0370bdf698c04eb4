/** One series as a curve, with its colour fading to the ground where nothing else is hidden by that. */
import {useId} from 'react';
import {Defs, LinearGradient, Path, Stop} from 'react-native-svg';
import type {ChartSeries} from '@/charts/data/chartData';
import {curveOf, type CurveKind} from './curves';
import type {Place} from './linear';

type CurveProps = Pick<ChartSeries, 'datas' | 'color'> &
  CurveKind & {
    placeX: Place;
    placeY: Place;
    hasGround?: boolean;
  };

export function Curve({datas, color, placeX, placeY, hasGround = false, ...kind}: CurveProps) {
  const ground = useId();
  const {line, area, dots} = curveOf(datas, placeX, placeY, kind);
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
      {dots && <Path d={dots} {...stroke} strokeWidth={5} />}
    </>
  );
}
