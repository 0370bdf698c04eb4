import type {RefObject} from 'react';
import type {View} from 'react-native';
import {captureView} from './captureView';
import {download} from './download.web';

/** Saves a screenshot of an element in the download folder of the browser. */
export async function saveScreenshot(view: RefObject<View | null>, name: string): Promise<boolean> {
  download(await captureView(view), `${name}.jpg`);
  return true;
}
