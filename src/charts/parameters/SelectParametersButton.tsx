/*
 * Shows an icon next to a label that has the same message key as the title of the picker, and
 * leaves the opening to `onPress` of the caller.
 */
import {StyleSheet} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

/** The button that opens `ChartParameterPicker`. */
export const SelectParametersButton = ({onPress}: {onPress: () => void}) => (
  <SubTouchableOpacity onPress={onPress} style={styles.button}>
    <Icon name="screening" size={scaleSize(16)} color={ThemePalette.themeColor} />
    <SubText t12 theme numberOfLines={1} style={styles.text}>
      {i18nt('ChartView_321_1_0')}
    </SubText>
  </SubTouchableOpacity>
);

/**
 * The small icon and text alone would be hard to hit, so `minHeight` keeps the button at the size
 * of a touch target. A long label shrinks instead of pushing beyond the row.
 */
const styles = StyleSheet.create({
  button: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s4, minHeight: touchTarget},
  text: {flexShrink: 1},
});
