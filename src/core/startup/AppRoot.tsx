/** The root of everything drawn: the phone's area, and the overlay host above every screen. */
import {StyleSheet, View} from 'react-native';
import {GestureHandlerRootView} from 'react-native-gesture-handler';
import {SafeAreaProvider} from 'react-native-safe-area-context';
import {ColorPalette} from '@/theme/palette';
import {appColumn} from '@/theme/appWindow';
import {OverlayHost} from '@/ui/dialogs/OverlayHost';
import {App} from './App';

/**
 * The safe area provider surrounds the overlay host, so overlays can read the same insets as
 * screens. Gesture handlers need their root view above them, which is why it stands outermost.
 */
export function AppRoot() {
  return (
    <GestureHandlerRootView style={styles.window}>
      <View style={appColumn ? [styles.column, appColumn] : styles.whole}>
        <SafeAreaProvider>
          <OverlayHost>
            <App />
          </OverlayHost>
        </SafeAreaProvider>
      </View>
    </GestureHandlerRootView>
  );
}

/**
 * The window centres its child, so without alignSelf the whole style would shrink to the width of
 * its content. With appColumn, the window's background shows beside the column.
 */
const styles = StyleSheet.create({
  window: {flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: ColorPalette.divideLine},
  whole: {flex: 1, alignSelf: 'stretch'},
  column: {overflow: 'hidden', backgroundColor: ColorPalette.white},
});
