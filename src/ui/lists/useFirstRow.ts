/**
 * Where a press on a page brings other rows, such as one step down a tree, the pressed one is gone, and the focus with
 * it. It goes on at the first row that comes: `leave` with the press, `firstRow` as the `ref` of that row. A second
 * press on Enter, which was meant for the row before, finds nothing yet.
 */
import {useState} from 'react';
import type {View} from 'react-native';
import {DOUBLE_TAP} from '@/foundation/holders/tapShield';
import {takeUpFocus} from './takeUpFocus';

export function useFirstRow() {
  // The same function each time, or the rows that are about to go would be taken for new ones.
  const [focus] = useState(() => {
    let isLeft = false;
    let timer: ReturnType<typeof setTimeout>;
    return {
      leave: () => {
        isLeft = true;
      },
      firstRow: (row: View | null) => {
        // A row that goes takes nothing up any more.
        clearTimeout(timer);
        if (!row || !isLeft) return;
        timer = setTimeout(() => {
          isLeft = false;
          takeUpFocus(row);
        }, DOUBLE_TAP);
      },
    };
  });
  return focus;
}
