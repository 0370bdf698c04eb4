import {ScrollView, StyleSheet} from 'react-native';
import {breakIntoTwoLines} from '@/foundation/text/breakIntoTwoLines';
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

/** Number of characters. Longer titles do not fit into two lines and are truncated. */
const MAX_TITLE_LENGTH = 32;

/** Buttons that sort the plant list. A press on the current sort option reverses the direction. */
export const SortOptionBar = ({options, order, currentOption, onOptionPress}: SortOptionBarProps) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    style={styles.place}
    contentContainerStyle={[styles.bar, options.length <= 2 && styles.few]}
  >
    {options.map(({title, key}) => {
      const isCurrent = key === currentOption;
      const isLong = title.length > MAX_TITLE_LENGTH;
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
            {isLong ? title : breakIntoTwoLines(title)}
          </SubText>
          <SortArrows sortOrder={isCurrent ? order : ''} bgColor={ColorPalette.transparent} />
        </SubTouchableOpacity>
      );
    })}
  </ScrollView>
);

const styles = StyleSheet.create({
  place: {flexGrow: 0},
  // Spreads the buttons over the width of the screen. With long titles the bar is wider and can be scrolled.
  bar: {
    flexGrow: 1,
    justifyContent: 'space-between',
    columnGap: spacing.s4,
    paddingHorizontal: spacing.s16,
  },
  // Centres each of two buttons in its half of the bar.
  few: {justifyContent: 'space-around'},
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: scaleSize(2),
    minHeight: touchTarget,
  },
  // Leaves room for three other buttons.
  long: {maxWidth: scaleSize(86)},
});
