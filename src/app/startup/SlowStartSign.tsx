/** Tells a start that waits for a slow network from one that has stopped. A quick one shows nothing. */
import {useEffect, useState} from 'react';
import {ActivityIndicator, StyleSheet} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';

const SLOW_AFTER = 2000;

export function SlowStartSign() {
  const [isSlow, setSlow] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setSlow(true), SLOW_AFTER);
    return () => clearTimeout(timer);
  }, []);

  return (
    isSlow && (
      <ActivityIndicator
        accessibilityLabel={i18nt('loding')}
        color={ThemePalette.themeColor}
        style={styles.sign}
      />
    )
  );
}

const styles = StyleSheet.create({sign: {position: 'absolute', bottom: scaleSize(72), alignSelf: 'center'}});
