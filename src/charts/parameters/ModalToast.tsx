/** A short message in the middle of the screen, which goes by itself. */
import {useEffect, useEffectEvent, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {radius, spacing} from '@/theme/spacing';
import {useAnnouncement} from '@/ui/feedback/useAnnouncement';
import {SubText} from '@/ui/text/SubText';

export type ToastHandle = {show: (text: string) => void};

type ModalToastProps = {
  /** Milliseconds. */
  duration?: number;
  onRef: (toast: ToastHandle) => void;
};

const DURATION = 2000;

export function ModalToast({duration = DURATION, onRef}: ModalToastProps) {
  const [message, setMessage] = useState<string>();
  useAnnouncement(message);

  const show = (text: string) => {
    setMessage(text);
    setTimeout(() => setMessage(undefined), duration > 0 ? duration : DURATION);
  };
  const handOver = useEffectEvent(() => onRef({show}));
  useEffect(() => void handOver(), []);

  if (message === undefined) return null;
  return (
    <View style={styles.screen}>
      <View role="alert" style={styles.box}>
        <SubText t15 color={ColorPalette.white}>
          {message}
        </SubText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', padding: spacing.s32},
  box: {padding: spacing.s16, borderRadius: radius.small, backgroundColor: ColorPalette.maskerColor},
});
