/** One open dialog as the host draws it: the veil, and on it the content in its place. */
import {useEffect, useState, type ReactNode} from 'react';
import {Animated, KeyboardAvoidingView, StyleSheet, View} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {moveToastsAside} from '@/ui/feedback/toasts';
import {glide} from '@/ui/motion';
import {TapArea} from './TapArea';
import {useAreaFocus} from './useAreaFocus';

export type DialogLayerProps = {
  /** A dialog appears in the middle, a sheet rises from the bottom edge, a panel fills the screen as it likes. */
  place?: 'centre' | 'bottom' | 'whole';
  veilColor?: string;
  /** Without it the veil swallows the tap. */
  onPressVeil?: () => void;
  /** The back key of the phone, Escape and the back button in the browser. Without it they do nothing. */
  onBackKey?: () => void;
  /** What a screen reader says when the dialog opens. */
  label?: string;
  children?: ReactNode;
};

export function DialogLayer({
  place = 'centre',
  veilColor = ColorPalette.maskerColor,
  onPressVeil,
  onBackKey,
  label,
  children,
  isCovered = false,
}: DialogLayerProps & {isCovered?: boolean}) {
  const [arrival] = useState(() => new Animated.Value(0));
  useEffect(() => glide(arrival, 1), [arrival]);
  useEffect(moveToastsAside, []);
  const area = useAreaFocus(isCovered, true);
  const translateY = arrival.interpolate({inputRange: [0, 1], outputRange: [comingFrom[place], 0]});

  return (
    <View
      ref={area}
      role="dialog"
      aria-modal
      accessibilityViewIsModal={!isCovered}
      aria-label={label}
      aria-hidden={isCovered}
      // Two fingers that draw a Z: who hears an iPhone finds no veil, and has no back key.
      onAccessibilityEscape={onPressVeil ?? onBackKey}
      // A browser puts the keyboard's focus here first, so that no button looks chosen before anyone has moved.
      tabIndex={-1}
      collapsable={false}
      style={styles.layer}
    >
      <Animated.View style={[StyleSheet.absoluteFill, {backgroundColor: veilColor, opacity: arrival}]} />
      <TapArea testID="veil" style={StyleSheet.absoluteFill} onPress={onPressVeil} />
      <KeyboardAvoidingView behavior="padding" style={styles.room}>
        <Animated.View style={[styles.room, styles[place], {opacity: arrival, transform: [{translateY}]}]}>
          {children}
        </Animated.View>
      </KeyboardAvoidingView>
    </View>
  );
}

const comingFrom = {centre: scaleSize(12), bottom: scaleSize(96), whole: 0};

const styles = StyleSheet.create({
  layer: {...StyleSheet.absoluteFill, outlineStyle: 'solid', outlineWidth: 0},
  // Beside the content the veil takes the taps.
  room: {flex: 1, pointerEvents: 'box-none'},
  centre: {justifyContent: 'center'},
  bottom: {justifyContent: 'flex-end'},
  whole: {},
});
