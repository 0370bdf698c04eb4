import {i18nt} from '@/foundation/i18n/i18n';
import {ConfirmView, type ConfirmViewProps} from './ConfirmView';
import {ModalFrame} from './ModalFrame';
import {closeDialog, showOverlay} from './overlay';
import {useDialogVisibility} from './useDialogVisibility';

export type ConfirmDialogProps = ConfirmViewProps & {
  visible?: boolean;
  canCancelByBackKey?: boolean;
  /**
   * The default is true. If false, a press on a button only runs its handler, and the caller has to close the dialog.
   */
  autoDismissAfterClickActionButton?: boolean;
  backButtonClick?: () => void;
  /** Called when the dialog closes, after the handler of the pressed button. */
  onClose?: () => void;
};

/** A dialog with a text and up to two buttons, such as for the confirmation of a deletion. */
export function ConfirmDialog({
  visible = false,
  canCancelByBackKey = true,
  autoDismissAfterClickActionButton = true,
  backButtonClick,
  onClose,
  positiveClick,
  negativeClick,
  ...card
}: ConfirmDialogProps) {
  const [isShown, hide] = useDialogVisibility(visible);

  const close = () => {
    if (!autoDismissAfterClickActionButton) return;
    hide();
    onClose?.();
  };

  const closeAfter = (handler?: () => void) =>
    handler &&
    (() => {
      handler();
      close();
    });

  const handleBackKey = () => {
    if (!canCancelByBackKey) return;
    closeDialog();
    backButtonClick?.();
    close();
  };

  return (
    <ModalFrame visible={isShown} onBackKey={handleBackKey} label={card.title ?? i18nt('comfirm_54_1_0')}>
      <ConfirmView
        {...card}
        positiveClick={closeAfter(positiveClick)}
        negativeClick={closeAfter(negativeClick)}
      />
    </ModalFrame>
  );
}

export type ConfirmDialogOptions = ConfirmDialogProps & {closeCallback?: () => void};

/**
 * Opens a `ConfirmDialog` above all screens. A caller that passes `onClose` has to call `closeDialog` itself, and
 * `closeCallback` is ignored.
 */
export function showConfirmDialogOrigin({closeCallback, onClose, ...dialog}: ConfirmDialogOptions) {
  const close = () => {
    closeCallback?.();
    closeDialog();
  };
  showOverlay(<ConfirmDialog visible onClose={onClose ?? close} {...dialog} />);
}

export const showConfirmDialog = (
  title?: string,
  content?: string,
  tip?: string,
  positiveClickStr?: string,
  negativeClickStr?: string,
  positiveClick?: () => void,
  negativeClick?: () => void,
  closeCallback?: () => void,
  canCancelByBackKey?: boolean,
  positiveColor?: string,
  negativeColor?: string,
) =>
  showConfirmDialogOrigin({
    title,
    content,
    tip,
    positiveClickStr,
    negativeClickStr,
    positiveClick,
    negativeClick,
    closeCallback,
    canCancelByBackKey,
    positiveColor,
    negativeColor,
  });
