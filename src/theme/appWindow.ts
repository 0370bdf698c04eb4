/** The area that the application is laid out in. On a phone that is its window. */
import {Dimensions} from 'react-native';

type Size = {
  width: number;
  height: number;
};

export const appWindow: Size = Dimensions.get('window');

/** The whole screen, system bars included. */
export const appScreen: Size = Dimensions.get('screen');

/** Set where the application stands in a column of this size, in the middle of a wider window. */
export const appColumn: Size | undefined = undefined;
