import {useEffect, useRef, useState} from 'react';
import {
  Animated,
  type GestureResponderEvent,
  StyleSheet,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {animateTo} from '@/ui/motion';
import {SubText} from '@/ui/text/SubText';

export const WHEEL_ROW_HEIGHT = scaleSize(40);
/** The number of rows that are visible above the selected one, and also below it. */
const ROWS_BESIDE = 2;
export const WHEEL_HEIGHT = WHEEL_ROW_HEIGHT * (2 * ROWS_BESIDE + 1);

/** Points. A touch that moves no further than this is a press on a row. */
const DRAG_DISTANCE = 4;
/**
 * Milliseconds. After a swipe, the wheel continues by the distance that it would turn in this time at its last speed.
 */
const MOMENTUM_TIME = 160;
/** The scroll distance of the mouse wheel that turns this wheel by one row, in CSS pixels. */
const MOUSE_WHEEL_STEP = 40;

type WheelProps = {
  label: string;
  items: readonly (string | number)[];
  /** The index of the selected item. */
  index: number;
  onChange: (index: number) => void;
};

/**
 * One wheel of a picker. The user turns it by a swipe, the mouse wheel, the arrow keys or a press on a row. It always
 * stops at a row.
 */
export function Wheel({label, items, index, onChange}: WheelProps) {
  const lastRow = items.length - 1;
  const clampRow = (row: number) => Math.max(0, Math.min(lastRow, row));

  const [offset] = useState(() => new Animated.Value(index * WHEEL_ROW_HEIGHT));
  /** The row in the middle, also while the wheel is turning. Only this row and those around it are rendered. */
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

  useEffect(() => animateTo(offset, index * WHEEL_ROW_HEIGHT, false), [index, offset]);

  const turnTo = (row: number) => {
    const target = clampRow(row);
    animateTo(offset, target * WHEEL_ROW_HEIGHT, false);
    if (target !== index) onChange(target);
  };

  const startTouch = ({nativeEvent: {pageY, timestamp}}: GestureResponderEvent) => {
    // The wheel may still be turning, so its position can differ from `index`.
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
    offset.setValue(Math.max(-overhang, Math.min(lastRow * WHEEL_ROW_HEIGHT + overhang, dragged)));
  };

  const endTouch = ({nativeEvent}: GestureResponderEvent) => {
    const {speed, time, isDrag} = touch.current;
    if (!isDrag) return turnTo(getRowAt(currentOffset.current + nativeEvent.locationY));
    // If the finger rested before it left the screen, the wheel does not continue.
    const momentum = nativeEvent.timestamp - time < 60 ? speed * MOMENTUM_TIME : 0;
    turnTo(Math.round((currentOffset.current + momentum) / WHEEL_ROW_HEIGHT));
  };

  const browserControls = {
    onWheel: ({deltaY}: {deltaY: number}) => {
      mouseWheelTurn.current += deltaY;
      if (Math.abs(mouseWheelTurn.current) < MOUSE_WHEEL_STEP) return;
      turnTo(index + Math.sign(mouseWheelTurn.current));
      mouseWheelTurn.current = 0;
    },
    onKeyDown: (event: {key: string; preventDefault(): void}) => {
      const row = getRowForKey(event.key, index, lastRow);
      if (row === undefined) return;
      event.preventDefault();
      turnTo(row);
    },
  } as ViewProps;

  const firstRendered = clampRow(middle - ROWS_BESIDE - 2);
  const renderedItems = items.slice(firstRendered, middle + ROWS_BESIDE + 3);

  return (
    <View
      style={[styles.wheel, browserStyle]}
      accessible
      role="slider"
      tabIndex={0}
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={lastRow}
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
      {/* The rows ignore touches, so that `locationY` is the position on the wheel and not on a row. */}
      <Animated.View style={[styles.rows, {transform: [{translateY: Animated.multiply(offset, -1)}]}]}>
        {renderedItems.map((item, position) => (
          <WheelRow key={firstRendered + position} row={firstRendered + position} offset={offset}>
            {item}
          </WheelRow>
        ))}
      </Animated.View>
    </View>
  );
}

/**
 * Returns the index of the row at a vertical position in the content of the wheel, in points. The content begins with
 * an empty space as high as `ROWS_BESIDE` rows.
 */
const getRowAt = (distance: number) => Math.floor(distance / WHEEL_ROW_HEIGHT) - ROWS_BESIDE;

function getRowForKey(key: string, index: number, lastRow: number): number | undefined {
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
      return lastRow;
  }
}

type WheelRowProps = {row: number; offset: Animated.Value; children: string | number};

/** A row that fades with its distance from the middle of the wheel. */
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

/** Prevents browsers on phones from scrolling the page when the user turns the wheel. */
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
