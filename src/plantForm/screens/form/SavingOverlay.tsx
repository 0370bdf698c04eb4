import {ActivityIndicator, StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {radius, spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';

/** Covers the form while it is being saved, so that the user cannot change it. Does not cover the back button. */
export const SavingOverlay = () => (
  <View
    accessibilityRole="progressbar"
    accessibilityLiveRegion="polite"
    accessibilityViewIsModal
    style={styles.cover}
  >
    <View style={styles.card}>
      <ActivityIndicator size="large" color={ThemePalette.themeColor} />
      <SubText t14>{i18nt('creat_plant122')}</SubText>
    </View>
  </View>
);

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: ColorPalette.black40,
  },
  card: {
    alignItems: 'center',
    rowGap: spacing.s12,
    padding: spacing.s20,
    borderRadius: radius.card,
    backgroundColor: ColorPalette.white,
  },
});
