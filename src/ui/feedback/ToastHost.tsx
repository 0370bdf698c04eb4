/*
 * Draws the toasts that the store in `./toasts` holds and publishes the store's `addToast` as
 * `show` on `toastHostRef`. A request made through that ref enters the store, `useToasts` renders
 * the host again, and the new message fades in and is announced. The store also ends a toast: its
 * timer or a tap calls `dismiss`, which fades the same `opacity` out and then removes the entry.
 */
import {useEffect, useImperativeHandle} from 'react';
import {Animated, Pressable, StyleSheet, Text, View} from 'react-native';
import {toastHostRef} from '@/foundation/holders/toastHost';
import {ColorPalette} from '@/theme/palette';
import {setFontSize, scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {animateTo} from '@/ui/motion';
import {useInsets} from '@/ui/useInsets';
import {useSinglePress} from '@/ui/widgets/useSinglePress';
import {addToast, useToasts, type Toast} from './toasts';
import {useScreenReaderAnnouncement} from './useScreenReaderAnnouncement';

/** Shows toasts in the middle of the screen, the latest on top. */
export function ToastHost() {
  // React clears the ref when the host unmounts, so `show` exists only while the host is mounted.
  useImperativeHandle(toastHostRef, () => ({show: addToast}), []);
  return useToasts().map(toast => <ToastMessage key={toast.id} toast={toast} />);
}

function ToastMessage({toast}: {toast: Toast}) {
  const {opacity} = toast;
  const {top} = useInsets();
  // `moveToastsToTop` copies the toast but keeps its `opacity` object, so a move does not start
  // the fade again.
  useEffect(() => animateTo(opacity, 1), [opacity]);
  useScreenReaderAnnouncement(toast.text);

  return (
    <View style={[styles.screen, toast.isAtTop && [styles.atTop, {paddingTop: top + spacing.s16}]]}>
      <Animated.View style={[styles.frame, {opacity}]}>
        <Pressable
          accessibilityRole="alert"
          tabIndex={-1}
          onPress={useSinglePress(toast.dismiss)}
          style={[styles.box, {backgroundColor: toast.backgroundColor}]}
        >
          <Text style={[styles.text, {color: toast.color}]}>{toast.text}</Text>
        </Pressable>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  // The controls around the toast still accept taps.
  screen: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  atTop: {justifyContent: 'flex-start'},
  // Toasts have a semi-transparent colour. Without this background, a text below a toast would be visible through it.
  frame: {maxWidth: '84%', borderRadius: scaleSize(8), backgroundColor: ColorPalette.f1F252C},
  box: {padding: scaleSize(16), borderRadius: scaleSize(8)},
  text: {fontSize: setFontSize(14), textAlign: 'center'},
});
