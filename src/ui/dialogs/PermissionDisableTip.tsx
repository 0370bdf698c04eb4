/** Says that a permission has been refused for good, and offers the way to the system's settings. */
import {StyleSheet} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {LabelFont} from '@/theme/labelFont';
import {SubText} from '@/ui/text/SubText';
import {cardTextStyles, DialogCard} from './DialogCard';
import {DialogTitle} from './DialogTitle';
import {ModalFrame} from './ModalFrame';
import {closeDialog, showOverlay} from './overlay';
import {useShown} from './useShown';

export type PermissionDisableTipProps = {
  title?: string;
  content?: string;
  /** Text of the left button. */
  close?: string;
  /** Text of the right button, which leads to the settings. */
  setting?: string;
  visible?: boolean;
  onSetting?: () => void;
  onClose?: () => void;
  onDismiss?: () => void;
};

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
  const [isShown, hide] = useShown(visible, title);
  const leave = () => {
    hide();
    onClose?.();
    onDismiss?.();
  };
  const openSettings = () => {
    leave();
    onSetting?.();
  };
  return (
    <ModalFrame visible={isShown} label={title}>
      <DialogCard
        isDebounced
        negative={{text: close ?? i18nt('all13'), onPress: leave}}
        positive={{text: setting ?? i18nt('system_permission4'), onPress: openSettings}}
      >
        <DialogTitle style={cardTextStyles.title}>{title}</DialogTitle>
        {content !== '' && (
          <SubText style={[LabelFont.font14_707487, cardTextStyles.content, styles.content]}>
            {content}
          </SubText>
        )}
      </DialogCard>
    </ModalFrame>
  );
}

export type PermissionDisableTipOptions = Omit<PermissionDisableTipProps, 'visible'> & {
  /** Called once the tip has gone. */
  onProClose?: () => void;
  /** Nothing in the tip calls it. */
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
