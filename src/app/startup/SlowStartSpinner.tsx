import {useEffect, useState} from 'react';
import {ActivityIndicator, StyleSheet} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';

/** Milliseconds. */
const SPINNER_DELAY = 2000;

/**
 * A spinner that appears if the start takes longer than 2 seconds, so that the application does not seem to have
 * stopped.
 */
export function SlowStartSpinner() {
  const [isSlow, setSlow] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setSlow(true), SPINNER_DELAY);
    return () => clearTimeout(timer);
  }, []);

  return (
    isSlow && (
      <ActivityIndicator
        accessibilityLabel={i18nt('loding')}
        color={ThemePalette.themeColor}
        style={styles.spinner}
      />
    )
  );
}

const styles = StyleSheet.create({
  spinner: {position: 'absolute', bottom: scaleSize(72), alignSelf: 'center'},
});
