/** Saves a picture of what an element shows among the browser's downloads. */
import type {RefObject} from 'react';
import type {View} from 'react-native';
import {captureView} from './captureView';
import {download} from './download.web';

export async function saveView(view: RefObject<View | null>, name: string): Promise<boolean> {
  download(await captureView(view), `${name}.jpg`);
  return true;
}
