/*
 * Draws a filter section with two number fields above chips for common ranges. The limits are
 * strings that the caller owns: typing reports the raw text with its side, and a chip reports its
 * whole range. The fields show `min` and `max`, so the caller must store both kinds of change and
 * pass them back.
 */
import {StyleSheet, TextInput, type TextInputProps, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize, setFontSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {chipRowStyle, FilterOptionChip} from './FilterOptionChip';
import {FilterSection} from './FilterSection';
import {getRangeTitle, type ValueRange} from './valueRange';

type RangeValueCardProps = {
  title: string;
  min?: string;
  max?: string;
  minPlaceholder?: string;
  maxPlaceholder?: string;
  /**
   * Two ranges must not have the same title, because the title is also the React key of the chip.
   */
  options?: readonly ValueRange[];
  onOptionPress: (range: ValueRange) => void;
  /**
   * `isMin` is true for the lower limit. The text arrives unparsed and can be empty or not a
   * number: `decimal-pad` selects a keyboard but does not restrict pasted text.
   */
  onChangeText: (isMin: boolean, text: string) => void;
};

/** A section of a filter for a range of values. The user enters the limits, or selects a common range. */
export const RangeValueCard = ({
  title,
  min = '',
  max = '',
  minPlaceholder = i18nt('index_29_1_0'),
  maxPlaceholder = i18nt('index_29_1_1'),
  options = [],
  onOptionPress,
  onChangeText,
}: RangeValueCardProps) => (
  <FilterSection title={title}>
    <View style={styles.bounds}>
      <LimitField value={min} placeholder={minPlaceholder} onChangeText={text => onChangeText(true, text)} />
      <View style={styles.dash} />
      <LimitField value={max} placeholder={maxPlaceholder} onChangeText={text => onChangeText(false, text)} />
    </View>
    <View style={chipRowStyle}>
      {options.map(range => (
        <FilterOptionChip
          key={getRangeTitle(range)}
          title={getRangeTitle(range)}
          onOptionPress={() => onOptionPress(range)}
        />
      ))}
    </View>
  </FilterSection>
);

/**
 * The placeholder is also the accessibility label, as the field has no other label. The props
 * after the spread win over those of the caller.
 */
const LimitField = (input: TextInputProps) => (
  <TextInput
    {...input}
    accessibilityLabel={input.placeholder}
    keyboardType="decimal-pad"
    placeholderTextColor={ColorPalette.textGray}
    selectionColor={ThemePalette.themeColor}
    underlineColorAndroid="transparent"
    style={styles.bound}
  />
);

/**
 * `flex: 1` with `minWidth: 0` gives both fields the same width, whatever they contain.
 */
const styles = StyleSheet.create({
  bounds: {flexDirection: 'row', alignItems: 'center', marginTop: spacing.s12, marginHorizontal: spacing.s20},
  bound: {
    flex: 1,
    minWidth: 0,
    height: scaleSize(32),
    padding: 0,
    borderRadius: scaleSize(16),
    outlineWidth: 0,
    textAlign: 'center',
    fontSize: setFontSize(13),
    color: ColorPalette.textTitleColor,
    backgroundColor: ColorPalette.backgroundColor,
  },
  dash: {width: spacing.s12, height: 1, marginHorizontal: spacing.s8, backgroundColor: ColorPalette.fC1C5CF},
});
