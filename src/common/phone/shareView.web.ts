/** Takes a picture of what an element shows. A browser that cannot hand on files saves it instead. */
import type {RefObject} from 'react';
import type {View} from 'react-native';
import {captureRef} from 'react-native-view-shot';
import {localFile} from './localFile';

export async function shareView(view: RefObject<View | null>, name: string): Promise<void> {
  const address = await withWholeTexts(() =>
    captureRef(view, {format: 'jpg', quality: 0.9, result: 'data-uri'}),
  );
  const files = [(await localFile(address, `${name}.jpg`, 'image/jpeg')) as File];
  if (navigator.canShare?.({files})) return navigator.share({files});
  const link = document.createElement('a');
  link.href = address;
  link.download = files[0]!.name;
  link.click();
}

/** The picture has its texts a little lower than the page, where the boxes of some would cut off their feet. */
async function withWholeTexts<Result>(capture: () => Promise<Result>): Promise<Result> {
  const style = document.head.appendChild(document.createElement('style'));
  style.textContent = '[dir=auto] {overflow: visible !important}';
  try {
    return await capture();
  } finally {
    style.remove();
  }
}
