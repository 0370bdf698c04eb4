/** The area that the application had when it started. All sizes of the layout are derived from it. */
import {Dimensions} from 'react-native';
import {getColumnSize, type Size} from './column';

const phoneWindow = Dimensions.get('window');

/** The size of the column in which the application is shown. Undefined if it fills the window. */
export const appColumnSize = getColumnSize(phoneWindow);

export const appWindowSize: Size = appColumnSize ?? phoneWindow;

/** The screen including the system bars. */
export const appScreenSize: Size = appColumnSize ?? Dimensions.get('screen');
