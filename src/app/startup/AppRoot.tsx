import {StyleSheet} from 'react-native';
import {initialWindowMetrics, SafeAreaProvider} from 'react-native-safe-area-context';
import '@/foundation/platform/buttonKeys';
import {appWindowSize} from '@/theme/appWindow';
import {App} from './App';
import {AppArea} from './AppArea';
import {ExitBoundary} from './ExitBoundary';
import {GestureRoot} from './GestureRoot';

/** Without initial values, `SafeAreaProvider` renders nothing until it has measured the window. */
const metrics = initialWindowMetrics ?? {
  frame: {x: 0, y: 0, ...appWindowSize},
  insets: {top: 0, right: 0, bottom: 0, left: 0},
};

/** The root component: the application, and its area in the window. */
export function AppRoot() {
  return (
    <GestureRoot style={styles.window}>
      <AppArea>
        <SafeAreaProvider initialMetrics={metrics}>
          <ExitBoundary>
            <App />
          </ExitBoundary>
        </SafeAreaProvider>
      </AppArea>
    </GestureRoot>
  );
}

const styles = StyleSheet.create({window: {flex: 1}});
