import {useRef} from 'react';
import {StyleSheet} from 'react-native';
import {ThemePalette} from '@/theme/palette';
import {setFontSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {CountDownButton, type CountDownButtonHandle} from '@/ui/widgets/CountDownButton';
import {inputButtonStyle} from '@/ui/widgets/TitleInputField';
import {useVerifyCodeSender, type VerifyCodeSenderOptions} from './useVerifyCodeSender';

type VerifyCodeButtonProps = Omit<VerifyCodeSenderOptions, 'onSent'> & {
  /** Identifies the countdown, which continues while the screen is closed. */
  id: string;
  /** If false, the countdown ends when the screen is closed. */
  reusable?: boolean;
  beginText: string;
  endText: string;
  isPressEnable?: boolean;
};

/**
 * A button that sends a verification code, and is disabled for 60 seconds after each code. Opens the slider
 * verification if there have been too many requests.
 */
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
  frame: {...inputButtonStyle, justifyContent: 'center', paddingLeft: spacing.s12},
  disabled: {opacity: 0.5},
  text: {fontSize: setFontSize(12), color: ThemePalette.themeColor},
});
