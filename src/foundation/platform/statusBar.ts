/** How much of the window's top belongs to the phone's own status bar; nothing in a browser. */
import Constants from 'expo-constants';

export const getStatusBarHeight = (): number => Constants.statusBarHeight;
