/*
 * Imitates a search field with an icon and a single line of grey hint text, but takes no input
 * itself: a press anywhere on it only calls `onPress`.
 */
import {StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing, touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

/** A button that looks like a search field. It opens the page on which the user searches for a location. */
export const MapSearchButton = ({onPress}: {onPress: () => void}) => (
  <SubTouchableOpacity onPress={onPress} style={styles.entry}>
    <View style={styles.box}>
      <Icon name="seek" size={scaleSize(16)} color={ColorPalette.f92959C} />
      <SubText t13 numberOfLines={1} color={ColorPalette.f92959C} style={styles.text}>
        {i18nt('plant26')}
      </SubText>
    </View>
  </SubTouchableOpacity>
);

/**
 * The outer touchable is at least `touchTarget` high and centers the visible box, so presses just
 * above or below a lower box count too. The text takes the remaining width, which makes a long
 * translation end in an ellipsis instead of running out of the box.
 */
const styles = StyleSheet.create({
  entry: {minHeight: touchTarget, justifyContent: 'center', marginRight: spacing.s12},
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s8,
    minHeight: scaleSize(32),
    paddingHorizontal: spacing.s8,
    borderRadius: radius.card,
    backgroundColor: ColorPalette.backgroundColor,
  },
  text: {flex: 1},
});
