/** The root of everything drawn: the phone's area. */
import {StyleSheet} from 'react-native';
import {initialWindowMetrics, SafeAreaProvider} from 'react-native-safe-area-context';
import '@/foundation/platform/buttonKeys';
import {appWindow} from '@/theme/appWindow';
import {App} from './App';
import {AppArea} from './AppArea';
import {UntilClosed} from './ClosingPage';
import {GestureRoot} from './GestureRoot';

/** Known from the start, or nothing would be drawn before the area has been measured. */
const metrics = initialWindowMetrics ?? {
  frame: {x: 0, y: 0, ...appWindow},
  insets: {top: 0, right: 0, bottom: 0, left: 0},
};

export function AppRoot() {
  return (
    <GestureRoot style={styles.window}>
      <AppArea>
        <SafeAreaProvider initialMetrics={metrics}>
          <UntilClosed>
            <App />
          </UntilClosed>
        </SafeAreaProvider>
      </AppArea>
    </GestureRoot>
  );
}

const styles = StyleSheet.create({window: {flex: 1}});
