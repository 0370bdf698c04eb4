/** In a browser gestures need nothing around them, and most visits none of their code. */
export {View as GestureRoot} from 'react-native';
