import {i18nt} from '@/foundation/i18n/i18n';
import {LabelFont} from '@/theme/labelFont';
import {SubText} from '@/ui/text/SubText';
import {DialogCard, dialogTextStyles} from './DialogCard';
import {DialogTitle} from './DialogTitle';
import {ModalFrame} from './ModalFrame';
import {closeDialog, showOverlay} from './overlay';
import {useDialogVisibility} from './useDialogVisibility';

export type ModalPlantTipProps = {
  title?: string;
  content?: string;
  /** The label of the button. */
  close?: string;
  visible?: boolean;
  onDismiss?: () => void;
  onClose?: () => void;
};

/** A dialog that explains a field or a value, usually opened by the question mark next to it. */
export function ModalPlantTip({title = '', content, close, visible, onDismiss, onClose}: ModalPlantTipProps) {
  const [isShown, hide] = useDialogVisibility(visible);
  const press = () => {
    hide();
    onDismiss?.();
    onClose?.();
  };
  return (
    <ModalFrame visible={isShown} label={title}>
      <DialogCard positive={{text: close ?? i18nt('plantformpage_6'), onPress: press}}>
        <DialogTitle style={dialogTextStyles.title}>{title}</DialogTitle>
        <SubText style={[LabelFont.font14_707487, dialogTextStyles.content]}>{content}</SubText>
      </DialogCard>
    </ModalFrame>
  );
}

export type PlantTipOptions = Omit<ModalPlantTipProps, 'visible'> & {
  /** Called after the dialog has closed, so it may open another one. */
  onProClose?: () => void;
  /** Never called. */
  onClickAction?: () => void;
};

export function showPlantTip({onProClose, onClickAction: _, onClose, ...tip}: PlantTipOptions) {
  const close = () => {
    closeDialog();
    onProClose?.();
  };
  closeDialog();
  showOverlay(<ModalPlantTip visible onClose={onClose ?? close} {...tip} />);
}
