/** Where the application stands in its window: in the whole of a phone's, in a centred column of a wider one. */
import {useEffect, type ReactNode} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import {restartApp} from '@/foundation/platform/restart';
import {appWindow} from '@/theme/appWindow';
import {columnWithin, stillFits} from '@/theme/column';
import {ColorPalette} from '@/theme/palette';
import {useTextSize} from './useTextSize';

/** A window that is turned or dragged passes through many sizes. */
const SETTLE_TIME = 500;

export function AppArea({children}: {children: ReactNode}) {
  const window = useWindowDimensions();
  const column = columnWithin(window);
  const isFitting = stillFits(appWindow, window);
  useTextSize();

  // Every size of the design is taken when the program starts, so a window that needs others needs a new start.
  useEffect(() => {
    if (isFitting) return;
    const timer = setTimeout(() => void restartApp(), SETTLE_TIME);
    return () => clearTimeout(timer);
  }, [isFitting]);

  return (
    <View style={styles.window}>
      <View style={column ? [styles.column, {width: appWindow.width, height: column.height}] : styles.whole}>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  window: {flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: ColorPalette.divideLine},
  whole: {flex: 1, alignSelf: 'stretch'},
  column: {overflow: 'hidden', backgroundColor: ColorPalette.white},
});
