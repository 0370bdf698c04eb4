/** The grid of a chart with its values, units and times, and the weather below it. */
import {StyleSheet} from 'react-native';
import Svg, {G, Path, Text} from 'react-native-svg';
import type {ChartXAxisConfig} from '@/charts/data/chartData';
import {ColorPalette} from '@/theme/palette';
import type {Frame, Size} from './frame';
import {labelFamily} from './labelFamily';
import {weatherPaths} from './weatherPictures';
import type {XAxis} from './xAxis';

type AxesProps = {
  size: Size;
  frame: Frame;
  axis: XAxis;
  config: ChartXAxisConfig | undefined;
};

/** Between a value and the grid. */
const MARGIN = 4;

export function Axes({size, frame, axis, config}: AxesProps) {
  const {left, right, lines, fontSize} = frame;
  const grid = (isZero: boolean) =>
    lines
      .filter(line => line.isZero === isZero)
      .map(({y}) => `M${left} ${y}H${right}`)
      .join('');

  return (
    <Svg {...size} style={StyleSheet.absoluteFill}>
      <Path d={grid(false)} stroke={ColorPalette.divideLine} strokeWidth={1} strokeDasharray="3 3" />
      <Path d={grid(true)} stroke={ColorPalette.textDescribeColor} strokeWidth={1} />
      <G
        fontSize={fontSize}
        fontFamily={labelFamily}
        fill={config?.textColor ?? ColorPalette.chartXAxisColor}
      >
        {textsOf(frame, axis, size).map(({text, x, y, anchor}, index) => (
          <Text key={index} x={x} y={y} textAnchor={anchor}>
            {text}
          </Text>
        ))}
      </G>
      {weatherRow(frame, axis, config).map(({color, d}) => (
        <Path key={color} d={d} fill={color} />
      ))}
    </Svg>
  );
}

type PlacedText = {text: string | undefined; x: number; y: number; anchor: 'start' | 'middle' | 'end'};

/** The units above, the values at the sides and the times below. Texts stand on their base line. */
function textsOf({left, right, bottom, lines, units, fontSize}: Frame, {labels}: XAxis, {width}: Size) {
  const middle = fontSize / 3;
  const texts: PlacedText[] = [
    {text: units.left, x: 0, y: fontSize, anchor: 'start'},
    {text: units.right, x: width, y: fontSize, anchor: 'end'},
    ...lines.flatMap<PlacedText>(line => [
      {text: line.left, x: left - MARGIN, y: line.y + middle, anchor: 'end'},
      {text: line.right, x: right + MARGIN, y: line.y + middle, anchor: 'start'},
    ]),
    ...labels.map<PlacedText>(({text, x}) => ({text, x, y: bottom + fontSize + MARGIN, anchor: 'middle'})),
  ];
  return texts.filter(({text}) => text);
}

/** As many pictures as stand beside each other. */
function weatherRow({bottom, fontSize}: Frame, {place}: XAxis, config: ChartXAxisConfig | undefined) {
  const {datas = [], iconSize = 0, iconMarginTop = 0} = config ?? {};
  let end = -Infinity;
  const row = datas
    .map(({x, y}) => ({x: place(x), picture: String(y)}))
    .sort((one, other) => one.x - other.x)
    .filter(({x}) => {
      if (x - iconSize / 2 < end) return false;
      end = x + iconSize / 2;
      return true;
    });
  return weatherPaths(row, bottom + fontSize + MARGIN + iconMarginTop, iconSize);
}
