import {Path} from 'react-native-svg';
import {parseChartValue} from '@/charts/data/chartValue';
import {buildBarsPath, getBarGroupLayout} from './bars';
import {ChartCanvas, type SeriesProps} from './ChartCanvas';
import type {ChartViewProps} from './chartViewProps';
import {Curve} from './Curve';
import {barGroupAxis} from './xAxis';

/** A bar chart. Each x value, such as a day, has a group with one bar for each series. */
export const RNBarChart = (chart: ChartViewProps) => (
  <ChartCanvas {...chart} xAxisType={barGroupAxis} Series={Bars} />
);

/** Points. */
const MIN_READABLE_WIDTH = 3;

function Bars({series, side, layout, axis: {getX, slotWidth}}: SeriesProps) {
  const {width, getOffset} = getBarGroupLayout(series.length, slotWidth);
  // Draw curves if the bars would be too thin, such as for a month with many series.
  const isCrowded = series.length > 1 && width < MIN_READABLE_WIDTH;
  return series.map(({name, color, datas, axisDependency}, index) => {
    if (axisDependency !== side) return null;
    const getY = layout.scales[side];
    if (isCrowded) {
      const measured = datas.filter(({value}) => parseChartValue(value) !== undefined);
      return <Curve key={name} isDotted datas={measured} color={color} getX={getX} getY={getY} />;
    }
    return (
      <Path key={name} d={buildBarsPath(datas, width, x => getX(x) + getOffset(index), getY)} fill={color} />
    );
  });
}
