/** Lets a finger or the mouse read the points of a chart, and marks the one that is read. */
import {useEffect, useEffectEvent, useRef, useState, type ReactNode} from 'react';
import type {ChartSeries} from '@/charts/data/chartData';
import type {ChartViewProps} from './chartView';
import type {Frame} from './frame';
import {Marker} from './Marker';
import type {Stop, Stops} from './stops';
import {TouchSurface} from './TouchSurface';

type HighlightingProps = Pick<
  ChartViewProps,
  'xScalable' | 'defaultHighlightable' | 'isHighlightShown' | 'onHighlightChanged'
> & {
  series: ChartSeries[];
  stops: Stops;
  frame: Frame;
  slotWidth: number;
  /** The picture, which is not drawn anew when another point is read. */
  children: ReactNode;
};

/** A point of one picture. On the next one it says nothing. */
type Reading = {stop: Stop; series: ChartSeries[]};

const isSame = (one: Reading | undefined, other: Reading | undefined) =>
  one?.series === other?.series && one?.stop.x === other?.stop.x;

export function Highlighting({
  series,
  stops,
  frame,
  slotWidth,
  xScalable = true,
  defaultHighlightable = false,
  isHighlightShown = true,
  onHighlightChanged,
  children,
}: HighlightingProps) {
  const readingOf = (stop: Stop | undefined) => stop && {stop, series};
  const [reading, setReading] = useState(() =>
    defaultHighlightable ? readingOf(stops.all().at(-1)) : undefined,
  );
  // Listeners that read the state itself would have to be bound anew at every point.
  const latest = useRef(reading);

  const report = (shown: Reading | undefined) =>
    onHighlightChanged?.({nativeEvent: {highlight: shown?.stop.highlight}});
  const highlight = (next: Reading | undefined) => {
    if (isSame(next, latest.current)) return;
    latest.current = next;
    setReading(next);
    report(next);
  };
  const reportFirst = useEffectEvent(() => reading && report(reading));
  useEffect(() => void reportFirst(), []);
  useEffect(() => {
    // A point whose values have been closed can be read again.
    if (!isHighlightShown) latest.current = undefined;
  }, [isHighlightShown]);

  return (
    <>
      <TouchSurface
        leavesSwipes={!xScalable}
        onFollow={x => highlight(readingOf(stops.nearest(x)))}
        onTap={x => {
          const next = readingOf(stops.nearest(x));
          highlight(isSame(next, latest.current) ? undefined : next);
        }}
        onLeave={() => highlight(undefined)}
      >
        {children}
      </TouchSurface>
      {reading?.series === series && isHighlightShown && (
        <Marker stop={reading.stop} frame={frame} slotWidth={slotWidth} />
      )}
    </>
  );
}
