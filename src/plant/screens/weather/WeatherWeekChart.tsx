/*
 * Draws two temperature curves, with the name, date and icon of each day above them, in a strip
 * that scrolls sideways. Curves turns the days into points, scales both series to one shared axis
 * and draws lines, dots and labels. The row of days is laid over the same area, so its columns
 * must line up with the points.
 */
import {curveNatural, line} from 'd3-shape';
import {Image, ScrollView, StyleSheet, View} from 'react-native';
import Svg, {Circle, Path, Text} from 'react-native-svg';
import {labelFontFamily} from '@/charts/views/labelFontFamily';
import {i18nt} from '@/foundation/i18n/i18n';
import {convertTempByTempUnit, type TempUnitItem} from '@/foundation/units/temperature';
import type {WeatherDayCard} from '@/store/records/weatherRecord';
import {ColorPalette} from '@/theme/palette';
import {WINDOW_WIDTH} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';

type WeatherWeekChartProps = {days: readonly WeatherDayCard[]; tempUnit: TempUnitItem};

/** Wide enough for the longest name of a weekday in each column. */
const WIDTH = Math.max(7 * 88, WINDOW_WIDTH);
/**
 * With the two margins below, 250 - 120 - 30 = 100 remains for the curves.
 */
const HEIGHT = 250;
/** The space above the curves for the days, and below them for the labels. */
const TOP = 120;
const BOTTOM = 30;

/** A chart of the lowest and the highest temperature on each of the next seven days. */
export const WeatherWeekChart = ({days, tempUnit}: WeatherWeekChartProps) => (
  <View>
    <SubText t15 bold style={styles.title}>
      {i18nt('weatherpage1')}
    </SubText>
    <HorizontalSeparator style={styles.line} />
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.strip}>
      {days.length > 0 && (
        <View style={styles.chart}>
          <Curves days={days} tempUnit={tempUnit} />
          <View style={styles.days}>
            {days.map(({date, weekDay, weatherIcon}) => (
              <View key={date} style={styles.day}>
                <SubText t14 color={ColorPalette.weatherTextColor} numberOfLines={1}>
                  {weekDay}
                </SubText>
                <SubText t11 color={ColorPalette.weatherTextColor}>
                  {date}
                </SubText>
                <Image source={weatherIcon} style={styles.picture} />
              </View>
            ))}
          </View>
        </View>
      )}
    </ScrollView>
  </View>
);

type Point = {x: number; degrees: number};

/**
 * Each point sits in the middle of its column: with seven days and a width of 616, a column is 88
 * wide and the first points are at 44 and 132. The index is taken before the filter, so a missing
 * day leaves its gap and the others stay under their names; the line then joins the neighbours
 * across it.
 */
function Curves({days, tempUnit}: WeatherWeekChartProps) {
  // Days without a value have no point.
  const createPoints = (field: 'min' | 'max'): Point[] =>
    days
      .map((day, index) => ({
        x: ((index + 0.5) * WIDTH) / days.length,
        degrees: Number(convertTempByTempUnit(day[field], tempUnit)),
      }))
      .filter(({degrees}) => Number.isFinite(degrees));
  const lows = createPoints('min');
  const highs = createPoints('max');
  const all = [...lows, ...highs].map(({degrees}) => degrees);
  // One degree of room is added at each end. It also keeps the range above zero: if all values are
  // 20, `top` is 21, the range is 2 and the points lie at 120 + 1 / 2 * 100 = 170. Without any
  // values both results are infinite, but then no point asks for a height.
  const top = Math.max(...all) + 1;
  const range = top - (Math.min(...all) - 1);
  // SVG heights grow downwards, hence `top - degrees`. For values from 10 to 20 the range is 12,
  // so 20 lies at about 128 and 10 at about 212.
  const getY = (degrees: number) => TOP + ((top - degrees) / range) * (HEIGHT - TOP - BOTTOM);

  // The curve passes through the points but can swing slightly beyond them in between. For an
  // empty series it returns null, which becomes an empty path.
  const curve = line<Point>()
    .x(({x}) => x)
    .y(({degrees}) => getY(degrees))
    .curve(curveNatural);
  // Labels of the lows go below their dots and those of the highs above, which keeps the two sets
  // apart. The colours also serve as keys, so they must differ.
  const series = [
    {points: lows, color: ColorPalette.weatherLowLineColor, labelShift: 20},
    {points: highs, color: ColorPalette.weatherHighLineColor, labelShift: -10},
  ];
  return (
    <Svg width={WIDTH} height={HEIGHT}>
      {series.map(({points, color}) => (
        <Path key={color} d={curve(points) ?? ''} stroke={color} strokeLinecap="round" fill="none" />
      ))}
      {series.flatMap(({points, color, labelShift}) =>
        points.flatMap(({x, degrees}) => [
          <Circle
            key={`${color} ${x}`}
            cx={x}
            cy={getY(degrees)}
            r={3}
            fill="white"
            stroke={color}
            strokeWidth={2}
          />,
          <Text
            key={`${color} ${x} text`}
            x={x}
            y={getY(degrees) + labelShift}
            textAnchor="middle"
            fontSize={12}
            fontFamily={labelFontFamily}
            fill={ColorPalette.weatherTextColor}
          >
            {`${degrees}${tempUnit.unit}`}
          </Text>,
        ]),
      )}
    </Svg>
  );
}

/**
 * The days lie over the drawing from its upper edge and must fit into the space kept free by
 * `TOP`. Equal flex gives them the column width that the points assume.
 */
const styles = StyleSheet.create({
  title: {marginLeft: spacing.s16, paddingVertical: spacing.s16},
  line: {marginLeft: spacing.s16},
  strip: {marginTop: spacing.s8, marginBottom: spacing.s16},
  chart: {width: WIDTH, height: HEIGHT},
  days: {position: 'absolute', width: '100%', flexDirection: 'row'},
  day: {flex: 1, alignItems: 'center', paddingTop: 5},
  picture: {width: 40, height: 40, marginTop: 5},
});
