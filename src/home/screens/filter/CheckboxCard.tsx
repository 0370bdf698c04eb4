/*
 * Draws a filter section as a list of radio rows. The component holds no selection: the caller
 * passes `selectedKey`, gets the pressed option through `onOptionPress` and must pass the new key
 * back for the mark to move.
 */
import {StyleSheet} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {RadioCircle} from '@/ui/widgets/RadioCircle';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {FilterSection} from './FilterSection';
import type {FilterOption} from './NormalCard';

type CheckboxCardProps<Option> = {
  title: string;
  options?: readonly Option[];
  /** -1 if no option is selected. */
  selectedKey?: string | number;
  /**
   * Also called for a press on the selected option, so the caller decides whether that deselects
   * it.
   */
  onOptionPress: (option: Option) => void;
};

/** A section with one row for each option. Only one option can be selected. */
export const CheckboxCard = <Option extends FilterOption<string | number>>({
  title,
  options = [],
  selectedKey = -1,
  onOptionPress,
}: CheckboxCardProps<Option>) => (
  <FilterSection title={title}>
    {options.map(option => {
      // The comparison is strict: the key 1 does not match a `selectedKey` of '1'. An option must
      // not use the number -1 as its key, since it would then look selected by default.
      const isSelected = option.key === selectedKey;
      return (
        <SubTouchableOpacity
          key={option.key}
          acceptsRapidPresses
          accessibilityRole="radio"
          aria-checked={isSelected}
          onPress={() => onOptionPress(option)}
          style={styles.row}
        >
          <RadioCircle chosen={isSelected} bigSize={scaleSize(18)} />
          <SubText t13 color={ColorPalette.f707487} style={styles.text}>
            {option.title}
          </SubText>
        </SubTouchableOpacity>
      );
    })}
  </FilterSection>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: touchTarget,
    columnGap: spacing.s12,
    paddingVertical: spacing.s8,
    paddingHorizontal: spacing.s20,
    borderBottomWidth: spacing.s4,
    borderBottomColor: ColorPalette.backgroundColor,
  },
  text: {flex: 1},
});
