/** The area that the application was laid out in when it started. The screen of a computer says nothing about it. */
import {Dimensions} from 'react-native';
import {columnWithin, type Size} from './column';

const browserWindow = Dimensions.get('window');

/** Set where the application stands in a column of this size, in the middle of a wider window. */
export const appColumn = columnWithin(browserWindow);

export const appWindow: Size = appColumn ?? browserWindow;

export const appScreen: Size = appWindow;
