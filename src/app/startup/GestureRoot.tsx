/** The root view that `react-native-gesture-handler` requires on phones. */
export {GestureHandlerRootView as GestureRoot} from 'react-native-gesture-handler';
