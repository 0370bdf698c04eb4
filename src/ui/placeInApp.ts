/**
 * Where a view stands within the application, for whatever hangs from it: a drop-down, a menu, a tip. A wide
 * browser window shows the application in a column, so a place in the window would be another.
 */
import type {View} from 'react-native';
import {appAreaRef} from '@/foundation/holders/overlayHost';

/** Its distances from the four edges of the application, and its size. */
export type Place = Record<'left' | 'top' | 'right' | 'bottom' | 'width' | 'height', number>;

type Measured = Pick<View, 'measureInWindow'> | null;

const measure = (view: Measured) =>
  new Promise<number[]>(resolve => {
    if (view) view.measureInWindow((...measures) => resolve(measures));
    else resolve([]);
  });

export async function placeInApp(view: Measured): Promise<Place> {
  const [place, app] = await Promise.all([measure(view), measure(appAreaRef.current)]);
  const [x = 0, y = 0, width = 0, height = 0] = place;
  const [appX = 0, appY = 0, appWidth = 0, appHeight = 0] = app;
  const left = x - appX;
  const top = y - appY;
  return {left, top, width, height, right: appWidth - left - width, bottom: appHeight - top - height};
}
