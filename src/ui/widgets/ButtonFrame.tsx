/** What all buttons with a text have in common: one line of text, and how they look pressed, disabled and busy. */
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

/** The properties of every button. */
export type ButtonProps = Omit<TouchableOpacityProps, 'style'> & {
  title?: string;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  icon?: ReactNode;
  /** Shows that the button's work is running, and takes no presses meanwhile. */
  loading?: boolean;
};

type ButtonFrameProps = Omit<ButtonProps, 'style'> & {
  /** The space that the button takes on its screen. */
  containerStyle?: StyleProp<ViewStyle>;
  /** The surface that is pressed, and what changes on it. */
  buttonStyle?: StyleProp<ViewStyle>;
  pressedStyle?: StyleProp<ViewStyle>;
  disabledStyle?: StyleProp<ViewStyle>;
  disabledTitleStyle?: StyleProp<TextStyle>;
};

export function ButtonFrame({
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
  const shownTitleStyle = StyleSheet.flatten([styles.title, titleStyle, disabled && disabledTitleStyle]);
  return (
    <View style={containerStyle}>
      <SubTouchableOpacity
        isReadySoon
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
        {/* The text keeps its place while the spinner turns over it, so the button keeps its width. */}
        <SubText numberOfLines={1} ellipsizeMode="tail" style={[shownTitleStyle, loading && styles.hidden]}>
          {title}
        </SubText>
        {loading && (
          <View style={styles.spinner}>
            <ActivityIndicator size="small" color={shownTitleStyle.color} />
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
