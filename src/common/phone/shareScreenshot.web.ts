import type {RefObject} from 'react';
import type {View} from 'react-native';
import {captureView} from './captureView';
import {createFilePart} from './createFilePart';
import {download} from './download.web';

/** Opens the share dialog with a screenshot of an element. Browsers without such a dialog download the file instead. */
export async function shareScreenshot(view: RefObject<View | null>, name: string): Promise<void> {
  const url = await captureView(view);
  const fileName = `${name}.jpg`;
  const files = [(await createFilePart(url, fileName, 'image/jpeg')) as File];
  if (navigator.canShare?.({files})) await navigator.share({files});
  else download(url, fileName);
}
