import {type ReactNode, useEffect, useEffectEvent, useRef, useState} from 'react';
import type {ChartSeries} from '@/charts/data/chartData';
import type {ChartLayout} from './chartLayout';
import type {ChartViewProps} from './chartViewProps';
import {HighlightMarker} from './HighlightMarker';
import type {HighlightPosition, HighlightPositions} from './highlightPositions';
import {TouchSurface} from './TouchSurface';

type HighlightLayerProps = Pick<
  ChartViewProps,
  'xScalable' | 'defaultHighlightable' | 'isHighlightShown' | 'onHighlightChanged'
> & {
  series: ChartSeries[];
  positions: HighlightPositions;
  layout: ChartLayout;
  slotWidth: number;
  /** The chart, which is not rendered again when the highlight changes. */
  children: ReactNode;
};

/**
 * The highlighted position, and the series that the chart showed at that time. When the chart shows other series, the
 * highlight disappears.
 */
type HighlightState = {position: HighlightPosition; series: ChartSeries[]};

const isSame = (one: HighlightState | undefined, other: HighlightState | undefined) =>
  one?.series === other?.series && one?.position.x === other?.position.x;

/** Highlights the point of a chart that the user touches or points at with the mouse, and reports its values. */
export function HighlightLayer({
  series,
  positions,
  layout,
  slotWidth,
  xScalable = true,
  defaultHighlightable = false,
  isHighlightShown = true,
  onHighlightChanged,
  children,
}: HighlightLayerProps) {
  const withSeries = (position: HighlightPosition | undefined) => position && {position, series};
  const [highlighted, setHighlighted] = useState(() =>
    defaultHighlightable ? withSeries(positions.getAll().at(-1)) : undefined,
  );
  // A ref, because event handlers that use the state would have to be created again for each highlighted point.
  const latest = useRef(highlighted);

  const report = (current: HighlightState | undefined) =>
    onHighlightChanged?.({nativeEvent: {highlight: current?.position.highlight}});
  const highlight = (next: HighlightState | undefined) => {
    if (isSame(next, latest.current)) return;
    latest.current = next;
    setHighlighted(next);
    report(next);
  };
  const reportInitial = useEffectEvent(() => highlighted && report(highlighted));
  useEffect(() => void reportInitial(), []);
  useEffect(() => {
    // After the user has closed the popup, a tap on the same point has to open it again.
    if (!isHighlightShown) latest.current = undefined;
  }, [isHighlightShown]);

  return (
    <>
      <TouchSurface
        isInPager={!xScalable}
        onMove={x => highlight(withSeries(positions.findNearest(x)))}
        onTap={x => {
          const next = withSeries(positions.findNearest(x));
          highlight(isSame(next, latest.current) ? undefined : next);
        }}
        onMouseLeave={() => highlight(undefined)}
      >
        {children}
      </TouchSurface>
      {highlighted?.series === series && isHighlightShown && (
        <HighlightMarker position={highlighted.position} layout={layout} slotWidth={slotWidth} />
      )}
    </>
  );
}
