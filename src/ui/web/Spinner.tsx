import {ActivityIndicator, StyleSheet, View} from 'react-native';
import {ThemePalette} from '@/theme/palette';

/** A spinner in the middle of the area where a web page is loading. */
export const Spinner = () => (
  <View style={styles.cover} pointerEvents="none">
    <ActivityIndicator color={ThemePalette.themeColor} />
  </View>
);

const styles = StyleSheet.create({
  cover: {...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center'},
});
