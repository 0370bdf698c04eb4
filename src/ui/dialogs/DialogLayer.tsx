import {type ReactNode, useEffect, useState} from 'react';
import {Animated, KeyboardAvoidingView, StyleSheet, View} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {moveToastsToTop} from '@/ui/feedback/toasts';
import {animateTo} from '@/ui/motion';
import {TapArea} from './TapArea';
import {useFocusScope} from './useFocusScope';

export type DialogLayerProps = {
  /** `centre` for a dialog, `bottom` for a sheet, and `whole` for content that positions itself on the screen. */
  placement?: 'centre' | 'bottom' | 'whole';
  backdropColor?: string;
  /** Called for a tap beside the content. Without it, such taps do nothing. */
  onPressBackdrop?: () => void;
  /** Called for the back button of Android or the browser, and for Escape. Without it, these do nothing. */
  onBackKey?: () => void;
  /** The name of the dialog for screen readers. */
  label?: string;
  children?: ReactNode;
};

/** An open dialog, sheet or panel with the backdrop that dims the screen below it. */
export function DialogLayer({
  placement = 'centre',
  backdropColor = ColorPalette.maskerColor,
  onPressBackdrop,
  onBackKey,
  label,
  children,
  isCovered = false,
}: DialogLayerProps & {isCovered?: boolean}) {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => animateTo(progress, 1), [progress]);
  useEffect(moveToastsToTop, []);
  const area = useFocusScope(isCovered, true);
  const translateY = progress.interpolate({inputRange: [0, 1], outputRange: [startOffsets[placement], 0]});

  return (
    <View
      ref={area}
      role="dialog"
      aria-modal
      accessibilityViewIsModal={!isCovered}
      aria-label={label}
      aria-hidden={isCovered}
      // Closes the dialog on the escape gesture of VoiceOver, whose users can neither tap the backdrop nor press a back
      // button.
      onAccessibilityEscape={onPressBackdrop ?? onBackKey}
      // In a browser, the dialog itself gets the focus first. If a button had the focus, it would look selected.
      tabIndex={-1}
      collapsable={false}
      style={styles.layer}
    >
      <Animated.View style={[StyleSheet.absoluteFill, {backgroundColor: backdropColor, opacity: progress}]} />
      <TapArea testID="veil" style={StyleSheet.absoluteFill} onPress={onPressBackdrop} />
      <KeyboardAvoidingView behavior="padding" style={styles.area}>
        <Animated.View
          style={[styles.area, styles[placement], {opacity: progress, transform: [{translateY}]}]}
        >
          {children}
        </Animated.View>
      </KeyboardAvoidingView>
    </View>
  );
}

/** How far below its final position the content starts, in points. */
const startOffsets = {centre: scaleSize(12), bottom: scaleSize(96), whole: 0};

const styles = StyleSheet.create({
  layer: {...StyleSheet.absoluteFill, outlineStyle: 'solid', outlineWidth: 0},
  // Lets taps beside the content reach the backdrop.
  area: {flex: 1, pointerEvents: 'box-none'},
  centre: {justifyContent: 'center'},
  bottom: {justifyContent: 'flex-end'},
  whole: {},
});
