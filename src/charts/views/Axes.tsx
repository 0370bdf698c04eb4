import {StyleSheet} from 'react-native';
import Svg, {G, Path, Text} from 'react-native-svg';
import type {ChartXAxisConfig} from '@/charts/data/chartData';
import {ColorPalette} from '@/theme/palette';
import type {ChartLayout, Size} from './chartLayout';
import {labelFontFamily} from './labelFontFamily';
import {buildWeatherIconPaths} from './weatherIcons';
import type {XAxis} from './xAxis';

type AxesProps = {
  size: Size;
  layout: ChartLayout;
  axis: XAxis;
  config: ChartXAxisConfig | undefined;
};

/** Points between a label and the grid. */
const MARGIN = 4;

/** Draws the grid of a chart, the labels of its axes, and the weather icons. */
export function Axes({size, layout, axis, config}: AxesProps) {
  const {left, right, lines, fontSize} = layout;
  const buildGridPath = (isZero: boolean) =>
    lines
      .filter(line => line.isZero === isZero)
      .map(({y}) => `M${left} ${y}H${right}`)
      .join('');

  return (
    <Svg {...size} style={StyleSheet.absoluteFill}>
      <Path d={buildGridPath(false)} stroke={ColorPalette.divideLine} strokeWidth={1} strokeDasharray="3 3" />
      <Path d={buildGridPath(true)} stroke={ColorPalette.textDescribeColor} strokeWidth={1} />
      <G
        fontSize={fontSize}
        fontFamily={labelFontFamily}
        fill={config?.textColor ?? ColorPalette.chartXAxisColor}
      >
        {buildTexts(layout, axis, size).map(({text, x, y, anchor}, index) => (
          <Text key={index} x={x} y={y} textAnchor={anchor}>
            {text}
          </Text>
        ))}
      </G>
      {buildWeatherRow(layout, axis, config).map(({color, d}) => (
        <Path key={color} d={d} fill={color} />
      ))}
    </Svg>
  );
}

type PositionedText = {text: string | undefined; x: number; y: number; anchor: 'start' | 'middle' | 'end'};

/**
 * Returns the units above the grid, the values beside it, and the labels of the x axis below it. `y` is the baseline of
 * a text.
 */
function buildTexts(
  {left, right, bottom, lines, units, fontSize}: ChartLayout,
  {labels}: XAxis,
  {width}: Size,
) {
  const middle = fontSize / 3;
  const texts: PositionedText[] = [
    {text: units.left, x: 0, y: fontSize, anchor: 'start'},
    {text: units.right, x: width, y: fontSize, anchor: 'end'},
    ...lines.flatMap<PositionedText>(line => [
      {text: line.left, x: left - MARGIN, y: line.y + middle, anchor: 'end'},
      {text: line.right, x: right + MARGIN, y: line.y + middle, anchor: 'start'},
    ]),
    ...labels.map<PositionedText>(({text, x}) => ({
      text,
      x,
      y: bottom + fontSize + MARGIN,
      anchor: 'middle',
    })),
  ];
  return texts.filter(({text}) => text);
}

/** Builds the row of weather icons. Icons that would overlap the previous one are left out. */
function buildWeatherRow(
  {bottom, fontSize}: ChartLayout,
  {getX}: XAxis,
  config: ChartXAxisConfig | undefined,
) {
  const {datas = [], iconSize = 0, iconMarginTop = 0} = config ?? {};
  let end = -Infinity;
  const row = datas
    .map(({x, y}) => ({x: getX(x), icon: String(y)}))
    .sort((one, other) => one.x - other.x)
    .filter(({x}) => {
      if (x - iconSize / 2 < end) return false;
      end = x + iconSize / 2;
      return true;
    });
  return buildWeatherIconPaths(row, bottom + fontSize + MARGIN + iconMarginTop, iconSize);
}
