/** Draws the record of a month, a year or all years as groups of bars. */
import {Path} from 'react-native-svg';
import {barsOf, groupBars} from './bars';
import {ChartCanvas, type SeriesProps} from './ChartCanvas';
import type {ChartViewProps} from './chartView';
import {slotsAxis} from './xAxis';

export const RNBarChart = (chart: ChartViewProps) => (
  <ChartCanvas {...chart} axisKind={slotsAxis} Series={Bars} />
);

function Bars({series, side, frame, axis: {place, slotWidth}}: SeriesProps) {
  const {width, startOf} = groupBars(series.length, slotWidth);
  return series.map(
    ({name, color, datas, axisDependency}, index) =>
      axisDependency === side && (
        <Path
          key={name}
          d={barsOf(datas, width, x => place(x) + startOf(index), frame.scales[side])}
          fill={color}
        />
      ),
  );
}
