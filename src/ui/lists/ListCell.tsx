/**
 * One place in a list: its row and the line after it. A list draws itself anew while it scrolls, with new
 * elements that say the same; the places that it keeps are not drawn with it.
 */
import {memo, type ReactElement} from 'react';
import type {CellRendererProps} from 'react-native';
import {CellView} from './CellView';

type Part = ReactElement<Record<string, unknown>> | null | undefined;

const ListCell = ({cellKey: _key, index: _index, item: _item, ...view}: CellRendererProps<any>) => (
  <CellView {...view} />
);

const hasSameFields = (one: Record<string, unknown>, other: Record<string, unknown>) => {
  const names = Object.keys(one);
  return names.length === Object.keys(other).length && names.every(name => Object.is(one[name], other[name]));
};

const isSamePart = (one: Part, other: Part) =>
  one === other || (!!one && !!other && one.type === other.type && hasSameFields(one.props, other.props));

export const KeptListCell = memo(ListCell, (before, after) => {
  const [row, line] = before.children as unknown as Part[];
  const [newRow, newLine] = after.children as unknown as Part[];
  return before.style === after.style && isSamePart(row, newRow) && isSamePart(line, newLine);
});
