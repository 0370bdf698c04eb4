/*
 * Shows filter options as chips whose selected keys the caller holds in a set. A press passes the
 * option to `onOptionPress`, and the caller works out the new set. A press that would empty a
 * mandatory selection is dropped here.
 */
import {View} from 'react-native';
import {chipRowStyle, FilterOptionChip} from './FilterOptionChip';
import {FilterSection} from './FilterSection';

export type FilterOption<Key> = {title: string; key: Key};

type NormalCardProps<Key> = {
  title: string;
  options?: readonly FilterOption<Key>[];
  selectedOptions?: ReadonlySet<Key>;
  /** The user cannot deselect the last selected option. */
  isMustSelected?: boolean;
  onOptionPress: (option: FilterOption<Key>) => void;
};

/** A section of a filter with its options side by side. */
export function NormalCard<Key extends string | number | boolean>({
  title,
  options = [],
  selectedOptions = new Set(),
  isMustSelected = false,
  onOptionPress,
}: NormalCardProps<Key>) {
  // With `isMustSelected` and the set {'all'}, a press on 'all' is ignored, while one on 'myOrg'
  // still reaches the caller.
  const cannotBeDeselected = (key: Key) =>
    isMustSelected && selectedOptions.size === 1 && selectedOptions.has(key);
  return (
    <FilterSection title={title}>
      <View style={chipRowStyle}>
        {options.map(option => (
          <FilterOptionChip
            key={String(option.key)}
            title={option.title}
            isSelected={selectedOptions.has(option.key)}
            onOptionPress={() => !cannotBeDeselected(option.key) && onOptionPress(option)}
          />
        ))}
      </View>
    </FilterSection>
  );
}
