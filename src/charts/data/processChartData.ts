import type {Period} from '@/foundation/enums/periodType';
import {ColorPalette} from '@/theme/palette';
import {buildChart, type SelectedSeries} from './buildChart';
import type {ChartData, ChartParameter, ChartSourceSeries} from './chartData';
import {removeFloatError} from './gridLines';

const getColor = (index: number): string =>
  ColorPalette.chartColorList[index % ColorPalette.chartColorList.length]!;

/**
 * Returns the selected parameters after setting their colours. The passed objects are changed, because both the legend
 * and the chart read the colours from them.
 */
export function getParameterList<Parameter extends ChartParameter>(
  parameterList: Parameter[] | null | undefined,
): Parameter[] {
  if (!Array.isArray(parameterList)) return [];
  const selected = parameterList.filter(({isSelected}) => isSelected);
  selected.forEach((parameter, index) => (parameter.color = getColor(index)));
  return selected;
}

/**
 * Builds the chart of a device from its series and the selected parameters. Series without a colour get the next one of
 * `chartColorList`.
 */
export function processChartData(
  seriesMap: Record<string, ChartSourceSeries>,
  parameterList: ChartParameter[],
  periodType: Period,
  name: string,
): ChartData {
  let nextColorIndex = 0;
  const selectedSeries = parameterList.flatMap<SelectedSeries>(({key, title, unit, isSelected, color}) => {
    const source = seriesMap[key];
    if (!isSelected || !source) return [];
    return {name: key, title, unit, source, color: color ?? getColor(nextColorIndex++)};
  });
  return buildChart(selectedSeries, periodType, name, {roundDistance: removeFloatError});
}
