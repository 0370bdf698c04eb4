import {Path} from 'react-native-svg';
import {parseChartValue} from '@/charts/data/chartValue';
import {barsOf, groupBars} from './bars';
import {ChartCanvas, type SeriesProps} from './ChartCanvas';
import type {ChartViewProps} from './chartView';
import {Curve} from './Curve';
import {slotsAxis} from './xAxis';

/** A bar chart. Each x value, such as a day, has a group with one bar for each series. */
export const RNBarChart = (chart: ChartViewProps) => (
  <ChartCanvas {...chart} axisKind={slotsAxis} Series={Bars} />
);

/** Points. */
const MIN_READABLE_WIDTH = 3;

function Bars({series, side, frame, axis: {place, slotWidth}}: SeriesProps) {
  const {width, startOf} = groupBars(series.length, slotWidth);
  // Draw curves if the bars would be too thin, such as for a month with many series.
  const isCrowded = series.length > 1 && width < MIN_READABLE_WIDTH;
  return series.map(({name, color, datas, axisDependency}, index) => {
    if (axisDependency !== side) return null;
    const placeY = frame.scales[side];
    if (isCrowded) {
      const measured = datas.filter(({value}) => parseChartValue(value) !== undefined);
      return <Curve key={name} isDotted datas={measured} color={color} placeX={place} placeY={placeY} />;
    }
    return <Path key={name} d={barsOf(datas, width, x => place(x) + startOf(index), placeY)} fill={color} />;
  });
}
