/*
 * Turns the points of one series into SVG paths with `buildCurvePaths` and draws them in the
 * series colour: the optional gradient first, then the line and any dots on top of it.
 */
import {useId} from 'react';
import {Defs, LinearGradient, Path, Stop} from 'react-native-svg';
import type {ChartSeries} from '@/charts/data/chartData';
import {buildCurvePaths, type CurveOptions} from './curves';
import type {Scale} from './linearScale';

/**
 * The curve options are collected in `kind` and passed on unchanged to `buildCurvePaths`.
 */
type CurveProps = Pick<ChartSeries, 'datas' | 'color'> &
  CurveOptions & {
    getX: Scale;
    getY: Scale;
    hasGradient?: boolean;
  };

/** Draws a series as a curve, optionally with a gradient between the curve and the line at 0. */
export function Curve({datas, color, getX, getY, hasGradient = false, ...kind}: CurveProps) {
  // The fill refers to the gradient by id, so two curves with the same id could get each other's
  // colour.
  const gradientId = useId();
  // `area` is a function, so its path is built only when there is a gradient.
  const {line, area, dots} = buildCurvePaths(datas, getX, getY, kind);
  const stroke = {stroke: color, strokeLinecap: 'round', strokeLinejoin: 'round'} as const;
  return (
    <>
      {hasGradient && (
        <>
          <Defs>
            <LinearGradient id={gradientId} x1={0} y1={0} x2={0} y2={1}>
              <Stop offset={0} stopColor={color} stopOpacity={0.28} />
              <Stop offset={1} stopColor={color} stopOpacity={0.02} />
            </LinearGradient>
          </Defs>
          <Path d={area()} fill={`url(#${gradientId})`} />
        </>
      )}
      <Path d={line} {...stroke} strokeWidth={1.5} fill="none" />
      {dots && <Path d={dots} {...stroke} strokeWidth={5} />}
    </>
  );
}
