import Constants from 'expo-constants';

/** Returns the height of the phone's status bar in points, and 0 in a browser. */
export const getStatusBarHeight = (): number => Constants.statusBarHeight;
