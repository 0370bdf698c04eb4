import {useState} from 'react';
import type {View} from 'react-native';
import {DOUBLE_TAP} from '@/foundation/holders/tapShield';
import {moveFocusTo} from './moveFocusTo';

/**
 * Moves the focus to the first new row when a press replaces the rows, such as a step down in a tree. Otherwise the
 * focus would be lost with the pressed row. Call `expectNewRows` on the press, and pass `firstRowRef` as the `ref` of
 * the first row.
 */
export function useFirstRowFocus() {
  // Kept in state: if `firstRowRef` were a new function in each render, React would call it again with the old row.
  const [focus] = useState(() => {
    let isExpecting = false;
    let timer: ReturnType<typeof setTimeout>;
    return {
      expectNewRows: () => {
        isExpecting = true;
      },
      firstRowRef: (row: View | null) => {
        // A row that is replaced or unmounted must not get the focus any more.
        clearTimeout(timer);
        if (!row || !isExpecting) return;
        // Wait for 300 ms. Otherwise the second press of a double press on Enter would press the new row.
        timer = setTimeout(() => {
          isExpecting = false;
          moveFocusTo(row);
        }, DOUBLE_TAP);
      },
    };
  });
  return focus;
}
