/*
 * Shows a row of pictures whose current index belongs to the parent. Gestures, the wheel and keys
 * feed one zoom controller, and its animated values move the row and the enlarged picture. A swipe
 * or an arrow key only asks for another index through `onIndexChange`; once the parent passes it
 * back, the effect calls `show`, which resets the zoom and scrolls there.
 */
import {useEffect, useState} from 'react';
import {
  Animated,
  Image,
  type StyleProp,
  StyleSheet,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import {toHttps} from '@/foundation/text/links';
import {createZoomController} from './zoomController';

export type ZoomViewerProps = {
  pictures: readonly {url: string; name?: string}[];
  index: number;
  onIndexChange: (index: number) => void;
  /** A double tap counts as two presses. */
  onPress?: () => void;
  onLongPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

/**
 * Shows one picture at a time. Two fingers or the mouse wheel enlarge it, a swipe or an arrow key leads to the next.
 */
export function ZoomViewer({pictures, index, onIndexChange, onPress, onLongPress, style}: ZoomViewerProps) {
  const [size, setSize] = useState({width: 0, height: 0});
  // Passed uncalled, so that React keeps one controller, with its zoom and gesture state, through
  // all renders.
  const [motion] = useState(createZoomController);
  const {strip, scale, x, y} = motion.values;

  // Runs for a new index and also after a layout event, since `setSize` then gets a new object.
  // Both reset the zoom to 1.
  useEffect(() => motion.show(index, size), [index, motion, size]);

  const changePicture = (step: number) => {
    const next = index + step;
    // After a swipe `endDrag` has already sent the row back to the current picture, so a step past
    // either end can simply be dropped: with three pictures, index 2 and step 1 give 3.
    if (step !== 0 && next >= 0 && next < pictures.length) onIndexChange(next);
  };

  const drag = Gesture.Pan()
    .onStart(motion.startGesture)
    .onUpdate(({translationX, translationY}) => motion.drag(translationX, translationY))
    .onEnd(({translationX, velocityX}) => changePicture(motion.endDrag(translationX, velocityX)))
    .runOnJS(true);
  const pinch = Gesture.Pinch()
    .onStart(motion.startGesture)
    .onUpdate(event => motion.pinch(event.scale))
    .runOnJS(true);
  const press = Gesture.Tap()
    .onEnd(() => onPress?.())
    .runOnJS(true);
  const longPress = Gesture.LongPress()
    .onStart(() => onLongPress?.())
    .runOnJS(true);

  const browserControls = {
    onWheel: ({deltaY}: {deltaY: number}) => {
      // `pinch` counts from the last start, so each wheel event starts anew to build on the
      // present scale. A `deltaY` of 100 gives a factor of about 0.78, -100 about 1.28.
      motion.startGesture();
      motion.pinch(Math.exp(-deltaY / 400));
    },
    onKeyDown: ({key}: {key: string}) => {
      if (key === 'ArrowRight') changePicture(1);
      if (key === 'ArrowLeft') changePicture(-1);
      if (key === 'Enter') onPress?.();
    },
  } as ViewProps;

  return (
    <GestureDetector gesture={Gesture.Race(Gesture.Simultaneous(drag, pinch), longPress, press)}>
      <View
        style={[styles.viewer, style]}
        role="group"
        aria-label={pictures[index]?.name}
        tabIndex={0}
        onLayout={({nativeEvent: {layout}}) => setSize({width: layout.width, height: layout.height})}
        {...browserControls}
      >
        <Animated.View style={[styles.strip, {transform: [{translateX: strip}]}]}>
          {pictures.map(({url, name}, position) => {
            // Besides the current picture, render only the two that can become visible during a swipe.
            if (Math.abs(position - index) > 1) return null;
            const isShown = position === index;
            // Mirrors the row's offset of `-index * width`: at a width of 100, picture 2 lies at
            // 200 and the row moves to -200.
            const place = {...size, left: position * size.width};
            // The shifts stand before the scale, so `x` and `y` are not multiplied by it. The
            // controller's limits count on that.
            const enlarged = isShown && {transform: [{translateX: x}, {translateY: y}, {scale}]};
            return (
              <Animated.View key={position} style={[styles.page, place, enlarged]}>
                <Image
                  source={{uri: toHttps(url)}}
                  resizeMode="contain"
                  accessibilityLabel={name}
                  aria-hidden={!isShown}
                  style={styles.picture}
                />
              </Animated.View>
            );
          })}
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  viewer: {flex: 1, overflow: 'hidden', backgroundColor: '#0A0A0AE6'},
  strip: {flex: 1},
  page: {position: 'absolute', top: 0},
  picture: {flex: 1},
});
