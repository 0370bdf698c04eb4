/** Hands on a picture of what an element shows. A browser that cannot do that saves it instead. */
import type {RefObject} from 'react';
import type {View} from 'react-native';
import {captureView} from './captureView';
import {download} from './download.web';
import {localFile} from './localFile';

export async function shareView(view: RefObject<View | null>, name: string): Promise<void> {
  const address = await captureView(view);
  const fileName = `${name}.jpg`;
  const files = [(await localFile(address, fileName, 'image/jpeg')) as File];
  if (navigator.canShare?.({files})) await navigator.share({files});
  else download(address, fileName);
}
