import {memo, type ReactElement} from 'react';
import type {CellRendererProps} from 'react-native';
import {CellView} from './CellView';

type Child = ReactElement<Record<string, unknown>> | null | undefined;

const ListCell = ({cellKey: _key, index: _index, item: _item, ...view}: CellRendererProps<any>) => (
  <CellView {...view} />
);

const hasSameFields = (one: Record<string, unknown>, other: Record<string, unknown>) => {
  const names = Object.keys(one);
  return names.length === Object.keys(other).length && names.every(name => Object.is(one[name], other[name]));
};

const isSameElement = (one: Child, other: Child) =>
  one === other || (!!one && !!other && one.type === other.type && hasSameFields(one.props, other.props));

/**
 * The `CellRendererComponent` of `RefreshListView`: a row with the separator after it. `FlatList` creates new elements
 * for all rows while the user scrolls. A row is rendered again only if the props of these elements have changed.
 */
export const MemoizedListCell = memo(ListCell, (before, after) => {
  const [row, separator] = before.children as unknown as Child[];
  const [newRow, newSeparator] = after.children as unknown as Child[];
  return before.style === after.style && isSameElement(row, newRow) && isSameElement(separator, newSeparator);
});
