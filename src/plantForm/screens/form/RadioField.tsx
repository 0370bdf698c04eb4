/*
 * Lets the user select one of several options, laid out in a row that wraps. `PlantFormField`
 * supplies `value` from the form and writes the pressed key back through `onChange`, and the
 * resulting render moves the mark. The component holds no selection of its own, so the form
 * remains the single source of it.
 */
import {StyleSheet, View} from 'react-native';
import type {PlantOption} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import {allowLineBreaks} from '@/foundation/text/allowLineBreaks';
import {ColorPalette} from '@/theme/palette';
import {spacing, touchTarget} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {Divider} from '@/ui/widgets/Divider';
import {type CommonFieldProps, FieldTitle} from '@/ui/widgets/FieldTitle';
import {RadioCircle} from '@/ui/widgets/RadioCircle';
import {UnthrottledTouchable} from '@/ui/widgets/unthrottledTouchables';

type RadioFieldProps = CommonFieldProps & {
  /**
   * Colors the divider as an alert. It also forces the divider to appear, so that the last field
   * of the form, which has no line, can be marked too.
   */
  isInvalid: boolean;
  choices: readonly PlantOption[];
  /** The key of the selected option. If no option has this key, the first one is shown as selected. */
  value: string;
  /**
   * Also called when the user presses the option that is already selected.
   */
  onChange: (key: string) => void;
};

/** A form field with radio buttons. */
export function RadioField({isInvalid, hasLine, choices, value, onChange, ...title}: RadioFieldProps) {
  // The title receives the same width, and the options and the divider use it as their inset on
  // both sides.
  const sides = {marginHorizontal: title.mustInputWidth};
  // Compares object identity later, so `chosen` must come from `choices` itself. If `value` is `2`
  // and the keys are `0` and `1`, the option `0` looks selected while the form still holds `2`. An
  // empty list gives `undefined` and renders no options.
  const chosen = choices.find(({key}) => key === value) ?? choices[0];
  return (
    <View>
      <FieldTitle {...title} />
      <View accessibilityRole="radiogroup" aria-label={title.title} style={[styles.choices, sides]}>
        {choices.map(choice => (
          <UnthrottledTouchable
            key={choice.key}
            accessibilityRole="radio"
            aria-label={i18nt(choice.title)}
            aria-checked={choice === chosen}
            onPress={() => onChange(choice.key)}
            style={styles.choice}
          >
            <RadioCircle chosen={choice === chosen} dividerColor={ColorPalette.fC1C5CF} />
            <SubText t15 color={ColorPalette.f3E3A39} style={styles.text}>
              {allowLineBreaks(i18nt(choice.title))}
            </SubText>
          </UnthrottledTouchable>
        ))}
      </View>
      {(hasLine || isInvalid) && <Divider style={[sides, isInvalid && styles.refused]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  choices: {flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.s24},
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s8,
    maxWidth: '100%',
    minHeight: touchTarget,
    paddingVertical: spacing.s8,
  },
  // Without a minimum width of 0, a browser does not break words that are longer than the line.
  text: {flexShrink: 1, minWidth: 0},
  refused: {backgroundColor: ColorPalette.textAlertColor},
});
