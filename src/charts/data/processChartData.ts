/** Builds the charts of devices, whose series are chosen freely and coloured by turns. */
import type {Period} from '@/foundation/enums/periodType';
import {ColorPalette} from '@/theme/palette';
import {buildChart, type ChosenSeries} from './buildChart';
import type {ChartData, ChartParameter, ChartSourceSeries} from './chartData';
import {decimal} from './gridLines';

const colorAt = (index: number): string =>
  ColorPalette.chartColorList[index % ColorPalette.chartColorList.length]!;

/** The selected parameters. Their colours are written onto the entries themselves, for legend and chart. */
export function getParameterList<Parameter extends ChartParameter>(
  parameterList: Parameter[] | null | undefined,
): Parameter[] {
  if (!Array.isArray(parameterList)) return [];
  const selected = parameterList.filter(({isSelected}) => isSelected);
  selected.forEach((parameter, index) => (parameter.color = colorAt(index)));
  return selected;
}

export function processChartData(
  seriesMap: Record<string, ChartSourceSeries>,
  parameterList: ChartParameter[],
  periodType: Period,
  name: string,
): ChartData {
  let uncoloured = 0;
  const chosen = parameterList.flatMap<ChosenSeries>(({key, title, unit, isSelected, color}) => {
    const source = seriesMap[key];
    if (!isSelected || !source) return [];
    return {name: key, title, unit, source, color: color ?? colorAt(uncoloured++)};
  });
  return buildChart(chosen, periodType, name, {precision: decimal});
}
