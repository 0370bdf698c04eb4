import {useEffect} from 'react';
import {useWindowDimensions} from 'react-native';
import {restartApp} from '@/foundation/platform/restart';
import {loadDataAsync, removeDataAsync, saveDataAsync, Storage} from '@/foundation/storage/storage';
import {systemFontScale as measuredSize} from '@/theme/screen';

/** Milliseconds. The size changes many times while the user moves the slider in the system settings. */
const RESTART_DELAY = 500;

const KEY = Storage.RESTARTED_FOR_TEXT_SIZE;

/**
 * Restarts only once for each text size. Some iPhones report it too late at every start, so another restart would not
 * help.
 */
async function restartFor(textSize: number) {
  if ((await loadDataAsync(KEY)) === textSize) return;
  await saveDataAsync(KEY, textSize);
  await restartApp();
}

/** If the restart has applied the text size, allows another restart for the same size later. */
async function clearSuccessfulRestart() {
  if ((await loadDataAsync(KEY)) === measuredSize) await removeDataAsync(KEY);
}

/**
 * Restarts the application when the user changes the text size in the system settings. All font sizes are computed at
 * the start, so the texts would otherwise not fit into the layout.
 */
export function useRestartOnTextSizeChange() {
  const {fontScale} = useWindowDimensions();
  useEffect(() => void clearSuccessfulRestart(), []);
  useEffect(() => {
    if (fontScale === measuredSize) return;
    const timer = setTimeout(() => void restartFor(fontScale), RESTART_DELAY);
    return () => clearTimeout(timer);
  }, [fontScale]);
}
