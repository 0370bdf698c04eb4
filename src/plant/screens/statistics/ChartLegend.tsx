/** The series of a chart. A press hides one, and shows it again. */
import {ScrollView, StyleSheet} from 'react-native';
import type {ChartParameter} from '@/charts/data/chartData';
import {Constant} from '@/foundation/config/constant';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

/**
 * The legend keeps no state of its own: a press shows up only once the parent passes the changed
 * list back.
 */
type ChartLegendProps = {
  parameterList: readonly ChartParameter[] | null | undefined;
  /** Gets the whole list with the new choice. */
  onChange: (parameterList: ChartParameter[]) => void;
};

export function ChartLegend({parameterList, onChange}: ChartLegendProps) {
  const all = parameterList ?? [];
  // Maps the whole list, including the series that the legend leaves out, so those aren't lost.
  // Matching is by identity: with A on and B off, pressing B returns the same A and a copy of B
  // that is on. A missing enableInView counts as off and becomes true.
  const flip = (pressed: ChartParameter) =>
    onChange(all.map(one => (one === pressed ? {...one, enableInView: !one.enableInView} : one)));
  return (
    <ScrollView
      horizontal
      nestedScrollEnabled
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.legend}
    >
      {all
        .filter(({isSelected}) => isSelected)
        .map(series => {
          // Flip gets the series object itself, because a copy would match no entry in the list.
          const {key, title, color, enableInView = false} = series;
          return (
            <SubTouchableOpacity
              key={key}
              accessibilityRole="checkbox"
              aria-checked={enableInView}
              onPress={() => flip(series)}
              style={styles.series}
            >
              <Icon
                name="multiple-selected"
                size={scaleSize(12)}
                color={enableInView ? color : ColorPalette.fCBCBCB}
              />
              <SubText t11 color={enableInView ? ColorPalette.f686666 : ColorPalette.fCBCBCB}>
                {title || Constant.NO_DATA_SHOW}
              </SubText>
            </SubTouchableOpacity>
          );
        })}
    </ScrollView>
  );
}

/**
 * flexGrow lets a short legend fill the width and so be centred, while a long one still scrolls.
 * minHeight keeps the small icon and text easy to press.
 */
const styles = StyleSheet.create({
  legend: {flexGrow: 1, justifyContent: 'center', columnGap: spacing.s8},
  series: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s4,
    minHeight: touchTarget,
    paddingHorizontal: spacing.s8,
  },
});
