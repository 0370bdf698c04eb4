/*
 * Draws a compact button with the selected area code and an icon, and leaves the selection itself
 * to the parent.
 */
import {StyleSheet} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

/**
 * `areaCode` is shown exactly as it is passed, so the parent has to format it.
 */
type AreaCodeButtonProps = {areaCode: string; onClicked: () => void};

/** Shows the country and the calling code before a mobile number. Lets the user select another one. */
export const AreaCodeButton = ({areaCode, onClicked}: AreaCodeButtonProps) => (
  <SubTouchableOpacity onPress={onClicked} style={styles.button}>
    <SubText t14 color={ColorPalette.f707487} numberOfLines={2} style={styles.text}>
      {areaCode}
    </SubText>
    <Icon name="unfold" size={scaleSize(12)} color={ColorPalette.f707487} style={styles.icon} />
  </SubTouchableOpacity>
);

/**
 * The button takes half of the row at most. A longer text shrinks and wraps to two lines, so the
 * icon keeps its place.
 */
const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    maxWidth: '50%',
    minHeight: touchTarget,
    marginRight: spacing.s12,
  },
  text: {flexShrink: 1},
  icon: {marginLeft: spacing.s4},
});
