/** Puts series on at most two axes, each with its unit, its scale and tidy grid lines. */
import {PeriodType, type Period} from '@/foundation/enums/periodType';
import {convert, type ValueKind} from '@/foundation/units/units';
import {ColorPalette} from '@/theme/palette';
import type {ChartAxisConfig, ChartData, ChartSeries, ChartSourceSeries} from './chartData';
import {binary, findGridLines} from './gridLines';

/** Room above the highest and below the lowest point. */
const HEADROOM = 1.05;
const FONT_SIZE = 9;

export type ChosenSeries = Pick<ChartSeries, 'name' | 'title' | 'color'> & {
  source: ChartSourceSeries;
  /** Series of one unit share an axis. */
  unit: ValueKind | undefined;
};

type Side = ChartSeries['axisDependency'];
type Range = {max: number; min: number};
type Axis = {config: ChartAxisConfig; datas: ChartSeries[]};
type AxisRules = {precision: typeof binary};

const axisColors = {left: ColorPalette.chartYAxisLeftColor, right: ColorPalette.chartYAxisRightColor};

export function buildChart(
  chosen: ChosenSeries[],
  periodType: Period,
  name: string,
  rules: AxisRules = {precision: binary},
): ChartData {
  const groups = [...new Set(chosen.map(({unit}) => unit))].map(unit =>
    chosen.filter(series => series.unit === unit),
  );
  const [left, right] =
    groups.length > 2
      ? [commonAxis(chosen, rules)]
      : groups.map((group, index) => unitAxis(group, index === 0 ? 'left' : 'right', rules));

  return {
    dataSets: {datas: [...(left?.datas ?? []), ...(right?.datas ?? [])], name},
    leftAxisConfig: left?.config ?? axisConfig('left', {intervalList: [5, 4, 3, 2, 1, 0], digits: 0}),
    rightAxisConfig: right?.config ?? null,
    xAxisConfig: {
      textColor: ColorPalette.chartXAxisColor,
      fontSize: FONT_SIZE,
      centerLabelEnabled: periodType !== PeriodType.Day,
      ...xLabelCount(chosen, periodType),
    },
    periodType,
  };
}

/** Series of one unit, in the thousands that suit the largest of them. */
function unitAxis(group: ChosenSeries[], side: Side, {precision}: AxisRules): Axis {
  const {max, min} = withHeadroom(group.map(({source}) => source));
  const top = Math.max(max, 0);
  const bottom = Math.min(min, 0);
  const {unit, scale = 1} = convert(Math.max(top, -bottom), group[0]?.unit);
  return {
    config: axisConfig(side, {...findGridLines(top / scale, bottom / scale, precision), unit}),
    datas: group.map(series => scaled(series, scale, side)),
  };
}

/** Series of many units, each as high as the chart: their shapes can be compared, their values not. */
function commonAxis(chosen: ChosenSeries[], {precision}: AxisRules): Axis {
  const scales = chosen.map(({source}) => Math.max(Math.abs(source.max), Math.abs(source.min)) || 1);
  const {max, min} = withHeadroom(
    chosen.map(({source}, index) => ({max: source.max / scales[index]!, min: source.min / scales[index]!})),
  );
  return {
    config: axisConfig('left', {...findGridLines(max, min, precision), drawLabels: false}),
    datas: chosen.map((series, index) => scaled(series, scales[index]!, 'left')),
  };
}

const withHeadroom = (ranges: Range[]): Range => ({
  max: Math.max(...ranges.map(({max}) => max)) * HEADROOM,
  min: Math.min(...ranges.map(({min}) => min)) * HEADROOM,
});

const scaled = ({source, ...series}: ChosenSeries, scale: number, side: Side): ChartSeries => ({
  ...series,
  axisDependency: side,
  datas: source.datas.map(point => ({...point, y: Number(point.y) / scale})),
});

function axisConfig(
  side: Side,
  {intervalList, ...rest}: Pick<ChartAxisConfig, 'intervalList' | 'digits'> & Partial<ChartAxisConfig>,
): ChartAxisConfig {
  return {
    enable: true,
    unit: '',
    textColor: axisColors[side],
    fontSize: FONT_SIZE,
    intervalList,
    max: intervalList[0]!,
    min: intervalList.at(-1)!,
    labelCount: intervalList.length,
    drawLabels: true,
    ...rest,
  };
}

function xLabelCount(chosen: ChosenSeries[], periodType: Period) {
  switch (periodType) {
    case PeriodType.Month:
      return {labelCount: 15};
    case PeriodType.Year:
      return {labelCount: 12};
    case PeriodType.Total:
      return {labelCount: Math.max(1, ...chosen.map(({source}) => source.datas.length))};
  }
}
