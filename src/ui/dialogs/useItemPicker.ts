import {useInsets} from '@/ui/useInsets';
import {Dialog} from './Dialog';

type ItemPickerOptions<Item> = {
  items: readonly Item[];
  selected: Item;
  getTitle: (item: Item) => string;
  /** The name of the list for screen readers. */
  label?: string;
  onChange: (item: Item) => void;
};

/**
 * Returns a function that opens a list from which the user selects an item. Calls `onChange` only for another item than
 * the current one.
 */
export function useItemPicker<Item>({items, selected, getTitle, label, onChange}: ItemPickerOptions<Item>) {
  const {bottom} = useInsets();
  return () =>
    Dialog.showItemListChecker({
      title: label,
      datas: items.map(getTitle),
      selectedItem: getTitle(selected),
      safeAreaBottom: bottom,
      confirmHandler: title => {
        const found = items.find(item => getTitle(item) === title);
        if (found && title !== getTitle(selected)) onChange(found);
      },
    });
}
