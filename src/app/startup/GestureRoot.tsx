/** What gestures need around everything drawn. */
export {GestureHandlerRootView as GestureRoot} from 'react-native-gesture-handler';
