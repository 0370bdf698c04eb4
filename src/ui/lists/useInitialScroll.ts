import {useEffect, useRef} from 'react';
import type {FlatList} from 'react-native';

/** 0 puts the row at the top of the list, 1 at the bottom. 0.3 leaves some of the rows before it visible. */
const VIEW_POSITION = 0.3;

const MAX_ATTEMPTS = 10;

/**
 * Scrolls a list once to a row, such as the selected one, as soon as the list has rows. Spread the result into the
 * props of the `FlatList`.
 */
export function useInitialScroll<Row>(
  rows: readonly Row[] | undefined,
  isTarget: (row: Row, index: number) => boolean,
) {
  const list = useRef<FlatList<Row>>(null);
  const hasScrolled = useRef(false);
  const attempts = useRef(0);
  const retryTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // `scrollToIndex` throws if the index is beyond the end, so cancel a pending attempt when the number of rows
  // changes.
  useEffect(() => () => clearTimeout(retryTimer.current), [rows?.length]);

  const scrollToRow = (index: number) =>
    list.current?.scrollToIndex({index, viewPosition: VIEW_POSITION, animated: false});

  return {
    ref: list,
    onContentSizeChange: () => {
      if (hasScrolled.current || !rows?.length) return;
      hasScrolled.current = true;
      const index = rows.findIndex(isTarget);
      if (index > 0) scrollToRow(index);
    },
    /** Called if the row is not rendered yet. Scrolls to its estimated position, and tries again 50 ms later. */
    onScrollToIndexFailed: (failed: {index: number; averageItemLength: number}) => {
      if (++attempts.current > MAX_ATTEMPTS) return;
      list.current?.scrollToOffset({offset: failed.index * failed.averageItemLength, animated: false});
      retryTimer.current = setTimeout(() => scrollToRow(failed.index), 50);
    },
  };
}
