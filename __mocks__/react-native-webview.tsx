/** The web view without its native part, so that screens with a web page can be tested. */
import {View} from 'react-native';

export const WebView = View;
