/*
 * Measures its container first and draws nothing until the width is known. `ChartContent` then
 * derives the layout from the size, the x axis from the layout, and the touch positions from both,
 * so drawing and highlighting share the same coordinates. Without `onHighlightChanged`, the chart
 * is drawn but does not react to touches.
 */
import {useLayoutEffect, useRef, useState, type ComponentType} from 'react';
import {View, type LayoutChangeEvent} from 'react-native';
import Svg from 'react-native-svg';
import type {ChartSeries} from '@/charts/data/chartData';
import {Axes} from './Axes';
import {calculateChartLayout, type ChartLayout, type Size} from './chartLayout';
import type {ChartViewProps} from './chartViewProps';
import {getChartAccessibilityLabel} from './getChartAccessibilityLabel';
import {GrowFromBaseline} from './GrowFromBaseline';
import {HighlightLayer} from './HighlightLayer';
import {createHighlightPositions} from './highlightPositions';
import type {XAxisType, XAxis} from './xAxis';

export type SeriesProps = {
  /**
   * Holds the series of both axes, so the component has to filter them by `side` itself.
   */
  series: ChartSeries[];
  /** Only the series of this axis are drawn. */
  side: ChartSeries['axisDependency'];
  layout: ChartLayout;
  axis: XAxis;
};

type ChartCanvasProps = ChartViewProps & {
  /**
   * Supplies the label overhang for the layout and builds the x axis from the finished layout.
   */
  xAxisType: XAxisType;
  Series: ComponentType<SeriesProps>;
};

const SIDES = ['left', 'right'] as const;
/**
 * A constant, because `HighlightLayer` compares series by reference: a new empty array in each
 * render would count as other series.
 */
const noSeries: ChartSeries[] = [];

/**
 * Draws the parts that line charts and bar charts have in common: the axes, the weather, and the highlight of the
 * touched point. `Series` draws the lines or bars.
 */
export function ChartCanvas(chart: ChartCanvasProps) {
  const container = useRef<View>(null);
  const [size, setSize] = useState<Size>();
  const series = chart.dataSets?.datas ?? noSeries;

  // Measure the size before the first frame. `onLayout` is called later, so the chart would appear one frame late.
  useLayoutEffect(() => {
    const {offsetWidth: width, offsetHeight: height} = container.current as unknown as HTMLElement;
    // With a width of 0 the size stays unset, and `onLayout` provides it later.
    if (width > 0) setSize({width, height});
  }, []);
  const updateSize = ({nativeEvent: {layout}}: LayoutChangeEvent) => {
    // `offsetWidth` and `offsetHeight` are whole numbers, but `onLayout` can report fractions. A
    // measured 300 x 200 and a reported 300.4 x 200.3 differ by 0.7 in total, so the chart is not
    // rendered a second time.
    const isUnchanged =
      size && Math.abs(size.width - layout.width) + Math.abs(size.height - layout.height) < 1;
    if (!isUnchanged) setSize({width: layout.width, height: layout.height});
  };

  return (
    <View
      ref={container}
      style={chart.style}
      accessible
      role="img"
      aria-label={getChartAccessibilityLabel(series, chart.periodType, chart.timezone)}
      onLayout={updateSize}
    >
      {size && size.width > 0 && <ChartContent {...chart} series={series} size={size} />}
    </View>
  );
}

type ChartContentProps = ChartCanvasProps & {series: ChartSeries[]; size: Size};

function ChartContent({
  series,
  size,
  xAxisType,
  Series,
  leftAxisConfig,
  rightAxisConfig,
  xAxisConfig,
  minSideMargin,
  timezone,
  xScalable,
  defaultHighlightable,
  isHighlightShown,
  onHighlightChanged,
}: ChartContentProps) {
  const layout = calculateChartLayout(
    {leftAxisConfig, rightAxisConfig, xAxisConfig},
    size,
    xAxisType.getLabelOverhang,
    minSideMargin,
  );
  // Needs the finished layout, so it cannot move above `calculateChartLayout`.
  const axis = xAxisType.build(layout, series, xAxisConfig, timezone);
  // Each side gets its own growing layer, because the line at 0 can be at a different height on
  // each axis. Sides without series get none.
  const content = (
    <>
      <Axes size={size} layout={layout} axis={axis} config={xAxisConfig} />
      {SIDES.filter(side => series.some(({axisDependency}) => axisDependency === side)).map(side => (
        <GrowFromBaseline key={side} base={layout.scales[side](0)} height={size.height}>
          <Svg {...size}>
            <Series series={series} side={side} layout={layout} axis={axis} />
          </Svg>
        </GrowFromBaseline>
      ))}
    </>
  );
  if (!onHighlightChanged) return content;

  const positions = createHighlightPositions(series, layout, axis);
  // Options left undefined here take the defaults of `HighlightLayer`, such as `xScalable = true`.
  const highlighting = {xScalable, defaultHighlightable, isHighlightShown, onHighlightChanged};
  return (
    <HighlightLayer
      series={series}
      positions={positions}
      layout={layout}
      slotWidth={axis.slotWidth}
      {...highlighting}
    >
      {content}
    </HighlightLayer>
  );
}
