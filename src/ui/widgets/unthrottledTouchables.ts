/**
 * Buttons without the protection against double taps, for controls that users press several times in a row: arrows,
 * switches, checkboxes and tabs. Use `SubTouchableOpacity` if another control can be under the finger after a press.
 */
export {Pressable as UnthrottledPressable, TouchableOpacity as UnthrottledTouchable} from 'react-native';
