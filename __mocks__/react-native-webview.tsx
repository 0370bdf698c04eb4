import {View} from 'react-native';

/** Replaces the native web view in unit tests by an empty view. */
export const WebView = View;
