/** The ground of both charts: axes and weather, the series that grow on it, and the line under a finger. */
import {useLayoutEffect, useRef, useState, type ComponentType} from 'react';
import {View, type LayoutChangeEvent} from 'react-native';
import Svg from 'react-native-svg';
import type {ChartSeries} from '@/charts/data/chartData';
import {Axes} from './Axes';
import type {ChartViewProps} from './chartView';
import {frameOf, type Frame, type Size} from './frame';
import {GrowingLayer} from './GrowingLayer';
import {Highlighting} from './Highlighting';
import {spokenSeries} from './spokenSeries';
import {stopFinder} from './stops';
import type {AxisKind, XAxis} from './xAxis';

export type SeriesProps = {
  series: ChartSeries[];
  /** Only the series of this axis are drawn. */
  side: ChartSeries['axisDependency'];
  frame: Frame;
  axis: XAxis;
};

type ChartCanvasProps = ChartViewProps & {
  axisKind: AxisKind;
  Series: ComponentType<SeriesProps>;
};

const SIDES = ['left', 'right'] as const;
const noSeries: ChartSeries[] = [];

export function ChartCanvas(chart: ChartCanvasProps) {
  const area = useRef<View>(null);
  const [size, setSize] = useState<Size>();
  const series = chart.dataSets?.datas ?? noSeries;

  // The system tells the size only after it has shown the empty area: the chart would come a frame late.
  useLayoutEffect(() => {
    const {offsetWidth: width, offsetHeight: height} = area.current as unknown as HTMLElement;
    if (width > 0) setSize({width, height});
  }, []);
  const adapt = ({nativeEvent: {layout}}: LayoutChangeEvent) => {
    const isSame = size && Math.abs(size.width - layout.width) + Math.abs(size.height - layout.height) < 1;
    if (!isSame) setSize({width: layout.width, height: layout.height});
  };

  return (
    <View
      ref={area}
      style={chart.style}
      accessible
      role="img"
      aria-label={spokenSeries(series, chart.periodType, chart.timezone)}
      onLayout={adapt}
    >
      {size && size.width > 0 && <Drawing {...chart} series={series} size={size} />}
    </View>
  );
}

type DrawingProps = ChartCanvasProps & {series: ChartSeries[]; size: Size};

function Drawing({
  series,
  size,
  axisKind,
  Series,
  leftAxisConfig,
  rightAxisConfig,
  xAxisConfig,
  sideRoom,
  timezone,
  xScalable,
  defaultHighlightable,
  isHighlightShown,
  onHighlightChanged,
}: DrawingProps) {
  const frame = frameOf({leftAxisConfig, rightAxisConfig, xAxisConfig}, size, axisKind.overhang, sideRoom);
  const axis = axisKind.build(frame, series, xAxisConfig, timezone);
  const picture = (
    <>
      <Axes size={size} frame={frame} axis={axis} config={xAxisConfig} />
      {SIDES.filter(side => series.some(({axisDependency}) => axisDependency === side)).map(side => (
        <GrowingLayer key={side} base={frame.scales[side](0)} height={size.height}>
          <Svg {...size}>
            <Series series={series} side={side} frame={frame} axis={axis} />
          </Svg>
        </GrowingLayer>
      ))}
    </>
  );
  if (!onHighlightChanged) return picture;

  const stops = stopFinder(series, frame, axis);
  const highlighting = {xScalable, defaultHighlightable, isHighlightShown, onHighlightChanged};
  return (
    <Highlighting series={series} stops={stops} frame={frame} slotWidth={axis.slotWidth} {...highlighting}>
      {picture}
    </Highlighting>
  );
}
