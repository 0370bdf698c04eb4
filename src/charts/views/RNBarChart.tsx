/** Draws the record of a month, a year or all years as groups of bars. */
import {Path} from 'react-native-svg';
import {parseChartValue} from '@/charts/data/chartValue';
import {barsOf, groupBars} from './bars';
import {ChartCanvas, type SeriesProps} from './ChartCanvas';
import type {ChartViewProps} from './chartView';
import {Curve} from './Curve';
import {slotsAxis} from './xAxis';

export const RNBarChart = (chart: ChartViewProps) => (
  <ChartCanvas {...chart} axisKind={slotsAxis} Series={Bars} />
);

/** Of bars that can still be told apart. */
const READABLE = 3;

function Bars({series, side, frame, axis: {place, slotWidth}}: SeriesProps) {
  const {width, startOf} = groupBars(series.length, slotWidth);
  // A month of many series would be a hundred hairs.
  const isCrowded = series.length > 1 && width < READABLE;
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
