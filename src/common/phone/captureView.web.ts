import type {RefObject} from 'react';
import type {View} from 'react-native';
import {captureRef} from 'react-native-view-shot';

/** Takes a screenshot of an element, and returns it as a `data:` URL. */
export const captureView = (view: RefObject<View | null>): Promise<string> =>
  withVisibleOverflow(() => captureRef(view, {format: 'jpg', quality: 0.9, result: 'data-uri'}));

/** Text is slightly lower in the screenshot than on the page, so elements with hidden overflow would cut it off. */
async function withVisibleOverflow<Result>(capture: () => Promise<Result>): Promise<Result> {
  const style = document.head.appendChild(document.createElement('style'));
  style.textContent = '[dir=auto] {overflow: visible !important}';
  try {
    return await capture();
  } finally {
    style.remove();
  }
}
