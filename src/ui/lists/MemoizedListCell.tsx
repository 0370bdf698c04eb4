import {isValidElement, memo, type ReactNode} from 'react';
import type {CellRendererProps} from 'react-native';
import {shallowEqual} from 'react-redux';
import {CellView} from './CellView';

const ListCell = ({cellKey: _key, index: _index, item: _item, ...view}: CellRendererProps<any>) => (
  <CellView {...view} />
);

const isSameElement = (one: ReactNode, other: ReactNode) =>
  one === other ||
  (isValidElement(one) &&
    isValidElement(other) &&
    one.type === other.type &&
    shallowEqual(one.props, other.props));

/**
 * The `CellRendererComponent` of `RefreshListView`: a row with the separator after it. `FlatList` creates new elements
 * for all rows while the user scrolls. A row is rendered again only if the props of these elements have changed.
 */
export const MemoizedListCell = memo(ListCell, (before, after) => {
  const children = [before.children].flat();
  const newChildren = [after.children].flat();
  return (
    before.style === after.style &&
    children.length === newChildren.length &&
    children.every((child, index) => isSameElement(child, newChildren[index]))
  );
});
