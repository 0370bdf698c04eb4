/*
 * Draws the sign in the middle of the loading overlay and follows the list of toasts, so that the
 * two do not cover each other.
 */
import {ActivityIndicator, StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {useToasts} from './toasts';

/**
 * The last two digits are the opacity: 4c is 76 of 255, about 30% black.
 */
export const loadingOverlayColor = '#0000004c';

/** The spinner of the loading overlay. */
export function LoadingSpinner() {
  // Toasts at the top do not count, because they leave the middle free.
  const hasToast = useToasts().some(({isAtTop}) => !isAtTop);
  // The outer view stays when the card is gone, so screen readers still find the progress bar.
  return (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={i18nt('loding')}
      accessibilityLiveRegion="polite"
      style={styles.square}
    >
      {/* A toast appears in the same position, so it replaces the spinner. */}
      {!hasToast && (
        <View style={styles.card}>
          <ActivityIndicator size="large" color={ThemePalette.themeColor} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  square: {
    alignItems: 'center',
    alignSelf: 'center',
    justifyContent: 'center',
    width: scaleSize(200),
    height: scaleSize(200),
  },
  card: {padding: scaleSize(20), borderRadius: scaleSize(8), backgroundColor: ColorPalette.white},
});
