/** Lets a list of choices open where the chosen row is. Spread the result on a list whose rows have any height. */
import {useRef} from 'react';
import type {FlatList} from 'react-native';

/** `row` is negative as long as nothing is chosen. */
export function useOpenAtRow<Row>(row: number, rows: readonly Row[]) {
  const ref = useRef<FlatList<Row>>(null);
  const isOpen = useRef(false);

  const go = () => ref.current?.scrollToIndex({index: row, viewPosition: 0.5, animated: false});

  return {
    ref,
    onContentSizeChange() {
      // Only once: later the user has scrolled.
      if (isOpen.current || rows.length === 0) return;
      isOpen.current = true;
      if (row > 0 && row < rows.length) go();
    },
    /** Rows far below are not drawn yet. Near its guessed place the list draws them, and then knows better. */
    onScrollToIndexFailed({averageItemLength}: {averageItemLength: number}) {
      ref.current?.scrollToOffset({offset: averageItemLength * row, animated: false});
      requestAnimationFrame(go);
    },
  };
}
