/** Follows a finger that moves sideways. One that moves up or down scrolls the page. */
import {StyleSheet, View} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import type {TouchSurfaceProps} from './touchSurfaceProps';

/** How far a finger moves before it is clear where to. */
const SLACK = 8;
/** A finger that has rested this long does not swipe, in milliseconds. */
const REST = 200;

export function TouchSurface({onFollow, onTap, leavesSwipes, children}: TouchSurfaceProps) {
  const drag = Gesture.Pan()
    .maxPointers(1)
    .withTestId('drag')
    .onStart(({x}) => onFollow(x))
    .onUpdate(({x}) => onFollow(x))
    .runOnJS(true);
  const tap = Gesture.Tap()
    .withTestId('tap')
    .onEnd(({x}, isTap) => isTap && onTap(x))
    .runOnJS(true);
  const follow = leavesSwipes
    ? drag.activateAfterLongPress(REST)
    : drag.activeOffsetX([-SLACK, SLACK]).failOffsetY([-SLACK, SLACK]);

  return (
    <GestureDetector gesture={Gesture.Race(follow, tap)}>
      <View style={StyleSheet.absoluteFill}>{children}</View>
    </GestureDetector>
  );
}
