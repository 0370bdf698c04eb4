/** By what the list is sorted. A press on the present option turns the order round. */
import {StyleSheet, View} from 'react-native';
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

export const SortOptionBar = ({options, order, currentOption, onOptionPress}: SortOptionBarProps) => (
  <View style={styles.bar}>
    {options.map(({title, key}, index) => {
      const isCurrent = key === currentOption;
      return (
        <SubTouchableOpacity
          key={key}
          aria-selected={isCurrent}
          onPress={() => onOptionPress(key)}
          style={[styles.option, {justifyContent: placeOf(index, options.length)}]}
        >
          <SubText
            t12
            numberOfLines={2}
            color={isCurrent ? ThemePalette.themeColor : ColorPalette.f707487}
            style={styles.title}
          >
            {title}
          </SubText>
          <SortArrows sortOrder={isCurrent ? order : ''} bgColor={ColorPalette.transparent} />
        </SubTouchableOpacity>
      );
    })}
  </View>
);

/** Two stand in the middle of their halves; of more, the outer ones stand at the edges. */
function placeOf(index: number, count: number) {
  if (count <= 2) return 'center';
  if (index === 0) return 'flex-start';
  return index === count - 1 ? 'flex-end' : 'center';
}

const styles = StyleSheet.create({
  bar: {flexDirection: 'row', columnGap: spacing.s8, paddingHorizontal: spacing.s16},
  option: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: scaleSize(2),
    minHeight: touchTarget,
  },
  title: {flexShrink: 1},
});
