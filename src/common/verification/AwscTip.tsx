/*
 * Shows the slider page in a web frame and turns its messages into callbacks. Each text goes
 * through `receive`: a passed verification closes the dialog and reports the result after a delay,
 * while a failure is reported and leaves the dialog open for another attempt. The back key
 * cancels, and the close button does so unless the last message was a success. `showAwscTip` opens
 * the dialog as an overlay and closes it with `closeDialog`, unless the caller passes its own
 * `onClose`.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {getAccessibilityLabel} from '@/foundation/i18n/accessibilityLabel';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {scaleSize, WINDOW_HEIGHT, WINDOW_WIDTH} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import type {AwscInfo, AwscTipProps} from '@/ui/dialogs/awscTip';
import {setShowAwscTip} from '@/ui/dialogs/Dialog';
import {ModalFrame} from '@/ui/dialogs/ModalFrame';
import {closeDialog, showOverlay} from '@/ui/dialogs/overlay';
import {useDialogVisibility} from '@/ui/dialogs/useDialogVisibility';
import {WebFrame} from '@/ui/web/WebFrame';
import {IconButton} from '@/ui/widgets/IconButton';
import {createSliderPage, isVerificationPassed, parseSliderMessage, type SliderMessage} from './sliderPage';

/** Milliseconds. `onSuccess` may open another dialog, so call it after this one has closed. */
const CLOSE_DELAY = 200;

/**
 * With a window height of 800 and a scale of 1 this is 400 - 120 = 280, so the card, which is 120
 * high, ends at the middle of the window.
 */
const DEFAULT_TOP = WINDOW_HEIGHT / 2 - 2 * scaleSize(60);

/**
 * The dialog with the slider of the external verification service. Stays open until the user passes or cancels the
 * verification.
 */
export function AwscTip({
  contenTop = DEFAULT_TOP,
  visible,
  onSuccess,
  onError,
  onClose,
  onCancel,
  ...verification
}: AwscTipProps) {
  const [isShown, hide] = useDialogVisibility(visible);
  // Undefined until the page has sent its first text that is not empty. The close button reads it
  // to choose between `succeed` and `cancel`.
  const [lastMessage, setLastMessage] = useState<SliderMessage>();

  const close = () => {
    hide();
    onClose?.();
  };
  // The dialog starts to close first and the result follows from a timer. The timer is not tied to
  // the component, so the result still arrives if the dialog has been removed by then.
  const succeed = (result: AwscInfo) => {
    close();
    setTimeout(() => onSuccess?.(result), CLOSE_DELAY);
  };
  // Reports the cancellation directly after the closing, without the delay that a success has.
  const cancel = () => {
    close();
    onCancel?.();
  };
  const receive = (text: string) => {
    // An empty text carries no result. Without this line it would be parsed and could be reported
    // as a failed attempt.
    if (!text) return;
    const message = parseSliderMessage(text);
    setLastMessage(message);
    if (isVerificationPassed(message)) succeed(message);
    else onError?.(message.errorCode, message.failCode);
  };

  return (
    <ModalFrame visible={isShown} placement="whole" onBackKey={cancel} label={i18nt('awsc_button_1')}>
      <View style={[styles.card, {top: contenTop}]}>
        <View style={styles.slider}>
          <WebFrame
            html={createSliderPage(verification)}
            title={i18nt('awsc_button_1')}
            onMessage={receive}
            hasSpinner
            isScrollable={false}
          />
        </View>
      </View>
      <IconButton
        icon="remove"
        label={getAccessibilityLabel('close')}
        size={scaleSize(24)}
        iconProps={{color: ColorPalette.white}}
        onPress={() => (isVerificationPassed(lastMessage) ? succeed(lastMessage) : cancel())}
        containerStyle={[styles.close, {top: contenTop + scaleSize(150)}]}
      />
    </ModalFrame>
  );
}

/** Opens a new dialog, and so a new slider, for each verification. */
export const showAwscTip = (verification: AwscTipProps) =>
  showOverlay(<AwscTip visible onClose={closeDialog} {...verification} />);
// Runs when this module is loaded, so `setShowAwscTip` receives the function only once something
// has imported this module.
setShowAwscTip(showAwscTip);

/**
 * The close button is placed `scaleSize(150)` below the top of the card, and the card is
 * `scaleSize(120)` high, which leaves a gap of about 30 scaled units. A change of the card's
 * height needs a matching change there.
 */
const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    left: spacing.s16,
    right: spacing.s16,
    height: scaleSize(120),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: ColorPalette.white,
    borderRadius: radius.small,
  },
  slider: {width: WINDOW_WIDTH - scaleSize(42), height: scaleSize(48)},
  close: {position: 'absolute', alignSelf: 'center'},
});
