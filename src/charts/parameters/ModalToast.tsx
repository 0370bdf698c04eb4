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
  const [message, setMessage] = useState<string>();
  useScreenReaderAnnouncement(message);

  const show = (text: string) => {
    setMessage(text);
    setTimeout(() => setMessage(undefined), duration > 0 ? duration : DEFAULT_DURATION);
  };
  const passHandle = useEffectEvent(() => onRef({show}));
  useEffect(() => void passHandle(), []);

  if (message === undefined) return null;
  return (
    <View style={styles.overlay}>
      <View role="alert" style={styles.box}>
        <SubText t15 color={ColorPalette.white}>
          {message}
        </SubText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  overlay: {...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', padding: spacing.s32},
  box: {padding: spacing.s16, borderRadius: radius.small, backgroundColor: ColorPalette.maskerColor},
});
