/** In a browser, gestures need no special root view. Without it, the first download contains no code for gestures. */
export {View as GestureRoot} from 'react-native';
