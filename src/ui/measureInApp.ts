import type {View} from 'react-native';
import {appAreaRef} from '@/foundation/holders/overlayHost';

/** The size of a view, and its distances to the four edges of the application, in points. */
export type PositionInApp = Record<'left' | 'top' | 'right' | 'bottom' | 'width' | 'height', number>;

type MeasurableView = Pick<View, 'measureInWindow'> | null;

const measure = (view: MeasurableView) =>
  new Promise<number[]>(resolve => {
    if (view) view.measureInWindow((...measures) => resolve(measures));
    else resolve([]);
  });

/**
 * Measures a view, such as the button below which a menu opens. The distances are those to the edges of the
 * application, not of the window: a wide browser window shows the application in a column.
 */
export async function measureInApp(view: MeasurableView): Promise<PositionInApp> {
  const [viewArea, appArea] = await Promise.all([measure(view), measure(appAreaRef.current)]);
  const [x = 0, y = 0, width = 0, height = 0] = viewArea;
  const [appX = 0, appY = 0, appWidth = 0, appHeight = 0] = appArea;
  const left = x - appX;
  const top = y - appY;
  return {left, top, width, height, right: appWidth - left - width, bottom: appHeight - top - height};
}
