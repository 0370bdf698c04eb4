import {StyleSheet} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {useItemPicker} from './useItemPicker';

type SelectBarProps<Item> = {
  items: readonly Item[];
  selected: Item;
  getTitle: (item: Item) => string;
  onChange: (item: Item) => void;
};

/** A bar that shows the selected option, such as the filter of the list below. A press opens a list of all options. */
export function SelectBar<Item>({items, selected, getTitle, onChange}: SelectBarProps<Item>) {
  const title = getTitle(selected);
  const openPicker = useItemPicker({items, selected, getTitle, label: title, onChange});
  return <SelectBarButton title={title} onPress={openPicker} />;
}

type SelectBarButtonProps = {title: string; isOpen?: boolean; onPress: () => void};

/** A `SelectBar` without its list of options, for screens that show the options themselves. */
export const SelectBarButton = ({title, isOpen, onPress}: SelectBarButtonProps) => (
  <SubTouchableOpacity aria-expanded={isOpen} onPress={onPress} style={styles.bar}>
    <SubText t15 bold numberOfLines={1} style={styles.title}>
      {title}
    </SubText>
    <Icon name={isOpen ? 'fold' : 'unfold'} size={scaleSize(16)} color={ColorPalette.f707487} />
  </SubTouchableOpacity>
);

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
