/** Sends a verification code, asks for the slider where the service wants it, and waits a minute after each code. */
import {useRef} from 'react';
import {StyleSheet} from 'react-native';
import {ThemePalette} from '@/theme/palette';
import {setFontSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {CountDownButton, type CountDownButtonHandle} from '@/ui/widgets/CountDownButton';
import {besideInput} from '@/ui/widgets/TitleInputField';
import {useVerifyCodeSender, type VerifyCodeSender} from './useVerifyCodeSender';

type VerifyCodeButtonProps = Omit<VerifyCodeSender, 'onSent'> & {
  /** A countdown goes on under this id when the screen is closed and opened again. */
  id: string;
  /** False forgets the countdown together with the screen. */
  reusable?: boolean;
  beginText: string;
  endText: string;
  isPressEnable?: boolean;
};

export function VerifyCodeButton({
  request,
  onCodeKnown,
  isPressEnable = true,
  ...button
}: VerifyCodeButtonProps) {
  const countDown = useRef<CountDownButtonHandle>(null);
  const onSent = () => countDown.current?.startCountDown();
  const {send, isSending} = useVerifyCodeSender({request, onSent, onCodeKnown});

  return (
    <CountDownButton
      ref={countDown}
      {...button}
      isPressEnable={isPressEnable && !isSending}
      count={60}
      changeWithCount={secondsLeft => `${secondsLeft}s`}
      pressAction={send}
      frameStyle={styles.frame}
      disableStyle={styles.disabled}
      textStyle={styles.text}
    />
  );
}

const styles = StyleSheet.create({
  frame: {...besideInput, justifyContent: 'center', paddingLeft: spacing.s12},
  disabled: {opacity: 0.5},
  text: {fontSize: setFontSize(12), color: ThemePalette.themeColor},
});
