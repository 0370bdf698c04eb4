/**
 * Touch areas that take every press, for what people press quickly one after the other: arrows, switches, ticks and
 * tabs. Where something else may lie under the finger after a press, it is a `SubTouchableOpacity`.
 */
export {Pressable as QuickPressable, TouchableOpacity as QuickTouchable} from 'react-native';
