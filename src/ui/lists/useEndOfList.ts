/**
 * Asks for the next page as long as the end of the list is in sight and nothing is on its way. The list's own report
 * of its end comes only once, and is lost on an owner who is busy at that moment.
 */
import {useEffect, useEffectEvent, useRef} from 'react';
import type {LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent} from 'react-native';
import {RefreshState, type RefreshStateValue} from '@/foundation/enums';

/** The part of the list's height that may still be hidden below it. */
const AHEAD = 0.1;

type EndOfList = {
  data: unknown;
  refreshState?: RefreshStateValue;
  isHorizontal: boolean;
  onReached: () => void;
};

export function useEndOfList({data, refreshState, isHorizontal, onReached}: EndOfList) {
  const sight = useRef({offset: 0, length: 0, content: Infinity});
  const isEndDrawnRef = useRef(false);
  const isAsked = useRef(false);
  const hasLeft = useRef(false);

  const lengthOf = ({width, height}: {width: number; height: number}) => (isHorizontal ? width : height);
  const isInSight = () => {
    const {offset, length, content} = sight.current;
    return isEndDrawnRef.current && length > 0 && content - offset - length <= length * AHEAD;
  };
  const ask = () => {
    if (isAsked.current) return;
    isAsked.current = true;
    onReached();
  };
  const look = () => {
    if (refreshState === RefreshState.Idle && isInSight()) ask();
  };

  const lookAgain = useEffectEvent(look);
  useEffect(() => {
    isAsked.current = false;
    hasLeft.current = false;
    lookAgain();
  }, [refreshState, data]);

  return {
    /** For the last row, which says whether it is drawn. */
    isEndDrawnRef,
    onLayout: ({nativeEvent: {layout}}: LayoutChangeEvent) => {
      sight.current.length = lengthOf(layout);
      look();
    },
    onContentSizeChange: (width: number, height: number) => {
      sight.current.content = lengthOf({width, height});
      look();
    },
    onScroll: ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
      const {contentOffset, contentSize, layoutMeasurement} = nativeEvent;
      sight.current = {
        offset: isHorizontal ? contentOffset.x : contentOffset.y,
        length: lengthOf(layoutMeasurement),
        content: lengthOf(contentSize),
      };
      look();
      // What has failed is tried again when the user comes back to the end, and not for ever while he stays there.
      if (!isInSight()) hasLeft.current = true;
      else if (refreshState === RefreshState.Failure && hasLeft.current) ask();
    },
  };
}
