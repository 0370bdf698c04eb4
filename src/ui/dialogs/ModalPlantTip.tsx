/** Explains a field or a figure; opened from the question mark beside it. */
import {i18nt} from '@/foundation/i18n/i18n';
import {LabelFont} from '@/theme/labelFont';
import {SubText} from '@/ui/text/SubText';
import {cardTextStyles, DialogCard} from './DialogCard';
import {DialogTitle} from './DialogTitle';
import {ModalFrame} from './ModalFrame';
import {closeDialog, showOverlay} from './overlay';
import {useShown} from './useShown';

export type ModalPlantTipProps = {
  title?: string;
  content?: string;
  /** Text of the button. */
  close?: string;
  visible?: boolean;
  onDismiss?: () => void;
  onClose?: () => void;
};

export function ModalPlantTip({title = '', content, close, visible, onDismiss, onClose}: ModalPlantTipProps) {
  const [isShown, hide] = useShown(visible);
  const press = () => {
    hide();
    onDismiss?.();
    onClose?.();
  };
  return (
    <ModalFrame visible={isShown} label={title}>
      <DialogCard positive={{text: close ?? i18nt('plantformpage_6'), onPress: press}}>
        <DialogTitle style={cardTextStyles.title}>{title}</DialogTitle>
        <SubText style={[LabelFont.font14_707487, cardTextStyles.content]}>{content}</SubText>
      </DialogCard>
    </ModalFrame>
  );
}

export type PlantTipOptions = Omit<ModalPlantTipProps, 'visible'> & {
  /** Called once the tip has gone, so it may open another dialog. */
  onProClose?: () => void;
  /** Nothing in the tip calls it. */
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
