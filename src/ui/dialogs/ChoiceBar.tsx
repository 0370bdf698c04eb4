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

/** A bar above a list that shows the selected option, such as a filter. A press opens the list of all options. */
export function ChoiceBar<Item>({items, chosen, titleOf, onChange}: ChoiceBarProps<Item>) {
  const title = titleOf(chosen);
  const openPicker = useItemChoice({items, chosen, titleOf, label: title, onChange});
  return <ChoiceBarButton title={title} onPress={openPicker} />;
}

type ChoiceBarButtonProps = {title: string; isOpen?: boolean; onPress: () => void};

/** Only the bar, for screens that show the options themselves. */
export const ChoiceBarButton = ({title, isOpen, onPress}: ChoiceBarButtonProps) => (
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
