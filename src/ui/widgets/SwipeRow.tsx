/**
 * A row that can be removed: a swipe to the left uncovers the button for it. Whoever reaches the button by the keyboard
 * sees it, too, and a phone's screen reader offers to remove the row itself. The row may hold no controls of its own.
 */
import {useState, type ReactNode} from 'react';
import {Animated, StyleSheet, View} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import {beforeValue} from '@/foundation/i18n/joints';
import {spoken} from '@/foundation/i18n/spoken';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {Icon} from '@/ui/icons/Icon';
import {glide} from '@/ui/motion';
import {SubTouchableOpacity} from './SubTouchableOpacity';

type SwipeRowProps = {
  /** Tells the row from the others. */
  name: string;
  onRemove: () => void;
  children: ReactNode;
};

const BUTTON_WIDTH = scaleSize(75);
/** How far a finger moves before it is clear where to. */
const SLACK = 8;

export function SwipeRow({name, onRemove, children}: SwipeRowProps) {
  const [shift] = useState(() => new Animated.Value(0));
  const [isOpen, setOpen] = useState(false);

  const move = (open: boolean) => {
    setOpen(open);
    glide(shift, open ? -BUTTON_WIDTH : 0, false);
  };
  const placeAfter = (distance: number) =>
    Math.max(-BUTTON_WIDTH, Math.min(0, distance - (isOpen ? BUTTON_WIDTH : 0)));

  const swipe = Gesture.Pan()
    .maxPointers(1)
    .activeOffsetX([-SLACK, SLACK])
    .failOffsetY([-SLACK, SLACK])
    .withTestId(name)
    .onUpdate(({translationX}) => shift.setValue(placeAfter(translationX)))
    .onEnd(({translationX}) => move(placeAfter(translationX) < -BUTTON_WIDTH / 2))
    .runOnJS(true);
  const press = Gesture.Tap()
    .onEnd(() => move(false))
    .runOnJS(true);

  const label = spoken('remove');
  // At rest its colour would shine through at the edges of a card.
  const opacity = shift.interpolate({inputRange: [-1, 0], outputRange: [1, 0], extrapolate: 'clamp'});
  return (
    <View style={styles.row}>
      <Animated.View
        // On a phone the row covers it for a screen reader's taps as well.
        importantForAccessibility={isOpen ? 'auto' : 'no-hide-descendants'}
        accessibilityElementsHidden={!isOpen}
        style={[styles.behind, {opacity}]}
      >
        <SubTouchableOpacity
          accessibilityLabel={`${beforeValue(name)}${label}`}
          onFocus={() => move(true)}
          onBlur={() => move(false)}
          onPress={() => {
            move(false);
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
  behind: {...StyleSheet.absoluteFill, alignItems: 'flex-end', backgroundColor: ColorPalette.red},
  button: {flex: 1, width: BUTTON_WIDTH, alignItems: 'center', justifyContent: 'center'},
});
