/*
 * Renders a card's translated title on a single line, marked as a header for screen readers, above
 * a separator.
 */
import {StyleSheet} from 'react-native';
import type {MessageKey} from '@/catalogue';
import {i18nt} from '@/foundation/i18n/i18n';
import {setFontSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';

/** The title of an overview card, with a line below it. */
export const CardHeading = ({title}: {title: MessageKey}) => (
  <>
    <SubText t14 bold accessibilityRole="header" numberOfLines={1} style={styles.title}>
      {i18nt(title)}
    </SubText>
    <HorizontalSeparator />
  </>
);

/**
 * The line height alone makes the heading tall. It goes through setFontSize like a font size, not
 * through scaleSize.
 */
const styles = StyleSheet.create({
  title: {paddingHorizontal: spacing.s16, lineHeight: setFontSize(44)},
});
