/*
 * Edits the two sides of a current ratio as text and shows the quotient next to them. The
 * component keeps no state: each keystroke is normalised and reported as a complete new ratio, and
 * the fields show what the parent passes back.
 */
import {StyleSheet, TextInput, View} from 'react-native';
import {calculateCurrentRatio, type CurrentRatio} from '@/device/meterConfig';
import {i18nt} from '@/foundation/i18n/i18n';
import {normalizePositiveNumber} from '@/foundation/text/numberFilters';
import {ColorPalette} from '@/theme/palette';
import {setFontSize} from '@/theme/screen';
import {radius, spacing, touchTarget} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {numberKeyboardType} from '@/ui/widgets/numberKeyboardType';

type CurrentRatioFieldsProps = {name: string; ratio: CurrentRatio; onChange: (ratio: CurrentRatio) => void};

/** Fields for the ratio of current transformers, such as 100 A / 5 A, followed by the result. */
export function CurrentRatioFields({name, ratio, onChange}: CurrentRatioFieldsProps) {
  const title = `${i18nt('plant_detail126')} (A/A)`;
  // Called as a plain function and not used as a component. A component defined inside the render
  // would have a new identity each time, so its field would be mounted again and lose the focus
  // while the user types. `number` only tells the two fields apart in their labels. With `in` at
  // `100` and `out` at `5`, an edit that normalises to `200` in the first field reports `200` and
  // `5`.
  const renderField = (side: keyof CurrentRatio, number: 1 | 2) => (
    <TextInput
      aria-label={`${name}, ${title}, ${number}`}
      value={ratio[side]}
      onChangeText={text => onChange({...ratio, [side]: normalizePositiveNumber(text)})}
      keyboardType={numberKeyboardType}
      style={[styles.field, ratio[side] === '' && styles.missing]}
    />
  );
  return (
    <View style={styles.ratio}>
      <SubText t14 color={ColorPalette.f707487}>
        {title}
      </SubText>
      <View style={styles.line}>
        {renderField('in', 1)}
        <SubText t16>/</SubText>
        {renderField('out', 2)}
        <SubText t16>=</SubText>
        <SubText t16 bold numberOfLines={1} style={styles.quotient}>
          {calculateCurrentRatio(ratio)}
        </SubText>
      </View>
    </View>
  );
}

/**
 * `missing` comes after `field` in the style array, so its border colour replaces the normal one
 * while a side is empty.
 */
const styles = StyleSheet.create({
  ratio: {rowGap: spacing.s8, paddingVertical: spacing.s8},
  line: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s8},
  field: {
    flex: 1,
    minWidth: 0,
    height: touchTarget,
    paddingHorizontal: spacing.s8,
    borderWidth: 1,
    borderColor: ColorPalette.borderColor,
    borderRadius: radius.small,
    fontSize: setFontSize(16),
    textAlign: 'center',
    color: ColorPalette.textTitleColor,
    backgroundColor: ColorPalette.selectColor,
  },
  missing: {borderColor: ColorPalette.textAlertColor},
  quotient: {flex: 1},
});
