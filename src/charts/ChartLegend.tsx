/** Names the series of a chart, all of them at first sight. Where it can be changed, a press hides one and shows it again. */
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
  /** Gets the whole list with the new choice. */
  onChange: (parameterList: ChartParameter[]) => void;
};

export function ChartLegend({parameterList, onChange}: ChartLegendProps) {
  const all = parameterList ?? [];
  const flip = (pressed: ChartParameter) =>
    onChange(all.map(one => (one === pressed ? {...one, enableInView: !one.enableInView} : one)));
  return (
    <View style={styles.legend}>
      {columnsOf(all.filter(({isSelected}) => isSelected)).map((column, index) => (
        <View key={index} style={styles.column}>
          {column.map(series => (
            <Series key={series.key} series={series} onPress={() => flip(series)} />
          ))}
        </View>
      ))}
    </View>
  );
}

type SeriesProps = {series: ChartParameter; onPress: () => void};

const Series = ({series: {title, color, enableInView = false}, onPress}: SeriesProps) => (
  <SubTouchableOpacity
    isSteady
    accessibilityRole="checkbox"
    aria-checked={enableInView}
    onPress={onPress}
    style={styles.series}
  >
    <Icon name="multiple-selected" size={DOT} color={enableInView ? color : ColorPalette.fCBCBCB} />
    <SubText t11 color={enableInView ? ColorPalette.f686666 : ColorPalette.fCBCBCB} style={styles.title}>
      {title || Constant.NO_DATA_SHOW}
    </SubText>
  </SubTouchableOpacity>
);

const DOT = scaleSize(10);
/** The card of a chart, without its margins and paddings. */
const WIDTH = WINDOW_WIDTH - 2 * (spacing.s16 + spacing.s12);

/** Three columns if they have room, else two, in which a long title goes on in a second line. */
function columnsOf(series: ChartParameter[]): ChartParameter[][] {
  const split = (count: number) => {
    const height = Math.ceil(series.length / count);
    return Array.from({length: count}, (_, column) => series.slice(column * height, (column + 1) * height));
  };
  const wide = split(3);
  const width = wide.reduce((sum, column) => sum + Math.max(0, ...column.map(widthOf)), 0);
  return width <= WIDTH ? wide : split(2);
}

/** About, which is enough to choose by: letters of the Far East are twice as wide as others. */
const widthOf = ({title}: ChartParameter) =>
  DOT +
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
