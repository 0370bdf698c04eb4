import {type ReactNode, useState} from 'react';
import {Animated, StyleSheet, View} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import {getAccessibilityLabel} from '@/foundation/i18n/accessibilityLabel';
import {withColonAndSpace} from '@/foundation/i18n/separators';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {Icon} from '@/ui/icons/Icon';
import {animateTo} from '@/ui/motion';
import {SubTouchableOpacity} from './SubTouchableOpacity';

type SwipeToRemoveRowProps = {
  /** Identifies the row in the accessibility label of the button, such as a serial number. */
  name: string;
  onRemove: () => void;
  children: ReactNode;
};

const BUTTON_WIDTH = scaleSize(75);
/** Points. After this distance, a movement to the side is a swipe, and one upwards or downwards scrolls the page. */
const DRAG_THRESHOLD = 8;

/**
 * A row with a hidden button that removes it. A swipe to the left or the keyboard focus uncovers the button. Screen
 * readers on phones offer the removal as an action of the row instead. They read the row as one element, so it must not
 * contain other controls.
 */
export function SwipeToRemoveRow({name, onRemove, children}: SwipeToRemoveRowProps) {
  const [shift] = useState(() => new Animated.Value(0));
  const [isOpen, setOpen] = useState(false);

  const slide = (open: boolean) => {
    setOpen(open);
    animateTo(shift, open ? -BUTTON_WIDTH : 0, false);
  };
  const getShift = (distance: number) =>
    Math.max(-BUTTON_WIDTH, Math.min(0, distance - (isOpen ? BUTTON_WIDTH : 0)));

  const swipe = Gesture.Pan()
    .maxPointers(1)
    .activeOffsetX([-DRAG_THRESHOLD, DRAG_THRESHOLD])
    .failOffsetY([-DRAG_THRESHOLD, DRAG_THRESHOLD])
    .withTestId(name)
    .onUpdate(({translationX}) => shift.setValue(getShift(translationX)))
    .onEnd(({translationX}) => slide(getShift(translationX) < -BUTTON_WIDTH / 2))
    .runOnJS(true);
  const press = Gesture.Tap()
    .onEnd(() => slide(false))
    .runOnJS(true);

  const label = getAccessibilityLabel('remove');
  // The button is invisible while the row covers it. Otherwise its red background would be visible at the edges of the
  // row.
  const opacity = shift.interpolate({inputRange: [-1, 0], outputRange: [1, 0], extrapolate: 'clamp'});
  return (
    <View style={styles.row}>
      <Animated.View
        // While the row covers the button, hide it from screen readers: on a phone their taps would hit the row.
        importantForAccessibility={isOpen ? 'auto' : 'no-hide-descendants'}
        accessibilityElementsHidden={!isOpen}
        style={[styles.buttonArea, {opacity}]}
      >
        <SubTouchableOpacity
          accessibilityLabel={`${withColonAndSpace(name)}${label}`}
          onFocus={() => slide(true)}
          onBlur={() => slide(false)}
          onPress={() => {
            slide(false);
            onRemove();
          }}
          style={styles.button}
        >
          <Icon name="a-cleanup" size={scaleSize(22)} color={ColorPalette.white} />
        </SubTouchableOpacity>
      </Animated.View>
      <GestureDetector gesture={Gesture.Race(swipe, press)} touchAction="pan-y">
        <Animated.View
          accessible
          accessibilityActions={[{name: 'remove', label}]}
          onAccessibilityAction={onRemove}
          style={{transform: [{translateX: shift}]}}
        >
          {children}
        </Animated.View>
      </GestureDetector>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {overflow: 'hidden'},
  buttonArea: {...StyleSheet.absoluteFill, alignItems: 'flex-end', backgroundColor: ColorPalette.red},
  button: {flex: 1, width: BUTTON_WIDTH, alignItems: 'center', justifyContent: 'center'},
});
