/** The area that the application had when it started. All sizes of the layout are derived from it. */
import {Dimensions} from 'react-native';
import {columnWithin, type Size} from './column';

const phoneWindow = Dimensions.get('window');

/** The size of the column in which the application is shown. Undefined if it fills the window. */
export const appColumn = columnWithin(phoneWindow);

export const appWindow: Size = appColumn ?? phoneWindow;

/** The screen including the system bars. */
export const appScreen: Size = appColumn ?? Dimensions.get('screen');
