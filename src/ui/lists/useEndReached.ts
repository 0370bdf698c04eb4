import {useEffect, useEffectEvent, useRef} from 'react';
import type {LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent} from 'react-native';
import {RefreshState, type RefreshStateValue} from '@/foundation/enums';

/** A fraction of the list's height. The end counts as visible if no more than this is hidden below the visible rows. */
const THRESHOLD = 0.1;

type EndOfListOptions = {
  data: unknown;
  refreshState?: RefreshStateValue;
  isHorizontal: boolean;
  onReached: () => void;
};

/**
 * Calls `onReached` while the end of a list is visible and no page is loading. `onEndReached` of `FlatList` is not
 * enough: it fires once for each length of the list, and that call is lost if the list is being reloaded at that
 * moment.
 */
export function useEndReached({data, refreshState, isHorizontal, onReached}: EndOfListOptions) {
  const viewport = useRef({offset: 0, length: 0, content: Infinity});
  const isLastRowRenderedRef = useRef(false);
  const hasNotified = useRef(false);
  const hasScrolledAway = useRef(false);

  const getLength = ({width, height}: {width: number; height: number}) => (isHorizontal ? width : height);
  const isEndVisible = () => {
    const {offset, length, content} = viewport.current;
    return isLastRowRenderedRef.current && length > 0 && content - offset - length <= length * THRESHOLD;
  };
  const notify = () => {
    if (hasNotified.current) return;
    hasNotified.current = true;
    onReached();
  };
  const checkEnd = () => {
    if (refreshState === RefreshState.Idle && isEndVisible()) notify();
  };

  const recheckEnd = useEffectEvent(checkEnd);
  useEffect(() => {
    hasNotified.current = false;
    hasScrolledAway.current = false;
    recheckEnd();
  }, [refreshState, data]);

  return {
    /** True while the last row is rendered. Until then, `FlatList` only estimates the length of its content. */
    isLastRowRenderedRef,
    onLayout: ({nativeEvent: {layout}}: LayoutChangeEvent) => {
      viewport.current.length = getLength(layout);
      checkEnd();
    },
    onContentSizeChange: (width: number, height: number) => {
      viewport.current.content = getLength({width, height});
      checkEnd();
    },
    onScroll: ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
      const {contentOffset, contentSize, layoutMeasurement} = nativeEvent;
      viewport.current = {
        offset: isHorizontal ? contentOffset.x : contentOffset.y,
        length: getLength(layoutMeasurement),
        content: getLength(contentSize),
      };
      checkEnd();
      // After a failure, try again only when the user scrolls away and returns to the end. While they stay there, each
      // movement would send another request.
      if (!isEndVisible()) hasScrolledAway.current = true;
      else if (refreshState === RefreshState.Failure && hasScrolledAway.current) notify();
    },
  };
}
