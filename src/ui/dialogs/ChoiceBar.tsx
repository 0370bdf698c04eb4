/** A bar above a list: it says what the list shows, and offers the other choices. */
import {StyleSheet} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {useItemChoice} from './useItemChoice';

type ChoiceBarProps<Item> = {
  items: readonly Item[];
  chosen: Item;
  titleOf: (item: Item) => string;
  onChange: (item: Item) => void;
};

export function ChoiceBar<Item>({items, chosen, titleOf, onChange}: ChoiceBarProps<Item>) {
  const title = titleOf(chosen);
  const choose = useItemChoice({items, chosen, titleOf, label: title, onChange});
  return (
    <SubTouchableOpacity onPress={choose} style={styles.bar}>
      <SubText t15 bold numberOfLines={1} style={styles.title}>
        {title}
      </SubText>
      <Icon name="unfold" size={scaleSize(16)} color={ColorPalette.f707487} />
    </SubTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s4,
    minHeight: touchTarget,
    paddingHorizontal: spacing.s16,
    backgroundColor: ColorPalette.white,
  },
  title: {flexShrink: 1},
});
