import type {RefObject} from 'react';
import type {View} from 'react-native';
import {captureRef} from 'react-native-view-shot';

type CaptureOptions = {
  /** Set this for views that are higher than the screen. Otherwise, the image would be empty on an iPhone. */
  isLong?: boolean;
};

/**
 * Takes a screenshot of a view, and returns the URL of the image file. The view needs `collapsable={false}` and a
 * background.
 */
export async function captureView(
  view: RefObject<View | null>,
  {isLong = false}: CaptureOptions = {},
): Promise<string> {
  const path = await captureRef(view, {format: 'jpg', quality: 0.9, useRenderInContext: isLong});
  // On an iPhone, the path has no scheme.
  return /^file:\/\//i.test(path) ? path : `file://${path}`;
}
