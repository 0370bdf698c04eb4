import {StyleSheet, View} from 'react-native';
import {Constant} from '@/foundation/config/constant';
import {ColorPalette} from '@/theme/palette';
import {scaleSize, setFontSize, WINDOW_WIDTH} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import type {ChartParameter} from './data/chartData';

type ChartLegendProps = {
  parameterList: readonly ChartParameter[] | null | undefined;
  /** Called with the updated list when the user hides or shows a series. */
  onChange: (parameterList: ChartParameter[]) => void;
};

/** The legend of a chart. A tap on a series hides it or shows it again. */
export function ChartLegend({parameterList, onChange}: ChartLegendProps) {
  const all = parameterList ?? [];
  const toggle = (pressed: ChartParameter) =>
    onChange(all.map(one => (one === pressed ? {...one, enableInView: !one.enableInView} : one)));
  return (
    <View style={styles.legend}>
      {splitIntoColumns(all.filter(({isSelected}) => isSelected)).map((column, index) => (
        <View key={index} style={styles.column}>
          {column.map(series => (
            <LegendItem key={series.key} series={series} onPress={() => toggle(series)} />
          ))}
        </View>
      ))}
    </View>
  );
}

type LegendItemProps = {series: ChartParameter; onPress: () => void};

const LegendItem = ({series: {title, color, enableInView = false}, onPress}: LegendItemProps) => (
  <SubTouchableOpacity
    acceptsRapidPresses
    accessibilityRole="checkbox"
    aria-checked={enableInView}
    onPress={onPress}
    style={styles.series}
  >
    <Icon name="multiple-selected" size={DOT_SIZE} color={enableInView ? color : ColorPalette.fCBCBCB} />
    <SubText t11 color={enableInView ? ColorPalette.f686666 : ColorPalette.fCBCBCB} style={styles.title}>
      {title || Constant.NO_DATA_SHOW}
    </SubText>
  </SubTouchableOpacity>
);

const DOT_SIZE = scaleSize(10);
/** The width of the card that contains the chart, without margins and paddings. */
const LEGEND_WIDTH = WINDOW_WIDTH - 2 * (spacing.s16 + spacing.s12);

/** Splits the series into three columns if the titles of a row fit on one line, otherwise into two. */
function splitIntoColumns(series: ChartParameter[]): ChartParameter[][] {
  const split = (count: number) => {
    const height = Math.ceil(series.length / count);
    return Array.from({length: count}, (_, column) => series.slice(column * height, (column + 1) * height));
  };
  const threeColumns = split(3);
  const width = threeColumns.reduce((sum, column) => sum + Math.max(0, ...column.map(estimateWidth)), 0);
  return width <= LEGEND_WIDTH ? threeColumns : split(2);
}

/**
 * Estimates the width of an item in points. Chinese, Japanese and Korean characters are about twice as wide as others.
 */
const estimateWidth = ({title}: ChartParameter) =>
  DOT_SIZE +
  3 * spacing.s4 +
  Array.from(title ?? '').reduce((sum, letter) => sum + (letter > '\u1100' ? 1 : 0.55), 0) * setFontSize(11);

const styles = StyleSheet.create({
  legend: {flexDirection: 'row', justifyContent: 'space-evenly'},
  column: {flexShrink: 1},
  series: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s4,
    minHeight: touchTarget,
    paddingHorizontal: spacing.s4,
  },
  title: {flexShrink: 1},
});
