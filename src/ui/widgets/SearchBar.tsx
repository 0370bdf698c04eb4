/*
 * Combines a text field, a button that clears it and a text button that searches or cancels. The
 * field is controlled by a local `keyword`, which starts from `searchKey` and which typing,
 * clearing and submitting update. Whether `keyword` is empty decides if the clear button is shown
 * and what the text button does. Typing reports through `onChangeText`, while `onSearch` waits for
 * the return key or the text button.
 */
import type {Ref} from 'react';
import {
  Keyboard,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import {getAccessibilityLabel} from '@/foundation/i18n/accessibilityLabel';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize, setFontSize} from '@/theme/screen';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {useSyncedState} from '@/ui/useSyncedState';
import {IconBoxButton} from './IconBoxButton';
import {SubTouchableOpacity} from './SubTouchableOpacity';

/**
 * `value` is left out because the field shows the local keyword, and `style` because here it
 * applies to the whole bar.
 */
type SearchBarProps = Omit<TextInputProps, 'style' | 'value'> & {
  /**
   * Not taken out by `SearchBar`, so it reaches the `TextInput` with the other input props.
   */
  ref?: Ref<TextInput>;
  searchKey?: string;
  onSearch?: (keyword: string) => void;
  /** Called when the user clears the field or cancels the search. */
  onClear?: () => void;
  /**
   * The text button shows `rightText` while there is a keyword, and `cancelText` while the field
   * is empty.
   */
  rightText?: string;
  cancelText?: string;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  inputContainerStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  cancelButtonStyle?: StyleProp<TextStyle>;
  searchButtonStyle?: StyleProp<TextStyle>;
};

/** A search field with a button beside it, which starts the search, or cancels it if there is no keyword. */
export function SearchBar({
  searchKey = '',
  onSearch,
  onClear,
  onChangeText,
  placeholder = i18nt('index_90_1_0'),
  rightText = i18nt('index_90_1_1'),
  cancelText = i18nt('all13'),
  autoFocus = true,
  style,
  containerStyle,
  inputContainerStyle,
  inputStyle,
  cancelButtonStyle,
  searchButtonStyle,
  ...input
}: SearchBarProps) {
  const [keyword, setKeyword] = useSyncedState(searchKey);

  // Both typing and `clear` go through here, so a parent that follows `onChangeText` also learns
  // that the field was emptied.
  const changeText = (text: string) => {
    setKeyword(text);
    onChangeText?.(text);
  };
  // Falls back to the keyword if the event carries no text: an event with '' while the keyword is
  // "fern" searches for "fern". If both are empty, `onSearch` receives '', whereas the text button
  // would cancel.
  const submit = (text: string) => {
    const submitted = text || keyword;
    setKeyword(submitted);
    onSearch?.(submitted);
  };
  // The parent gets two calls, `onChangeText('')` and then `onClear`. The keyboard is not
  // dismissed, so the user can go on typing.
  const clear = () => {
    changeText('');
    onClear?.();
  };
  // Reached only with an empty keyword, so there is no text to reset and `onChangeText` is not
  // called.
  const cancel = () => {
    Keyboard.dismiss();
    onClear?.();
  };

  // The position of `{...input}` in the `TextInput` matters. Props above it, such as
  // `returnKeyType`, are defaults that a caller can replace. Those below it, such as `value` and
  // `onSubmitEditing`, take precedence, since the keyword would otherwise get out of step with the
  // field.
  return (
    <View accessibilityRole="search" style={[styles.bar, containerStyle, style]}>
      <View style={[styles.box, inputContainerStyle]}>
        <Icon name="seek" size={scaleSize(16)} color={ColorPalette.f92959C} />
        <TextInput
          accessibilityLabel={placeholder}
          placeholderTextColor={ColorPalette.textHintColor}
          selectionColor={ThemePalette.themeColor}
          underlineColorAndroid="transparent"
          returnKeyType="search"
          returnKeyLabel={i18nt('index_90_1_0')}
          submitBehavior="blurAndSubmit"
          autoCorrect={false}
          {...input}
          autoFocus={autoFocus}
          placeholder={placeholder}
          value={keyword}
          onChangeText={changeText}
          onSubmitEditing={event => submit(event.nativeEvent.text)}
          style={[styles.field, inputStyle]}
        />
        {keyword !== '' && (
          <IconBoxButton
            icon="delete"
            label={getAccessibilityLabel('clear')}
            size={scaleSize(16)}
            color={ColorPalette.textHintColor}
            onClicked={clear}
          />
        )}
      </View>
      <SubTouchableOpacity
        // `SubTouchableOpacity` ignores further presses for a second. Each of the two buttons has its own `key`, so
        // that a press on one does not block the other.
        key={keyword === '' ? 'leave' : 'search'}
        style={styles.button}
        onPress={() => (keyword === '' ? cancel() : onSearch?.(keyword))}
      >
        <SubText
          t15
          numberOfLines={1}
          color={ThemePalette.textThemeColor}
          style={keyword === '' ? cancelButtonStyle : searchButtonStyle}
        >
          {keyword === '' ? cancelText : rightText}
        </SubText>
      </SubTouchableOpacity>
    </View>
  );
}

/**
 * The field takes the width that the icons leave, and `minWidth: 0` lets it shrink. The limit on
 * the button keeps a long translation from squeezing out the field.
 */
const styles = StyleSheet.create({
  bar: {flexDirection: 'row', alignItems: 'center', paddingLeft: scaleSize(16)},
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: scaleSize(32),
    paddingHorizontal: scaleSize(8),
    borderRadius: scaleSize(8),
    backgroundColor: ColorPalette.white,
  },
  field: {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    marginLeft: scaleSize(8),
    padding: 0,
    outlineWidth: 0,
    fontSize: setFontSize(13),
    color: ColorPalette.textInputColor,
  },
  button: {
    minHeight: scaleSize(44),
    maxWidth: '40%',
    justifyContent: 'center',
    paddingHorizontal: scaleSize(16),
  },
});
