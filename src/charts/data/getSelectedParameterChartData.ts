/*
 * Turns series that are already loaded into the chart for the current selection. The parameters
 * come from `getPeriodParameters` and keep its order. Those that are drawn go to `buildChart` if
 * their series can be scaled, and to `otherDataList` if not. For a day or a month, the first entry
 * of `otherDataList` also becomes the icon row of the x axis.
 */
import {PeriodType, type Period} from '@/foundation/enums/periodType';
import type {TempUnitItem} from '@/foundation/units/temperature';
import {VarType} from '@/foundation/units/units';
import {ColorPalette} from '@/theme/palette';
import {buildChart, type SelectedSeries} from './buildChart';
import {getPeriodParameters, type ParameterLists} from './buildPlantOriginChartData';
import type {ChartData, OriginChartData, OtherChartData} from './chartData';

/**
 * Builds a chart with the selected parameters. The loaded data contain all parameters, so a new selection needs no
 * request.
 */
export function getSelectedParameterChartData({
  originChartData,
  periodType,
  name,
  tempUnit,
  ...lists
}: ParameterLists & {
  originChartData: OriginChartData | null | undefined;
  periodType: Period;
  name: string;
  tempUnit?: TempUnitItem;
}): ChartData {
  const selectedSeries: SelectedSeries[] = [];
  const otherDataList: OtherChartData[] = [];
  for (const parameter of getPeriodParameters(lists, periodType)) {
    const {key, title, color = ColorPalette.black} = parameter;
    const source = originChartData?.[key];
    if (!source || !parameter.isSelected || !parameter.enableInView) continue;
    if (!source.isUnitNormalizationEnable) {
      otherDataList.push({...source, name: key, title});
      continue;
    }
    // Only the unit changes here. The points in `source` are passed on as they are.
    const isFahrenheit = parameter.unit === VarType.TEMP && tempUnit?.value === 'F';
    selectedSeries.push({
      name: key,
      title,
      color,
      source,
      unit: isFahrenheit ? VarType.TEMP_F : parameter.unit,
    });
  }

  const chart = buildChart(selectedSeries, periodType, name);
  // For a year or all years this is null, and without a drawn weather series it is undefined.
  // Spreading either below adds nothing to the x axis.
  const weather = periodType === PeriodType.Day || periodType === PeriodType.Month ? otherDataList[0] : null;
  return {
    ...chart,
    xAxisConfig: {
      ...chart.xAxisConfig,
      ...(weather && {datas: weather.datas, iconSize: 15, iconMarginTop: 3}),
    },
    otherDataList,
  };
}
