import {type Period, PeriodType} from '@/foundation/enums/periodType';
import {convert, type ValueKind} from '@/foundation/units/units';
import {ColorPalette} from '@/theme/palette';
import type {ChartAxisConfig, ChartData, ChartSeries, ChartSourceSeries} from './chartData';
import {findGridLines, withoutRounding} from './gridLines';

/** Extends the y axis by this factor, so that the curves do not touch the edge of the chart. */
const HEADROOM = 1.05;
const FONT_SIZE = 9;

/** A series that the user has selected, before it is scaled to an axis. */
export type SelectedSeries = Pick<ChartSeries, 'name' | 'title' | 'color'> & {
  source: ChartSourceSeries;
  /** Series with the same unit share an axis. */
  unit: ValueKind | undefined;
};

type AxisSide = ChartSeries['axisDependency'];
type Range = {max: number; min: number};
type Axis = {config: ChartAxisConfig; datas: ChartSeries[]};
type AxisOptions = {roundDistance: typeof withoutRounding};

const axisTextColors = {left: ColorPalette.chartYAxisLeftColor, right: ColorPalette.chartYAxisRightColor};

/**
 * Builds the data of a chart. Series with the same unit share a y axis. With more than two units, all series share the
 * left one.
 */
export function buildChart(
  selected: SelectedSeries[],
  periodType: Period,
  name: string,
  options: AxisOptions = {roundDistance: withoutRounding},
): ChartData {
  const groups = [...new Set(selected.map(({unit}) => unit))].map(unit =>
    selected.filter(series => series.unit === unit),
  );
  const [left, right] =
    groups.length > 2
      ? [buildCommonAxis(selected, options)]
      : groups.map((group, index) => buildUnitAxis(group, index === 0 ? 'left' : 'right', options));

  return {
    dataSets: {datas: [...(left?.datas ?? []), ...(right?.datas ?? [])], name},
    leftAxisConfig: left?.config ?? createAxisConfig('left', {intervalList: [5, 4, 3, 2, 1, 0], digits: 0}),
    rightAxisConfig: right?.config ?? null,
    xAxisConfig: {
      textColor: ColorPalette.chartXAxisColor,
      fontSize: FONT_SIZE,
      centerLabelEnabled: periodType !== PeriodType.Day,
      ...getXLabelCount(selected, periodType),
    },
    periodType,
  };
}

/** Builds the axis of series with the same unit. The largest value determines whether the axis is in W, kW or MW. */
function buildUnitAxis(group: SelectedSeries[], side: AxisSide, {roundDistance}: AxisOptions): Axis {
  const {max, min} = addHeadroom(group.map(({source}) => source));
  const top = Math.max(max, 0);
  const bottom = Math.min(min, 0);
  const {unit, scale = 1} = convert(Math.max(top, -bottom), group[0]?.unit);
  return {
    config: createAxisConfig(side, {...findGridLines(top / scale, bottom / scale, roundDistance), unit}),
    datas: group.map(series => scaleSeries(series, scale, side)),
  };
}

/**
 * Builds one axis for series with different units. Each series is divided by its largest absolute value, so that users
 * can compare the shapes of the curves. The axis has no labels.
 */
function buildCommonAxis(selected: SelectedSeries[], {roundDistance}: AxisOptions): Axis {
  const scales = selected.map(({source}) => Math.max(Math.abs(source.max), Math.abs(source.min)) || 1);
  const {max, min} = addHeadroom(
    selected.map(({source}, index) => ({max: source.max / scales[index]!, min: source.min / scales[index]!})),
  );
  return {
    config: createAxisConfig('left', {...findGridLines(max, min, roundDistance), drawLabels: false}),
    datas: selected.map((series, index) => scaleSeries(series, scales[index]!, 'left')),
  };
}

const addHeadroom = (ranges: Range[]): Range => ({
  max: Math.max(...ranges.map(({max}) => max)) * HEADROOM,
  min: Math.min(...ranges.map(({min}) => min)) * HEADROOM,
});

const scaleSeries = ({source, ...series}: SelectedSeries, scale: number, side: AxisSide): ChartSeries => ({
  ...series,
  axisDependency: side,
  datas: source.datas.map(point => ({...point, y: Number(point.y) / scale})),
});

function createAxisConfig(
  side: AxisSide,
  {intervalList, ...rest}: Pick<ChartAxisConfig, 'intervalList' | 'digits'> & Partial<ChartAxisConfig>,
): ChartAxisConfig {
  return {
    enable: true,
    unit: '',
    textColor: axisTextColors[side],
    fontSize: FONT_SIZE,
    intervalList,
    max: intervalList[0]!,
    min: intervalList.at(-1)!,
    labelCount: intervalList.length,
    drawLabels: true,
    ...rest,
  };
}

function getXLabelCount(selected: SelectedSeries[], periodType: Period) {
  switch (periodType) {
    case PeriodType.Month:
      return {labelCount: 15};
    case PeriodType.Year:
      return {labelCount: 12};
    case PeriodType.Total:
      return {labelCount: Math.max(1, ...selected.map(({source}) => source.datas.length))};
  }
}
