/**
 * The area that the application is laid out in. A narrow browser window is used whole; in a wide one the
 * application stands in a column with the size of a phone.
 */
import {Dimensions} from 'react-native';

type Size = {
  width: number;
  height: number;
};

const LARGEST_PHONE: Size = {width: 430, height: 932};
/** The shape of the smallest phone that the application is designed for; no column is wider than this. */
const WIDEST_SHAPE = 375 / 667;

export function columnWithin(window: Size): Size | undefined {
  if (window.width <= LARGEST_PHONE.width) return undefined;
  const height = Math.min(window.height, LARGEST_PHONE.height);
  return {width: Math.min(LARGEST_PHONE.width, Math.round(height * WIDEST_SHAPE)), height};
}

const browserWindow = Dimensions.get('window');

/** Set where the application stands in a column of this size, in the middle of a wider window. */
export const appColumn = columnWithin(browserWindow);

export const appWindow: Size = appColumn ?? browserWindow;

export const appScreen: Size = appWindow;
