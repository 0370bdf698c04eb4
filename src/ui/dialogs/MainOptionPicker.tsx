/**
 * A panel that drops down below a screen's filter bar. A tap anywhere that meets no control of the panel closes
 * it: above, below and on the panel itself.
 */
import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {spoken} from '@/foundation/i18n/spoken';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {ModalFrame} from './ModalFrame';
import {closeDialog, showOverlay} from './overlay';
import {TapArea} from './TapArea';

export type MainOptionPickerProps = {
  /** Where the filter bar ends, in points of the screen. */
  pickerTop: number;
  pickerContent?: ReactNode;
  /** The panel takes the whole height, and nothing below it is dimmed. */
  contentFullScreen?: boolean;
  onClose?: () => void;
  /** What a screen reader says when the panel opens. */
  label?: string;
};

export function MainOptionPicker({
  pickerTop,
  pickerContent,
  contentFullScreen = false,
  onClose,
  label,
}: MainOptionPickerProps) {
  const close = () => onClose?.();
  return (
    <ModalFrame place="whole" label={label} veilColor={ColorPalette.transparent}>
      <TapArea style={styles.whole} onPress={close}>
        <View style={styles.edge} />
        <View style={{height: pickerTop}} />
        {pickerContent}
        {!contentFullScreen && (
          <SubTouchableOpacity
            accessibilityLabel={spoken('close')}
            activeOpacity={1}
            style={[styles.whole, styles.dimmed]}
            onPress={close}
          />
        )}
      </TapArea>
    </ModalFrame>
  );
}

export function showMainOptionPicker(
  pickerTop: number,
  pickerContent?: ReactNode,
  contentFullScreen?: boolean,
  onClose?: () => void,
) {
  const close = () => {
    onClose?.();
    closeDialog();
  };
  showOverlay(<MainOptionPicker {...{pickerTop, pickerContent, contentFullScreen}} onClose={close} />);
}

const styles = StyleSheet.create({
  whole: {flex: 1},
  edge: {height: 3, backgroundColor: ThemePalette.themeColor},
  dimmed: {backgroundColor: '#00000080'},
});
