/**
 * All letters are measured when the program starts, by the text size of the system then. Another one, chosen while the
 * application is open, needs a new start, or the letters would outgrow their places.
 */
import {useEffect} from 'react';
import {useWindowDimensions} from 'react-native';
import {restartApp} from '@/foundation/platform/restart';
import {loadDataAsync, removeDataAsync, saveDataAsync, Storage} from '@/foundation/storage/storage';
import {fontScale as measuredSize} from '@/theme/screen';

/** The system's slider passes many sizes. */
const SETTLE_TIME = 500;

const KEY = Storage.RESTARTED_FOR_TEXT_SIZE;

/** Some iPhones name their text size too late for every start. There a second one for the same size would not help. */
async function restartFor(textSize: number) {
  if ((await loadDataAsync(KEY)) === textSize) return;
  await saveDataAsync(KEY, textSize);
  await restartApp();
}

async function forgetHelpfulRestart() {
  if ((await loadDataAsync(KEY)) === measuredSize) await removeDataAsync(KEY);
}

export function useTextSize() {
  const {fontScale} = useWindowDimensions();
  useEffect(() => void forgetHelpfulRestart(), []);
  useEffect(() => {
    if (fontScale === measuredSize) return;
    const timer = setTimeout(() => void restartFor(fontScale), SETTLE_TIME);
    return () => clearTimeout(timer);
  }, [fontScale]);
}
