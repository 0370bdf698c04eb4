/*
 * Shows one text field for each row that `createNameRows` makes from the route parameters, and
 * keeps the edited names in local state. Typing changes only that state. The right header button
 * sends the entered names to the previous screen with `postBack`, while the left one goes back and
 * drops the changes.
 */
import {useLayoutEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {createNameRows, getEnteredNames} from '@/common/forms/organisationNames';
import {type PickerParams, postBack} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import type {OrganizationName} from '@/store/slices/mine';
import {LabelFont} from '@/theme/labelFont';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {spacing, touchTarget} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {FormField} from '@/ui/widgets/FormField';
import {HeaderTextButton} from './HeaderTextButton';
import {KeyboardAwareScroll} from './KeyboardAwareScroll';
import {ThemedStatusBar} from './ThemedStatusBar';

/** Edits the names of an organisation, one for each language of the application. */
export function BusinessNameEditPage({navigation, route}: ScreenProps<PickerParams<OrganizationName[]>>) {
  const {type, curParams, name: title} = route.params;
  // The route parameters are read only for the first render. Later edits live in `rows` alone, so
  // a change of `curParams` would not overwrite what the user has typed.
  const [rows, setRows] = useState(() => createNameRows(curParams));
  // Starts with the first row, which also has `autoFocus`, so its line is coloured from the first
  // render. Without rows the value is undefined. It changes only when a field gets the focus, so
  // the mark stays on the last field after the keyboard closes.
  const [focused, setFocused] = useState(rows[0]?.language);

  // `save` closes over `rows`, so the header has to be set again after each edit. Without `rows`
  // in the dependencies, the button would send the names of an earlier render.
  useLayoutEffect(() => {
    const save = () => postBack(navigation, {type, curParams: getEnteredNames(rows)});
    navigation.setOptions({
      title,
      headerLeft: () => (
        <HeaderTextButton isLeft title={i18nt('all13')} onPress={() => navigation.goBack()} />
      ),
      headerRight: () => <HeaderTextButton title={i18nt('all12')} onPress={save} />,
    });
  }, [navigation, rows, title, type]);

  // Builds on `current` instead of `rows`, so that two changes before the next render are both
  // kept. Only the row of the given language is copied.
  const rename = (language: string, name: string) =>
    setRows(current => current.map(row => (row.language === language ? {...row, name} : row)));

  return (
    <KeyboardAwareScroll style={styles.page}>
      <ThemedStatusBar />
      {rows.map(({language, title: caption, name}, index) => (
        <NameField
          key={language}
          caption={caption}
          name={name}
          autoFocus={index === 0}
          isFocused={language === focused}
          onFocus={() => setFocused(language)}
          onChange={changed => rename(language, changed)}
        />
      ))}
    </KeyboardAwareScroll>
  );
}

type NameFieldProps = {
  caption: string;
  name: string;
  autoFocus: boolean;
  isFocused: boolean;
  onFocus: () => void;
  onChange: (name: string) => void;
};

/**
 * Holds no text of its own: `name` comes from the row of the page, and each change goes back
 * through `onChange`.
 */
const NameField = ({caption, name, autoFocus, isFocused, onFocus, onChange}: NameFieldProps) => (
  <View style={[styles.row, isFocused && styles.focusedRow]}>
    <SubText style={LabelFont.font13_707487}>{caption}</SubText>
    <FormField
      accessibilityLabel={caption}
      placeholder={i18nt('businessnameeditpage_5')}
      maxLength={Constant.INPUT.TEXT_LENGTH_MAX}
      autoFocus={autoFocus}
      value={name}
      onFocus={onFocus}
      onChangeText={onChange}
      style={LabelFont.font15}
    />
  </View>
);

/**
 * The row height is the sum of the top padding, `spacing.s20` and `touchTarget`, so change them
 * together. Both row states have a line of width 1 and differ only in colour, so the focus does
 * not move the layout.
 */
const styles = StyleSheet.create({
  page: {backgroundColor: ColorPalette.white},
  row: {
    height: spacing.s16 + spacing.s20 + touchTarget,
    marginHorizontal: spacing.s16,
    paddingTop: spacing.s16,
    borderBottomWidth: 1,
    borderBottomColor: ColorPalette.divideLine,
  },
  focusedRow: {borderBottomColor: ThemePalette.themeColor},
});
