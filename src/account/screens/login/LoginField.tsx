/*
 * Draws a titled text input in a row with optional content on either side, and colours the bottom
 * border of that row by state. The text itself is not kept here: value and change handler pass
 * through from the caller, and the focus flag is the only state. Props written after the two
 * spreads win, so the caller cannot override the label, the capitalisation, the colours or the
 * focus handlers.
 */
import {useState, type ReactNode, type Ref} from 'react';
import {StyleSheet, TextInput, View, type TextInputProps} from 'react-native';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {setFontSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {getInvalidFieldProps} from '@/ui/useFieldErrors';

type LoginFieldProps = Omit<TextInputProps, 'style'> & {
  ref?: Ref<TextInput>;
  title: string;
  left?: ReactNode;
  right?: ReactNode;
  /** The error message for the current text. */
  fault?: string;
};

/** A field of the sign-in page. The colour of its bottom line shows whether it is focused or invalid. */
export function LoginField({ref, title, left, right, fault, ...input}: LoginFieldProps) {
  // Follows the input through the onFocus and onBlur below, which replace handlers of the same
  // name passed by the caller.
  const [isFocused, setFocused] = useState(false);
  // Later styles win, so a focused field with a fault gets the alert colour. An empty string as
  // fault still marks the row, because only undefined counts as valid.
  return (
    <View style={styles.field}>
      <SubText t13 color={ColorPalette.f868686}>
        {title}
      </SubText>
      <View style={[styles.row, isFocused && styles.focusedRow, fault !== undefined && styles.wrongRow]}>
        {left}
        <TextInput
          {...input}
          {...getInvalidFieldProps(fault)}
          ref={ref}
          accessibilityLabel={title}
          autoCapitalize="none"
          autoCorrect={false}
          selectionColor={ThemePalette.themeColor}
          placeholderTextColor={ColorPalette.fC1C5CF}
          underlineColorAndroid="transparent"
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          style={styles.input}
        />
        {right}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  field: {marginTop: spacing.s16},
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: ColorPalette.divideLine,
  },
  focusedRow: {borderBottomColor: ThemePalette.themeColor},
  wrongRow: {borderBottomColor: ColorPalette.textAlertColor},
  input: {
    flex: 1,
    minWidth: 0,
    height: touchTarget,
    padding: 0,
    outlineWidth: 0,
    fontSize: setFontSize(15),
    color: ColorPalette.f3E3A39,
    // Without this, browsers cut off a long placeholder in the middle of a letter.
    ...({textOverflow: 'ellipsis'} as object),
  },
});
