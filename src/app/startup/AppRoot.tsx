/** The root of everything drawn: the phone's area, and the overlay host above every screen. */
import {StyleSheet, View} from 'react-native';
import {initialWindowMetrics, SafeAreaProvider} from 'react-native-safe-area-context';
import '@/foundation/platform/spaceKey';
import {appColumn, appWindow} from '@/theme/appWindow';
import {ColorPalette} from '@/theme/palette';
import {OverlayHost} from '@/ui/dialogs/OverlayHost';
import {App} from './App';
import {GestureRoot} from './GestureRoot';

/** Known from the start, or nothing would be drawn before the area has been measured. */
const metrics = initialWindowMetrics ?? {
  frame: {x: 0, y: 0, ...appWindow},
  insets: {top: 0, right: 0, bottom: 0, left: 0},
};

export function AppRoot() {
  return (
    <GestureRoot style={styles.window}>
      <View style={appColumn ? [styles.column, appColumn] : styles.whole}>
        <SafeAreaProvider initialMetrics={metrics}>
          <OverlayHost>
            <App />
          </OverlayHost>
        </SafeAreaProvider>
      </View>
    </GestureRoot>
  );
}

const styles = StyleSheet.create({
  window: {flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: ColorPalette.divideLine},
  whole: {flex: 1, alignSelf: 'stretch'},
  column: {overflow: 'hidden', backgroundColor: ColorPalette.white},
});
