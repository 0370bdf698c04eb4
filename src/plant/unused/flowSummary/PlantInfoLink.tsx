/*
 * Renders a pressable line of translated text followed by an arrow, both in one colour, and hands
 * presses to the caller.
 */
import {StyleSheet} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

/**
 * `PlantImageView` replaces the default colour with a translucent white, as its link lies over a
 * picture.
 */
type PlantInfoLinkProps = {color?: string; onPress: () => void};

/** A link to the page with information about a plant. */
export const PlantInfoLink = ({color = ColorPalette.textTitleColor, onPress}: PlantInfoLinkProps) => (
  <SubTouchableOpacity onPress={onPress} style={styles.link}>
    <SubText t13 color={color} numberOfLines={2} style={styles.title}>
      {i18nt('plantinfopage_1')}
    </SubText>
    <Icon name="arrow-into" size={scaleSize(16)} color={color} />
  </SubTouchableOpacity>
);

/**
 * Both the link and its title may shrink, so a long translation wraps to a second line instead of
 * pushing the arrow out of the row.
 */
const styles = StyleSheet.create({
  link: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s4,
    minHeight: touchTarget,
  },
  title: {flexShrink: 1, textAlign: 'right'},
});
