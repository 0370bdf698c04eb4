/*
 * Draws a tappable tile with an icon, a title above a smaller explanation, and a second icon at
 * the end. It keeps no state: the texts arrive already translated, and a press is passed straight
 * to the caller.
 */
import {StyleSheet, View} from 'react-native';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {Icon, type IconName} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

/**
 * The caller decides what a press does and when the tile gives way to other content.
 */
type OptionalStepButtonProps = {icon: IconName; title: string; text: string; onPress: () => void};

/** A large button for an optional step after creating a plant, such as adding a data logger. */
export const OptionalStepButton = ({icon, title, text, onPress}: OptionalStepButtonProps) => (
  <SubTouchableOpacity onPress={onPress} style={styles.tile}>
    <Icon name={icon} size={scaleSize(32)} color={ThemePalette.themeColor} />
    <View style={styles.texts}>
      <SubText t16 bold>
        {title}
      </SubText>
      <SubText t13 color={ColorPalette.f707487}>
        {text}
      </SubText>
    </View>
    <Icon name="create-station" size={scaleSize(20)} color={ThemePalette.themeColor} />
  </SubTouchableOpacity>
);

/**
 * flex: 1 gives the texts the width left between the two icons, so long translations wrap instead
 * of pushing the second icon out.
 */
const styles = StyleSheet.create({
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s16,
    padding: spacing.s16,
    borderRadius: radius.card,
    backgroundColor: ColorPalette.white,
  },
  texts: {flex: 1, rowGap: spacing.s4},
});
