/** The veil under which somebody waits: its colour, and what turns on it. */
import {ActivityIndicator, StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {useToasts} from './toasts';

export const loadingVeilColor = '#0000004c';

export function LoadingSign() {
  const hasToast = useToasts().some(({isAside}) => !isAside);
  return (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={i18nt('loding')}
      accessibilityLiveRegion="polite"
      style={styles.square}
    >
      {/* A toast wants the same place, and it has more to say. */}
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
