/**
 * Where a press on a page brings other rows, such as one step down a tree, the pressed one is gone, and the focus with
 * it. It goes on at the first row that comes: `leave` with the press, `firstRow` as the `ref` of that row.
 */
import {useState} from 'react';
import type {View} from 'react-native';
import {takeUpFocus} from './takeUpFocus';

export function useFirstRow() {
  // The same function each time, or the rows that are about to go would be taken for new ones.
  const [focus] = useState(() => {
    let isLeft = false;
    return {
      leave: () => {
        isLeft = true;
      },
      firstRow: (row: View | null) => {
        if (!row || !isLeft) return;
        isLeft = false;
        takeUpFocus(row);
      },
    };
  });
  return focus;
}
