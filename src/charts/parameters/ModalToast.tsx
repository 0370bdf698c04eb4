/*
 * Hands its parent a `show` function after mounting, and renders nothing until that is called.
 * Each call stores a new message, which starts a timer that removes it again.
 */
import {useEffect, useEffectEvent, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {radius, spacing} from '@/theme/spacing';
import {useScreenReaderAnnouncement} from '@/ui/feedback/useScreenReaderAnnouncement';
import {SubText} from '@/ui/text/SubText';

export type ToastHandle = {show: (text: string) => void};

type ModalToastProps = {
  /** Milliseconds. */
  duration?: number;
  /** Called once with the function that shows a message. */
  onRef: (toast: ToastHandle) => void;
};

const DEFAULT_DURATION = 2000;

/** Shows a short message over a dialog. */
export function ModalToast({duration = DEFAULT_DURATION, onRef}: ModalToastProps) {
  // Stored as an object, so that showing the same text again restarts the timer.
  const [message, setMessage] = useState<{text: string}>();
  useScreenReaderAnnouncement(message?.text);

  // An effect event, so that the effect can run once although the parent may pass a new `onRef` in
  // each render. The handle stays usable because `setMessage` doesn't change.
  const passHandle = useEffectEvent(() => onRef({show: text => setMessage({text})}));
  useEffect(() => void passHandle(), []);
  useEffect(() => {
    if (!message) return;
    const timer = setTimeout(() => setMessage(undefined), duration > 0 ? duration : DEFAULT_DURATION);
    // Stops the timer of the previous message, which would otherwise remove the new one too early.
    return () => clearTimeout(timer);
  }, [message, duration]);

  if (!message) return null;
  return (
    <View style={styles.overlay}>
      <View role="alert" style={styles.box}>
        <SubText t15 color={ColorPalette.white}>
          {message.text}
        </SubText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  overlay: {...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', padding: spacing.s32},
  box: {padding: spacing.s16, borderRadius: radius.small, backgroundColor: ColorPalette.maskerColor},
});
