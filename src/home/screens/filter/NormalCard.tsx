/** A question that is answered by chips. */
import {View} from 'react-native';
import {CardFrame} from './CardFrame';
import {chipRow, FilterOptionChip} from './FilterOptionChip';

export type FilterOption<Key> = {title: string; key: Key};

type NormalCardProps<Key> = {
  title: string;
  options?: readonly FilterOption<Key>[];
  selectedOptions?: ReadonlySet<Key>;
  /** The last choice cannot be taken back. */
  isMustSelected?: boolean;
  onOptionPress: (option: FilterOption<Key>) => void;
};

export function NormalCard<Key extends string | number | boolean>({
  title,
  options = [],
  selectedOptions = new Set(),
  isMustSelected = false,
  onOptionPress,
}: NormalCardProps<Key>) {
  const isKept = (key: Key) => isMustSelected && selectedOptions.size === 1 && selectedOptions.has(key);
  return (
    <CardFrame title={title}>
      <View style={chipRow}>
        {options.map(option => (
          <FilterOptionChip
            key={String(option.key)}
            title={option.title}
            isSelected={selectedOptions.has(option.key)}
            onOptionPress={() => !isKept(option.key) && onOptionPress(option)}
          />
        ))}
      </View>
    </CardFrame>
  );
}
