/*
 * Shows a scrolling page with two cards of translated text, the first of which also holds two
 * pictures of labels. It takes no parameters and keeps no state; only the safe area at the bottom
 * changes its layout.
 */
import {Image, ScrollView, StyleSheet, View} from 'react-native';
import {ThemedStatusBar} from '@/common/screens/ThemedStatusBar';
import {i18nt} from '@/foundation/i18n/i18n';
import firstLabel from '@/resources/assets/sn_help_logger1.png';
import secondLabel from '@/resources/assets/sn_help_logger2.png';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {radius, spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {useInsets} from '@/ui/useInsets';

/** Explains where to find the serial number of a data logger. */
export function SnHelpPage() {
  // The inset is added to the padding inside the scrolled content, not around the scroll view, so
  // the cards can pass under the system bar while the last one can still be scrolled clear of it.
  const {bottom} = useInsets();
  return (
    <View style={CommonStyles.container}>
      <ThemedStatusBar />
      <ScrollView contentContainerStyle={[styles.content, {paddingBottom: bottom + spacing.s16}]}>
        <View style={styles.card}>
          <SubText t16 bold accessibilityRole="header">
            {i18nt('snhelppage_2')}
          </SubText>
          <SubText t14 color={ColorPalette.f707487}>
            {i18nt('snhelppage_3')}
          </SubText>
          <SubText t14 color={ColorPalette.f707487}>
            {i18nt('snhelppage_4')}
          </SubText>
          {[firstLabel, secondLabel].map(label => (
            <Image key={String(label)} source={label} resizeMode="contain" style={styles.label} />
          ))}
        </View>
        <View style={styles.card}>
          <SubText t16 bold accessibilityRole="header">
            {i18nt('snhelppage_5')}
          </SubText>
          <SubText t14 color={ColorPalette.f707487}>
            {i18nt('snhelppage_6')}
          </SubText>
        </View>
      </ScrollView>
    </View>
  );
}

/**
 * The undefined height overrides the height that the picture file brings along, so that
 * `aspectRatio` decides: a label 320 wide becomes 200 high. With `contain`, a picture of another
 * shape is fitted into that box and not cropped.
 */
const styles = StyleSheet.create({
  content: {rowGap: spacing.s8, padding: spacing.s16},
  card: {
    rowGap: spacing.s12,
    padding: spacing.s16,
    borderRadius: radius.card,
    backgroundColor: ColorPalette.white,
  },
  label: {width: '100%', height: undefined, aspectRatio: 1.6},
});
