import {View, type ViewProps} from 'react-native';

/** A view that reacts to taps, but is not a button: the keyboard and screen readers ignore it. */
export const TapArea = ({onPress, ...view}: ViewProps & {onPress?: () => void}) => (
  <View {...view} onStartShouldSetResponder={() => true} onResponderRelease={() => onPress?.()} />
);
