/** The area that the application was laid out in when it started. */
import {Dimensions} from 'react-native';
import {columnWithin, type Size} from './column';

const phoneWindow = Dimensions.get('window');

/** Set where the application stands in a column of this size, in the middle of a wider window. */
export const appColumn = columnWithin(phoneWindow);

export const appWindow: Size = appColumn ?? phoneWindow;

/** The whole screen, system bars included. */
export const appScreen: Size = appColumn ?? Dimensions.get('screen');
