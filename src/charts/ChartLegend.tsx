/** Names the series of a chart, all of them at first sight. Where it can be changed, a press hides one and shows it again. */
import {StyleSheet, View} from 'react-native';
import {Constant} from '@/foundation/config/constant';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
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
      {all
        .filter(({isSelected}) => isSelected)
        .map(series => {
          const {key, title, color, enableInView = false} = series;
          return (
            <SubTouchableOpacity
              key={key}
              isSteady
              accessibilityRole="checkbox"
              aria-checked={enableInView}
              onPress={() => flip(series)}
              style={styles.series}
            >
              <Icon
                name="multiple-selected"
                size={scaleSize(10)}
                color={enableInView ? color : ColorPalette.fCBCBCB}
              />
              <SubText
                t11
                color={enableInView ? ColorPalette.f686666 : ColorPalette.fCBCBCB}
                style={styles.title}
              >
                {title || Constant.NO_DATA_SHOW}
              </SubText>
            </SubTouchableOpacity>
          );
        })}
    </View>
  );
}

const styles = StyleSheet.create({
  legend: {flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-evenly'},
  series: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s4,
    minHeight: touchTarget,
    maxWidth: '100%',
    paddingHorizontal: spacing.s4,
  },
  title: {flexShrink: 1},
});
