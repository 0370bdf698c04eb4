/** The area that the application had when it started. All sizes of the layout are derived from it. */
import {Dimensions} from 'react-native';
import {getColumnSize, type Size} from './column';

const browserWindow = Dimensions.get('window');

/** The size of the column in which the application is shown. Undefined if it fills the window. */
export const appColumnSize = getColumnSize(browserWindow);

export const appWindowSize: Size = appColumnSize ?? browserWindow;

/** The size of the window, because the screen of a computer is much larger than the application. */
export const appScreenSize: Size = appWindowSize;
