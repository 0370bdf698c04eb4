import {useImperativeHandle, type ReactNode, type Ref} from 'react';
import {
  StyleSheet,
  TextInput,
  View,
  type StyleProp,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import {getAccessibilityLabel} from '@/foundation/i18n/accessibilityLabel';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {useSyncedState} from '@/ui/useSyncedState';
import {IconBoxButton} from './IconBoxButton';

export type SubTextInputHandle = {
  setValue(text: string): void;
  /** Clears the text, as the clear button does. */
  clear(): void;
  getValue(): string;
};

type SubTextInputProps = Omit<TextInputProps, 'style'> & {
  ref?: Ref<SubTextInputHandle>;
  hidePassword?: boolean;
  placeholderSize?: number;
  /** Shows a button that reveals a hidden password, if the field is also `editable`. */
  eyeIcon?: boolean;
  /** Shows a clear button, if the field is also `editable`. */
  clearIcon?: boolean;
  /** Shows a clear button even if the field is not `editable`. */
  statusIcon?: boolean;
  /** Filters the typed text. The field shows the result, and passes it to `onValueChange`. */
  regexpFunc?: (text: string) => string;
  onValueChange?: (text: string) => void;
  LeftComponent?: ReactNode;
  RightComponent?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  textInputStyle?: StyleProp<TextStyle>;
  clearBtnStyle?: StyleProp<ViewStyle>;
  eyeStyle?: StyleProp<ViewStyle>;
};

const BUTTON_SIZE = 20;
const BUTTON_COLOR = '#8F92A1';

/**
 * A text field with buttons that clear the text and show a hidden password. It stores its text itself, and replaces it
 * when the `value` prop changes.
 */
export function SubTextInput({
  ref,
  value = '',
  hidePassword = false,
  placeholderSize,
  placeholderTextColor = 'grey',
  eyeIcon,
  clearIcon,
  statusIcon,
  regexpFunc,
  onValueChange,
  onChangeText,
  LeftComponent,
  RightComponent,
  containerStyle,
  textInputStyle,
  clearBtnStyle,
  eyeStyle,
  ...input
}: SubTextInputProps) {
  const [text, setText] = useSyncedState(value);
  const [isHidden, setHidden] = useSyncedState(hidePassword);

  const change = (typed: string) => {
    const accepted = regexpFunc ? regexpFunc(typed) : typed;
    setText(accepted);
    onValueChange?.(accepted);
    onChangeText?.(accepted);
  };
  const clear = () => change('');
  useImperativeHandle(ref, () => ({setValue: setText, clear, getValue: () => text}));

  const hasSmallPlaceholder = !text && placeholderSize !== undefined;
  const clearButton = (
    <IconBoxButton
      icon="delete"
      label={getAccessibilityLabel('clear')}
      size={scaleSize(BUTTON_SIZE)}
      color={BUTTON_COLOR}
      boxStyle={clearBtnStyle}
      onClicked={clear}
    />
  );
  return (
    <View style={[styles.row, containerStyle]}>
      {LeftComponent && <View style={styles.left}>{LeftComponent}</View>}
      <TextInput
        selectionColor={ThemePalette.themeColor}
        underlineColorAndroid="transparent"
        clearButtonMode="never"
        placeholderTextColor={hasSmallPlaceholder ? ColorPalette.textLightGray : placeholderTextColor}
        secureTextEntry={isHidden}
        {...input}
        value={text}
        onChangeText={change}
        style={[styles.field, textInputStyle, hasSmallPlaceholder && {fontSize: placeholderSize}]}
      />
      {eyeIcon && input.editable && (
        <IconBoxButton
          icon={isHidden ? 'visible' : 'invisible'}
          label={getAccessibilityLabel(isHidden ? 'showPassword' : 'hidePassword')}
          size={scaleSize(BUTTON_SIZE)}
          color={BUTTON_COLOR}
          boxStyle={eyeStyle}
          onClicked={() => setHidden(!isHidden)}
        />
      )}
      {clearIcon && input.editable && clearButton}
      {statusIcon && clearButton}
      {RightComponent}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', paddingHorizontal: scaleSize(8)},
  left: {marginRight: scaleSize(8)},
  field: {flex: 1, minWidth: 0, padding: 0, outlineWidth: 0, color: ColorPalette.textLightBlack},
});
