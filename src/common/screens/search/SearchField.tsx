/*
 * Shows a controlled text field: the visible text is the `keyword` prop and each edit goes to
 * `onChange`, so the parent has to store the new text and pass it back. The placeholder doubles as
 * the accessibility label, which gives the field a name for screen readers even when typed text
 * hides the hint.
 */
import {StyleSheet, View} from 'react-native';
import {LabelFont} from '@/theme/labelFont';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing, touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubTextInput} from '@/ui/widgets/SubTextInput';

type SearchFieldProps = {keyword: string; placeholder: string; onChange: (keyword: string) => void};

/** The search field above a list that is searched while the user types. Delay the requests with `useDebouncedText`. */
export const SearchField = ({keyword, placeholder, onChange}: SearchFieldProps) => (
  <View style={styles.search}>
    <SubTextInput
      value={keyword}
      onValueChange={onChange}
      placeholder={placeholder}
      accessibilityLabel={placeholder}
      placeholderTextColor={ColorPalette.textHintColor}
      returnKeyType="search"
      autoCorrect={false}
      editable
      clearIcon={keyword !== ''}
      LeftComponent={<Icon name="seek" size={scaleSize(16)} color={ColorPalette.f92959C} />}
      containerStyle={styles.field}
      textInputStyle={LabelFont.font14}
    />
  </View>
);

/**
 * `paddingBottom` wins over `padding`, so the gap to the list below is `s8` while the other three
 * sides keep `s16`.
 */
const styles = StyleSheet.create({
  search: {padding: spacing.s16, paddingBottom: spacing.s8, backgroundColor: ColorPalette.white},
  field: {height: touchTarget, borderRadius: radius.card, backgroundColor: ColorPalette.imageBgColor},
});
