/*
 * Draws a titled group of checkbox rows under a heading with an optional subtitle. The selection
 * lives in the options: each has its own `isSelected`, so several can be checked at once. A press
 * just reports the option, and the row changes when the caller passes options with a new flag.
 */
import {StyleSheet, View} from 'react-native';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

/**
 * `key` must be unique within a list, since it is also the React key of the row. A missing
 * `isSelected` counts as not selected; `=== true` turns it into a real `false` for `aria-checked`.
 */
type Option = {title: string; key: string; isSelected?: boolean};

/**
 * `Item` is the caller's own option type, so `onOptionPress` hands back the full object with its
 * extra fields.
 */
type MultipleCheckboxCardProps<Item> = {
  title: string;
  subTitle?: string;
  options?: readonly Item[];
  onOptionPress: (option: Item) => void;
};

/** A section with one row for each option. Several options can be selected. */
export const MultipleCheckboxCard = <Item extends Option>({
  title,
  subTitle,
  options = [],
  onOptionPress,
}: MultipleCheckboxCardProps<Item>) => (
  <View role="group" aria-label={title} style={styles.card}>
    <View style={styles.heading}>
      <SubText t16 bold>
        {title}
      </SubText>
      {subTitle ? (
        <SubText t13 color={ColorPalette.f707487}>
          {subTitle}
        </SubText>
      ) : null}
    </View>
    <HorizontalSeparator />
    {options.map(option => (
      <SubTouchableOpacity
        key={option.key}
        acceptsRapidPresses
        accessibilityRole="checkbox"
        aria-checked={option.isSelected === true}
        onPress={() => onOptionPress(option)}
        style={styles.row}
      >
        <SubText t15 style={styles.text}>
          {option.title}
        </SubText>
        <Icon
          name={option.isSelected ? 'frame-agree' : 'frame-disagree'}
          size={scaleSize(20)}
          color={ThemePalette.themeColor}
        />
      </SubTouchableOpacity>
    ))}
  </View>
);

/**
 * `text` takes the free width and so pushes the icon to the right edge of the row.
 */
const styles = StyleSheet.create({
  card: {paddingVertical: spacing.s16},
  heading: {rowGap: spacing.s4, marginBottom: spacing.s12, marginHorizontal: spacing.s20},
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: touchTarget,
    columnGap: spacing.s12,
    paddingVertical: spacing.s8,
    marginHorizontal: spacing.s20,
    borderBottomWidth: 1,
    borderBottomColor: ColorPalette.divideLine,
  },
  text: {flex: 1},
});
