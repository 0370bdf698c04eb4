/** Takes a picture of what an element shows, and answers it as an address that holds the whole picture. */
import type {RefObject} from 'react';
import type {View} from 'react-native';
import {captureRef} from 'react-native-view-shot';

export const captureView = (view: RefObject<View | null>): Promise<string> =>
  withWholeTexts(() => captureRef(view, {format: 'jpg', quality: 0.9, result: 'data-uri'}));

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
