/*
 * Shows a title, a wrapping row of radio options and an optional divider. It keeps no state: the
 * selection is derived from `value` at each render, and a press reports the key of its option
 * through `onChange`. The mark therefore moves once the parent passes the new key back as `value`.
 * One `chosen` object decides both the circle and the checked state for screen readers, so the two
 * agree.
 */
import {StyleSheet, View} from 'react-native';
import type {PlantChoice} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import {breakable} from '@/foundation/text/breakable';
import {ColorPalette} from '@/theme/palette';
import {spacing, touchTarget} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {Divider} from '@/ui/widgets/Divider';
import {FieldTitle, type FieldLook} from '@/ui/widgets/FieldTitle';
import {QuickTouchable} from '@/ui/widgets/quickTouch';
import {RadioCircle} from '@/ui/widgets/RadioCircle';

type ChoiceFieldProps = FieldLook & {
  /**
   * Draws the divider in the alert color, even if `hasLine` is false.
   */
  isRefused: boolean;
  /**
   * The keys must be unique: they identify the rows for React, and the lookup stops at the first
   * match.
   */
  choices: readonly PlantChoice[];
  /** The key of the selected option. If no option has this key, the first one is shown as selected. */
  value: string;
  onChange: (key: string) => void;
};

/** A form field with radio buttons. */
export function ChoiceField({isRefused, hasLine, choices, value, onChange, ...title}: ChoiceFieldProps) {
  const sides = {marginHorizontal: title.mustInputWidth};
  // With the keys `a` and `b`, the value `b` selects the second option, and an empty value shows
  // `a`. This fallback does not call `onChange`, so the parent keeps its unmatched value until the
  // user presses an option.
  const chosen = choices.find(({key}) => key === value) ?? choices[0];
  return (
    <View>
      <FieldTitle {...title} />
      <View accessibilityRole="radiogroup" aria-label={title.title} style={[styles.choices, sides]}>
        {choices.map(choice => (
          <QuickTouchable
            key={choice.key}
            accessibilityRole="radio"
            aria-label={i18nt(choice.title)}
            aria-checked={choice === chosen}
            onPress={() => onChange(choice.key)}
            style={styles.choice}
          >
            <RadioCircle chosen={choice === chosen} dividerColor={ColorPalette.fC1C5CF} />
            <SubText t15 color={ColorPalette.f3E3A39} style={styles.text}>
              {breakable(i18nt(choice.title))}
            </SubText>
          </QuickTouchable>
        ))}
      </View>
      {(hasLine || isRefused) && <Divider style={[sides, isRefused && styles.refused]} />}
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
