/** Turns in the middle of a web page that is still loading. */
import {ActivityIndicator, StyleSheet, View} from 'react-native';
import {ThemePalette} from '@/theme/palette';

export const Spinner = () => (
  <View style={styles.cover} pointerEvents="none">
    <ActivityIndicator color={ThemePalette.themeColor} />
  </View>
);

const styles = StyleSheet.create({
  cover: {...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center'},
});
