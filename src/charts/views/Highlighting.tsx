/** Lets a finger or the mouse read the points of a chart, and marks the one that is read. */
import {useEffect, useEffectEvent, useState, type ReactNode} from 'react';
import type {ChartSeries} from '@/charts/data/chartData';
import type {ChartViewProps} from './chartView';
import type {Frame} from './frame';
import {Marker} from './Marker';
import {stopFinder, type Stop} from './stops';
import {TouchSurface} from './TouchSurface';
import type {XAxis} from './xAxis';

type HighlightingProps = Pick<
  ChartViewProps,
  'xScalable' | 'defaultHighlightable' | 'isHighlightShown' | 'onHighlightChanged'
> & {
  series: ChartSeries[];
  frame: Frame;
  axis: XAxis;
  /** The picture, which is not drawn anew when another point is read. */
  children: ReactNode;
};

export function Highlighting({
  series,
  frame,
  axis,
  xScalable = true,
  defaultHighlightable = false,
  isHighlightShown = true,
  onHighlightChanged,
  children,
}: HighlightingProps) {
  const stops = stopFinder(series, frame, axis);
  const [touched, setTouched] = useState(() => {
    const latest = defaultHighlightable ? stopFinder(series, frame, axis).all().at(-1) : undefined;
    return latest && {stop: latest, series};
  });
  // The line of a chart that has changed since, or whose values have been closed, is gone.
  const shown = touched?.series === series && isHighlightShown ? touched.stop : undefined;

  const report = (stop: Stop | undefined) =>
    onHighlightChanged?.({nativeEvent: {highlight: stop?.highlight}});
  const highlight = (stop: Stop | undefined) => {
    if (stop?.x === shown?.x) return;
    setTouched(stop && {stop, series});
    report(stop);
  };
  const reportFirst = useEffectEvent(() => touched && report(touched.stop));
  useEffect(() => void reportFirst(), []);

  return (
    <TouchSurface
      leavesSwipes={!xScalable}
      onFollow={x => highlight(stops.nearest(x))}
      onTap={x => {
        const stop = stops.nearest(x);
        highlight(stop?.x === shown?.x ? undefined : stop);
      }}
      onLeave={() => highlight(undefined)}
    >
      {children}
      {shown && <Marker stop={shown} frame={frame} slotWidth={axis.slotWidth} />}
    </TouchSurface>
  );
}
