import {StyleSheet} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {LabelFont} from '@/theme/labelFont';
import {SubText} from '@/ui/text/SubText';
import {DialogCard, dialogTextStyles} from './DialogCard';
import {DialogTitle} from './DialogTitle';
import {ModalFrame} from './ModalFrame';
import {closeDialog, showOverlay} from './overlay';
import {useDialogVisibility} from './useDialogVisibility';

export type PermissionDisableTipProps = {
  title?: string;
  content?: string;
  /** The label of the left button. */
  close?: string;
  /** The label of the right button, which opens the system settings. */
  setting?: string;
  visible?: boolean;
  onSetting?: () => void;
  onClose?: () => void;
  onDismiss?: () => void;
};

/** A dialog for a permission that only the system settings can grant, with a button that opens them. */
export function PermissionDisableTip({
  title = '',
  content = '',
  close,
  setting,
  visible,
  onSetting,
  onClose,
  onDismiss,
}: PermissionDisableTipProps) {
  const [isShown, hide] = useDialogVisibility(visible, title);
  const closeTip = () => {
    hide();
    onClose?.();
    onDismiss?.();
  };
  const openSettings = () => {
    closeTip();
    onSetting?.();
  };
  return (
    <ModalFrame visible={isShown} label={title}>
      <DialogCard
        isDebounced
        negative={{text: close ?? i18nt('all13'), onPress: closeTip}}
        positive={{text: setting ?? i18nt('system_permission4'), onPress: openSettings}}
      >
        <DialogTitle style={dialogTextStyles.title}>{title}</DialogTitle>
        {content !== '' && (
          <SubText style={[LabelFont.font14_707487, dialogTextStyles.content, styles.content]}>
            {content}
          </SubText>
        )}
      </DialogCard>
    </ModalFrame>
  );
}

export type PermissionDisableTipOptions = Omit<PermissionDisableTipProps, 'visible'> & {
  /** Called after the dialog has closed. */
  onProClose?: () => void;
  /** Never called. */
  onClickAction?: () => void;
};

export function showPermissionDisableTip({
  onProClose,
  onClickAction: _,
  onClose,
  ...tip
}: PermissionDisableTipOptions) {
  const close = () => {
    closeDialog();
    onProClose?.();
  };
  showOverlay(<PermissionDisableTip visible onClose={onClose ?? close} {...tip} />);
}

const styles = StyleSheet.create({content: {textAlign: 'center'}});
