/** Takes taps without being a control: there is nothing to tab to, to read out or to press by key. */
import {View, type ViewProps} from 'react-native';

export const TapArea = ({onPress, ...view}: ViewProps & {onPress?: () => void}) => (
  <View {...view} onStartShouldSetResponder={() => true} onResponderRelease={() => onPress?.()} />
);
