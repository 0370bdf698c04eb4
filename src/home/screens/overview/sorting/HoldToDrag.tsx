/*
 * Turns a long press followed by a movement into calls of onStart, onMove and onEnd, and the
 * screen reader's increment and decrement into steps of 1 and -1.
 */
import {StyleSheet, View} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import {HOLD_TIME, type HoldToDragProps} from './holdToDragProps';

/** Lets the user drag its content after holding a finger on it. A finger that moves immediately scrolls the page. */
export function HoldToDrag({
  title,
  position,
  count,
  onStart,
  onMove,
  onEnd,
  onStep,
  children,
}: HoldToDragProps) {
  // The vertical position is relative to the window, so it stays correct while the content moves
  // under the finger. The callbacks run on the JS thread and can update React state.
  const drag = Gesture.Pan()
    .maxPointers(1)
    .activateAfterLongPress(HOLD_TIME)
    .withTestId(title)
    .onStart(({absoluteY}) => onStart(absoluteY))
    .onUpdate(({absoluteY}) => onMove(absoluteY))
    .onEnd(onEnd)
    .runOnJS(true);
  return (
    <GestureDetector gesture={drag}>
      <View
        accessible
        accessibilityRole="adjustable"
        accessibilityLabel={title}
        accessibilityValue={{min: 1, max: count, now: position}}
        accessibilityActions={[{name: 'increment'}, {name: 'decrement'}]}
        onAccessibilityAction={({nativeEvent}) => onStep(nativeEvent.actionName === 'increment' ? 1 : -1)}
      >
        <View style={styles.content}>{children}</View>
      </View>
    </GestureDetector>
  );
}

/**
 * Touches pass through the content to the wrapper, so buttons inside a card do not react.
 */
const styles = StyleSheet.create({content: {pointerEvents: 'none'}});
