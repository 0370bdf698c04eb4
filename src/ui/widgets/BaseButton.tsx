import {useState, type ReactNode} from 'react';
import {
  ActivityIndicator,
  StyleSheet,
  View,
  type StyleProp,
  type TextStyle,
  type TouchableOpacityProps,
  type ViewStyle,
} from 'react-native';
import {ThemePalette} from '@/theme/palette';
import {scaleSize, setFontSize} from '@/theme/screen';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from './SubTouchableOpacity';

/** The props of all buttons with a text. */
export type ButtonProps = Omit<TouchableOpacityProps, 'style'> & {
  title?: string;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  icon?: ReactNode;
  /** Shows a spinner instead of the text, and ignores presses. */
  loading?: boolean;
};

type ButtonFrameProps = Omit<ButtonProps, 'style'> & {
  /** The style of the view around the button, such as its margins. */
  containerStyle?: StyleProp<ViewStyle>;
  /** The style of the part that reacts to presses. */
  buttonStyle?: StyleProp<ViewStyle>;
  pressedStyle?: StyleProp<ViewStyle>;
  disabledStyle?: StyleProp<ViewStyle>;
  disabledTitleStyle?: StyleProp<TextStyle>;
};

/** The base of all buttons with a text: one line of text, with styles for the pressed, disabled and loading state. */
export function BaseButton({
  title = '',
  titleStyle,
  icon,
  loading = false,
  disabled = false,
  containerStyle,
  buttonStyle,
  pressedStyle,
  disabledStyle,
  disabledTitleStyle,
  onPressIn,
  onPressOut,
  ...touch
}: ButtonFrameProps) {
  const [isPressed, setPressed] = useState(false);
  const currentTitleStyle = StyleSheet.flatten([styles.title, titleStyle, disabled && disabledTitleStyle]);
  return (
    <View style={containerStyle}>
      <SubTouchableOpacity
        acceptsQuickRetry
        accessibilityLabel={title || undefined}
        aria-busy={loading}
        activeOpacity={0.7}
        {...touch}
        disabled={disabled || loading}
        onPressIn={event => {
          setPressed(true);
          onPressIn?.(event);
        }}
        onPressOut={event => {
          setPressed(false);
          onPressOut?.(event);
        }}
        style={[styles.button, buttonStyle, isPressed && pressedStyle, disabled && disabledStyle]}
      >
        {icon && <View style={loading && styles.hidden}>{icon}</View>}
        {/* The text stays under the spinner, invisible, so that the button keeps its width. */}
        <SubText numberOfLines={1} ellipsizeMode="tail" style={[currentTitleStyle, loading && styles.hidden]}>
          {title}
        </SubText>
        {loading && (
          <View style={styles.spinner}>
            <ActivityIndicator size="small" color={currentTitleStyle.color} />
          </View>
        )}
      </SubTouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: scaleSize(8),
  },
  title: {
    flexShrink: 1,
    fontSize: setFontSize(15),
    textAlign: 'center',
    color: ThemePalette.themeColor,
  },
  hidden: {opacity: 0},
  spinner: {...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center'},
});
