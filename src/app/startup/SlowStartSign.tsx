/** Says that a start that waits for a slow network has not stopped. */
import {ActivityIndicator, StyleSheet} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {useIsSlow} from './useIsSlow';

export const SlowStartSign = () =>
  useIsSlow() && (
    <ActivityIndicator
      accessibilityLabel={i18nt('loding')}
      color={ThemePalette.themeColor}
      style={styles.sign}
    />
  );

const styles = StyleSheet.create({sign: {position: 'absolute', bottom: scaleSize(72), alignSelf: 'center'}});
