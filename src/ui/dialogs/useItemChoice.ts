/** Lets one of several things be chosen by its title. Only a change is told. */
import {useInsets} from '@/ui/useInsets';
import {Dialog} from './Dialog';

type ItemChoice<Item> = {
  items: readonly Item[];
  chosen: Item;
  titleOf: (item: Item) => string;
  /** What a screen reader calls the list. */
  label?: string;
  onChange: (item: Item) => void;
};

export function useItemChoice<Item>({items, chosen, titleOf, label, onChange}: ItemChoice<Item>) {
  const {bottom} = useInsets();
  return () =>
    Dialog.showItemListChecker({
      title: label,
      datas: items.map(titleOf),
      selectedItem: titleOf(chosen),
      safeAreaBottom: bottom,
      confirmHandler: title => {
        const found = items.find(item => titleOf(item) === title);
        if (found && title !== titleOf(chosen)) onChange(found);
      },
    });
}
