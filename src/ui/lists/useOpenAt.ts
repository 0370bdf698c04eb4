/** Lets a list open at a row, such as the chosen one, instead of at its top. */
import {useEffect, useRef} from 'react';
import type {FlatList} from 'react-native';

/** So that the rows before it can be seen too. */
const BELOW_TOP = 0.3;

const MOST_TRIES = 10;

/** The result goes into the list. Rows that come later are waited for; after that the list stays where it is. */
export function useOpenAt<Row>(
  rows: readonly Row[] | undefined,
  isWanted: (row: Row, index: number) => boolean,
) {
  const list = useRef<FlatList<Row>>(null);
  const isOpened = useRef(false);
  const tries = useRef(0);
  const retry = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Other rows may be fewer.
  useEffect(() => () => clearTimeout(retry.current), [rows?.length]);

  const show = (wanted: number) =>
    list.current?.scrollToIndex({index: wanted, viewPosition: BELOW_TOP, animated: false});

  return {
    ref: list,
    onContentSizeChange: () => {
      if (isOpened.current || !rows?.length) return;
      isOpened.current = true;
      const index = rows.findIndex(isWanted);
      if (index > 0) show(index);
    },
    /** Rows further down have not been drawn yet: the list goes to where they should be, and then to the row. */
    onScrollToIndexFailed: (failed: {index: number; averageItemLength: number}) => {
      if (++tries.current > MOST_TRIES) return;
      list.current?.scrollToOffset({offset: failed.index * failed.averageItemLength, animated: false});
      retry.current = setTimeout(() => show(failed.index), 50);
    },
  };
}
