import {useEffect} from 'react';
import {StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {LabelFont} from '@/theme/labelFont';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize, setFontSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {Icon, type IconProps} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {ButtonBar} from './ButtonBar';
import {DialogScrollView} from './DialogScrollView';
import {DialogTitle} from './DialogTitle';
import {ModalFrame} from './ModalFrame';
import {closeDialog, showOverlay} from './overlay';
import {useInsets} from '@/ui/useInsets';
import {useDialogVisibility} from './useDialogVisibility';

export type PermissionTipProps = {
  title?: string;
  content?: string;
  icon?: IconProps['name'];
  /** Shows the card in the middle of the screen instead of at the top. */
  isCenter?: boolean;
  /** The buttons are shown only if both handlers are set. */
  positiveClick?: () => void;
  negativeClick?: () => void;
  positiveClickStr?: string;
  negativeClickStr?: string;
  positiveColor?: string;
  negativeColor?: string;
  visible?: boolean;
  /** Called for a tap beside the card. Without it, such taps do nothing. */
  onPressBackdrop?: () => void;
  onClose?: () => void;
  onDismiss?: () => void;
};

/** A card that explains why the application needs a permission, shown while the prompt of the system is open. */
export function PermissionTip({
  title = '',
  content = '',
  icon = 'tixing',
  isCenter = false,
  positiveClick,
  negativeClick,
  visible,
  onPressBackdrop,
  onClose,
  onDismiss,
  ...look
}: PermissionTipProps) {
  const [isShown, hide] = useDialogVisibility(visible);
  const {top} = useInsets();

  const closeAfter = (handler: () => void) => () => {
    handler();
    hide();
    onClose?.();
    onDismiss?.();
  };

  return (
    <ModalFrame visible={isShown} onPressBackdrop={onPressBackdrop} label={title}>
      <View style={[styles.card, !isCenter && [styles.atTop, {marginTop: top + spacing.s12}]]}>
        <DialogScrollView>
          {title !== '' && (
            <View style={styles.title}>
              <Icon name={icon} size={scaleSize(18)} color={ThemePalette.themeColor} />
              <DialogTitle style={styles.titleText}>{title}</DialogTitle>
            </View>
          )}
          <SubText style={[LabelFont.font14_707487, styles.content]}>{content}</SubText>
        </DialogScrollView>
        {negativeClick && positiveClick && (
          <ButtonBar
            isDebounced
            negative={{
              text: look.negativeClickStr ?? i18nt('all13'),
              color: look.negativeColor,
              onPress: closeAfter(negativeClick),
            }}
            positive={{
              text: look.positiveClickStr ?? i18nt('comfirm_54_1_1'),
              color: look.positiveColor,
              onPress: closeAfter(positiveClick),
            }}
          />
        )}
      </View>
    </ModalFrame>
  );
}

export type PermissionTipOptions = {
  title?: string;
  content?: string;
  /** Called when the user closes the card by a tap beside it. */
  onProClose?: () => void;
  /** Never called. */
  onClickAction?: () => void;
};

/**
 * Shows a `PermissionTip`, and returns a function that closes it. Call this function when the prompt of the system has
 * closed, also after an error. If another dialog has replaced the tip, the function does nothing.
 */
export function showPermissionTip({title, content, onProClose}: PermissionTipOptions): () => void {
  let resolvePromise = () => {};
  const promise = new Promise<void>(resolve => {
    resolvePromise = resolve;
  });
  const closeByTap = () => {
    closeDialog();
    onProClose?.();
  };
  showOverlay(
    <>
      <PermissionTip visible title={title} content={content} onPressBackdrop={closeByTap} />
      <CloseWhenResolved promise={promise} />
    </>,
  );
  return resolvePromise;
}

/**
 * Closes the overlay when the promise resolves. If another element has replaced the overlay by then, this component is
 * unmounted and does nothing.
 */
function CloseWhenResolved({promise}: {promise: Promise<void>}) {
  useEffect(() => {
    let isShown = true;
    void promise.then(() => isShown && closeDialog());
    return () => {
      isShown = false;
    };
  }, [promise]);
  return null;
}

const styles = StyleSheet.create({
  card: {
    flexShrink: 1,
    marginHorizontal: scaleSize(12),
    paddingTop: spacing.s16,
    borderRadius: radius.card,
    backgroundColor: ColorPalette.white,
    overflow: 'hidden',
  },
  atTop: {marginBottom: 'auto'},
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: spacing.s16,
    marginBottom: spacing.s8,
  },
  titleText: {flex: 1, marginLeft: spacing.s8, textAlign: 'left'},
  content: {
    textAlign: 'left',
    marginHorizontal: spacing.s16,
    marginBottom: spacing.s16,
    lineHeight: setFontSize(20),
  },
});
