/** Asks before something happens. */
import {i18nt} from '@/foundation/i18n/i18n';
import {ConfirmView, type ConfirmViewProps} from './ConfirmView';
import {ModalFrame} from './ModalFrame';
import {closeDialog, showOverlay} from './overlay';
import {useShown} from './useShown';

export type ConfirmDialogProps = ConfirmViewProps & {
  visible?: boolean;
  canCancelByBackKey?: boolean;
  /** Without it a press runs its handler only, and whoever drew the dialog takes it away. */
  autoDismissAfterClickActionButton?: boolean;
  backButtonClick?: () => void;
  /** Called each time the dialog closes. */
  onClose?: () => void;
};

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
  const [isShown, hide] = useShown(visible);

  const close = () => {
    if (!autoDismissAfterClickActionButton) return;
    hide();
    onClose?.();
  };

  const thenClose = (handler?: () => void) =>
    handler &&
    (() => {
      handler();
      close();
    });

  const pressBackKey = () => {
    if (!canCancelByBackKey) return;
    closeDialog();
    backButtonClick?.();
    close();
  };

  return (
    <ModalFrame visible={isShown} onBackKey={pressBackKey} label={card.title ?? i18nt('comfirm_54_1_0')}>
      <ConfirmView
        {...card}
        positiveClick={thenClose(positiveClick)}
        negativeClick={thenClose(negativeClick)}
      />
    </ModalFrame>
  );
}

export type ConfirmDialogOptions = ConfirmDialogProps & {closeCallback?: () => void};

/** With an `onClose` of its own the caller also takes the dialog out of the overlay. */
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
