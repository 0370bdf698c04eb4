/** Takes a picture of what a view shows, and answers the address of its file. */
import type {RefObject} from 'react';
import type {View} from 'react-native';
import {captureRef} from 'react-native-view-shot';

type CaptureOptions = {
  /** For what is higher than a screen: an iPhone would hand over an empty picture of it. */
  isLong?: boolean;
};

/** The view needs `collapsable={false}` and a background. */
export async function captureView(
  view: RefObject<View | null>,
  {isLong = false}: CaptureOptions = {},
): Promise<string> {
  const path = await captureRef(view, {format: 'jpg', quality: 0.9, useRenderInContext: isLong});
  // An iPhone gives the bare path.
  return /^file:\/\//i.test(path) ? path : `file://${path}`;
}
