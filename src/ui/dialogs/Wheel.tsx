/**
 * One wheel of a picker. It turns under a finger or the mouse, by the mouse wheel, by a press on a row and by
 * the arrow keys, and always comes to rest on a row.
 */
import {useEffect, useRef, useState} from 'react';
import {
  Animated,
  StyleSheet,
  View,
  type GestureResponderEvent,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {glide} from '@/ui/motion';
import {SubText} from '@/ui/text/SubText';

export const WHEEL_ROW_HEIGHT = scaleSize(40);
/** Rows to be seen above and below the chosen one. */
const ROWS_BESIDE = 2;
export const WHEEL_HEIGHT = WHEEL_ROW_HEIGHT * (2 * ROWS_BESIDE + 1);

/** A finger that moves less than this has pressed a row. */
const DRAG_DISTANCE = 4;
/** How long a thrown wheel would go on at the speed at which it was let go, in milliseconds. */
const THROW_TIME = 160;
/** How far the mouse wheel turns for one row, in the browser's pixels. */
const MOUSE_WHEEL_STEP = 40;

type WheelProps = {
  label: string;
  items: readonly (string | number)[];
  /** Position of the chosen item. */
  index: number;
  onChange: (index: number) => void;
};

export function Wheel({label, items, index, onChange}: WheelProps) {
  const last = items.length - 1;
  const within = (row: number) => Math.max(0, Math.min(last, row));

  const [offset] = useState(() => new Animated.Value(index * WHEEL_ROW_HEIGHT));
  /** The row in the middle, also while the wheel turns. Only its neighbours are drawn. */
  const [middle, setMiddle] = useState(index);
  const currentOffset = useRef(index * WHEEL_ROW_HEIGHT);
  const touch = useRef({startY: 0, startOffset: 0, y: 0, time: 0, speed: 0, isDrag: false});
  const mouseWheelTurn = useRef(0);

  useEffect(() => {
    const listener = offset.addListener(({value}) => {
      currentOffset.current = value;
      setMiddle(Math.round(value / WHEEL_ROW_HEIGHT));
    });
    return () => offset.removeListener(listener);
  }, [offset]);

  useEffect(() => glide(offset, index * WHEEL_ROW_HEIGHT, false), [index, offset]);

  const turnTo = (row: number) => {
    const target = within(row);
    glide(offset, target * WHEEL_ROW_HEIGHT, false);
    if (target !== index) onChange(target);
  };

  const startTouch = ({nativeEvent: {pageY, timestamp}}: GestureResponderEvent) => {
    // The wheel may still be turning.
    const startOffset = currentOffset.current;
    touch.current = {startY: pageY, startOffset, y: pageY, time: timestamp, speed: 0, isDrag: false};
  };

  const moveTouch = ({nativeEvent}: GestureResponderEvent) => {
    const {startY, startOffset, y, time, isDrag} = touch.current;
    touch.current.isDrag = isDrag || Math.abs(nativeEvent.pageY - startY) > DRAG_DISTANCE;
    if (!touch.current.isDrag) return;
    const elapsed = nativeEvent.timestamp - time;
    if (elapsed > 0) {
      touch.current.speed = (y - nativeEvent.pageY) / elapsed;
      touch.current.y = nativeEvent.pageY;
      touch.current.time = nativeEvent.timestamp;
    }
    const overhang = WHEEL_ROW_HEIGHT / 2;
    const dragged = startOffset + startY - nativeEvent.pageY;
    offset.setValue(Math.max(-overhang, Math.min(last * WHEEL_ROW_HEIGHT + overhang, dragged)));
  };

  const endTouch = ({nativeEvent}: GestureResponderEvent) => {
    const {speed, time, isDrag} = touch.current;
    if (!isDrag) return turnTo(rowAt(currentOffset.current + nativeEvent.locationY));
    // A finger that rested before it was lifted throws nothing.
    const thrown = nativeEvent.timestamp - time < 60 ? speed * THROW_TIME : 0;
    turnTo(Math.round((currentOffset.current + thrown) / WHEEL_ROW_HEIGHT));
  };

  const browserControls = {
    onWheel: ({deltaY}: {deltaY: number}) => {
      mouseWheelTurn.current += deltaY;
      if (Math.abs(mouseWheelTurn.current) < MOUSE_WHEEL_STEP) return;
      turnTo(index + Math.sign(mouseWheelTurn.current));
      mouseWheelTurn.current = 0;
    },
    onKeyDown: (event: {key: string; preventDefault(): void}) => {
      const row = rowByKey(event.key, index, last);
      if (row === undefined) return;
      event.preventDefault();
      turnTo(row);
    },
  } as ViewProps;

  const firstDrawn = within(middle - ROWS_BESIDE - 2);
  const drawn = items.slice(firstDrawn, middle + ROWS_BESIDE + 3);

  return (
    <View
      style={[styles.wheel, browserStyle]}
      accessible
      role="slider"
      tabIndex={0}
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={last}
      aria-valuenow={index}
      aria-valuetext={String(items[index] ?? '')}
      accessibilityActions={[{name: 'increment'}, {name: 'decrement'}]}
      onAccessibilityAction={({nativeEvent}) =>
        turnTo(index + (nativeEvent.actionName === 'increment' ? 1 : -1))
      }
      onStartShouldSetResponder={() => true}
      onResponderGrant={startTouch}
      onResponderMove={moveTouch}
      onResponderRelease={endTouch}
      onResponderTerminate={() => turnTo(index)}
      onResponderTerminationRequest={() => false}
      {...browserControls}
    >
      {/* All touches are the wheel's, which says where they are on it. */}
      <Animated.View style={[styles.rows, {transform: [{translateY: Animated.multiply(offset, -1)}]}]}>
        {drawn.map((item, position) => (
          <WheelRow key={firstDrawn + position} row={firstDrawn + position} offset={offset}>
            {item}
          </WheelRow>
        ))}
      </Animated.View>
    </View>
  );
}

/** The row at a distance from the top of the first one's room. */
const rowAt = (distance: number) => Math.floor(distance / WHEEL_ROW_HEIGHT) - ROWS_BESIDE;

function rowByKey(key: string, index: number, last: number): number | undefined {
  switch (key) {
    case 'ArrowDown':
      return index + 1;
    case 'ArrowUp':
      return index - 1;
    case 'PageDown':
      return index + 5;
    case 'PageUp':
      return index - 5;
    case 'Home':
      return 0;
    case 'End':
      return last;
  }
}

type WheelRowProps = {row: number; offset: Animated.Value; children: string | number};

/** Rows fade with their distance from the middle. */
function WheelRow({row, offset, children}: WheelRowProps) {
  const opacity = offset.interpolate({
    inputRange: [row - ROWS_BESIDE - 0.5, row, row + ROWS_BESIDE + 0.5].map(at => at * WHEEL_ROW_HEIGHT),
    outputRange: [0.15, 1, 0.15],
    extrapolate: 'clamp',
  });
  return (
    <Animated.View style={[styles.row, {top: (row + ROWS_BESIDE) * WHEEL_ROW_HEIGHT, opacity}]}>
      <SubText t14 color={ColorPalette.f3E3A39} numberOfLines={1} style={styles.text}>
        {children}
      </SubText>
    </Animated.View>
  );
}

/** A phone's browser would otherwise move the page under the finger. */
const browserStyle = {touchAction: 'none'} as ViewStyle;

const styles = StyleSheet.create({
  wheel: {flex: 1, height: WHEEL_HEIGHT, overflow: 'hidden', userSelect: 'none'},
  rows: {pointerEvents: 'none'},
  row: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: WHEEL_ROW_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: scaleSize(4),
  },
  text: {textAlign: 'center'},
});
