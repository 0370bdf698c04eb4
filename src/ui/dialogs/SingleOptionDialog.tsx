/*
 * Shows a notice with one button and reports its end through `onClose`. When opened with
 * `showSingleOptionDialog`, the button and the back key run the same function, which calls
 * `onOptionPress` and then closes the overlay. The content is exported separately from its modal
 * frame.
 */
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {SubText} from '@/ui/text/SubText';
import {DialogCard, dialogTextStyles} from './DialogCard';
import {DialogTitle} from './DialogTitle';
import {ModalFrame} from './ModalFrame';
import {closeDialog, showOverlay} from './overlay';
import {useDialogVisibility} from './useDialogVisibility';

export type SingleOptionProps = {title?: string; content?: string; option?: string; onClose?: () => void};

/** A message with a single button, which closes it. */
export function SingleOptionDialog(props: SingleOptionProps) {
  const [isShown, hide] = useDialogVisibility(true);
  // The back key counts as a press of the button: `onClose` runs here too, so `onOptionPress` is
  // also called when the user goes back.
  const handleBackKey = () => {
    hide();
    props.onClose?.();
  };
  return (
    <ModalFrame visible={isShown} onBackKey={handleBackKey} label={props.title}>
      <SingleOptionView {...props} />
    </ModalFrame>
  );
}

/** The content of a `SingleOptionDialog`. */
export function SingleOptionView({title = '', content = '', option, onClose}: SingleOptionProps) {
  // An empty label is kept; only a missing one gets the default text.
  return (
    <DialogCard positive={{text: option ?? i18nt('singleOption_70_1_0'), onPress: () => onClose?.()}}>
      <DialogTitle style={dialogTextStyles.title}>{title}</DialogTitle>
      <SubText t14 color={ColorPalette.f707487} style={dialogTextStyles.content}>
        {content}
      </SubText>
    </DialogCard>
  );
}

type SingleOptionOptions = Omit<SingleOptionProps, 'onClose'> & {onOptionPress?: () => void};

export function showSingleOptionDialog({onOptionPress, ...notice}: SingleOptionOptions) {
  const close = () => {
    onOptionPress?.();
    closeDialog();
  };
  showOverlay(<SingleOptionDialog {...notice} onClose={close} />);
}
