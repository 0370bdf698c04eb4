import {type ReactNode, useEffect} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import {restartApp} from '@/foundation/platform/restart';
import {appWindowSize} from '@/theme/appWindow';
import {canKeepLayout, getColumnSize} from '@/theme/column';
import {ColorPalette} from '@/theme/palette';
import {useRestartOnTextSizeChange} from './useRestartOnTextSizeChange';

/** Milliseconds. The size changes many times while the user resizes the window or rotates the phone. */
const RESTART_DELAY = 500;

/** The area of the application: the entire window of a phone, or a centred column in a wider window. */
export function AppArea({children}: {children: ReactNode}) {
  const window = useWindowDimensions();
  const column = getColumnSize(window);
  const fitsWindow = canKeepLayout(appWindowSize, window);
  useRestartOnTextSizeChange();

  // All sizes of the layout are computed when the application starts, so a very different window requires a restart.
  useEffect(() => {
    if (fitsWindow) return;
    const timer = setTimeout(() => void restartApp(), RESTART_DELAY);
    return () => clearTimeout(timer);
  }, [fitsWindow]);

  return (
    <View style={styles.window}>
      <View
        style={column ? [styles.column, {width: appWindowSize.width, height: column.height}] : styles.fill}
      >
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  window: {flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: ColorPalette.divideLine},
  fill: {flex: 1, alignSelf: 'stretch'},
  column: {overflow: 'hidden', backgroundColor: ColorPalette.white},
});
