/** By what the list is sorted. A press on the present option turns the order round. */
import {ScrollView, StyleSheet} from 'react-native';
import {inTwoLines} from '@/foundation/text/inTwoLines';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {SortArrows} from './SortArrows';

type SortOptionBarProps = {
  options: {title: string; key: string}[];
  order: 'ASC' | 'DESC';
  currentOption: string;
  onOptionPress: (key: string) => void;
};

/** Longer titles do not fit into two lines beside others, and are cut at their end. */
const LONG = 32;

export const SortOptionBar = ({options, order, currentOption, onOptionPress}: SortOptionBarProps) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    style={styles.place}
    contentContainerStyle={[styles.bar, options.length <= 2 && styles.few]}
  >
    {options.map(({title, key}) => {
      const isCurrent = key === currentOption;
      const isLong = title.length > LONG;
      return (
        <SubTouchableOpacity
          key={key}
          accessibilityLabel={title}
          aria-pressed={isCurrent}
          accessibilityState={{selected: isCurrent}}
          onPress={() => onOptionPress(key)}
          style={styles.option}
        >
          <SubText
            t12
            numberOfLines={2}
            color={isCurrent ? ThemePalette.themeColor : ColorPalette.f707487}
            style={isLong && styles.long}
          >
            {isLong ? title : inTwoLines(title)}
          </SubText>
          <SortArrows sortOrder={isCurrent ? order : ''} bgColor={ColorPalette.transparent} />
        </SubTouchableOpacity>
      );
    })}
  </ScrollView>
);

const styles = StyleSheet.create({
  place: {flexGrow: 0},
  // Long titles make the bar longer than the screen.
  bar: {
    flexGrow: 1,
    justifyContent: 'space-between',
    columnGap: spacing.s4,
    paddingHorizontal: spacing.s16,
  },
  // Each in the middle of its half.
  few: {justifyContent: 'space-around'},
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: scaleSize(2),
    minHeight: touchTarget,
  },
  // Leaves room for three others.
  long: {maxWidth: scaleSize(86)},
});
