import {StyleSheet, View} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import type {TouchSurfaceProps} from './touchSurfaceProps';

/** Points. After this distance, a horizontal movement is a drag, and a vertical one scrolls the page. */
const MOVE_THRESHOLD = 8;
/** Milliseconds. On a page that users can swipe, a drag starts with a long press, so that a swipe changes the page. */
const LONG_PRESS_TIME = 200;

/** Reports taps and horizontal drags on a chart. Vertical movements scroll the page. */
export function TouchSurface({onMove, onTap, isInPager, children}: TouchSurfaceProps) {
  const drag = Gesture.Pan()
    .maxPointers(1)
    .withTestId('drag')
    .onStart(({x}) => onMove(x))
    .onUpdate(({x}) => onMove(x))
    .runOnJS(true);
  const tap = Gesture.Tap()
    .withTestId('tap')
    .onEnd(({x}, isTap) => isTap && onTap(x))
    .runOnJS(true);
  const dragOrLongPress = isInPager
    ? drag.activateAfterLongPress(LONG_PRESS_TIME)
    : drag.activeOffsetX([-MOVE_THRESHOLD, MOVE_THRESHOLD]).failOffsetY([-MOVE_THRESHOLD, MOVE_THRESHOLD]);

  return (
    <GestureDetector gesture={Gesture.Race(dragOrLongPress, tap)}>
      <View style={StyleSheet.absoluteFill}>{children}</View>
    </GestureDetector>
  );
}
