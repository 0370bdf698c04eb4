import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {getAccessibilityLabel} from '@/foundation/i18n/accessibilityLabel';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {ModalFrame} from './ModalFrame';
import {closeDialog, showOverlay} from './overlay';
import {TapArea} from './TapArea';

export type MainOptionPickerProps = {
  /** The distance from the top of the screen to the lower edge of the filter bar, in points. */
  pickerTop: number;
  pickerContent?: ReactNode;
  /** The panel fills the rest of the screen. Otherwise, the area below the panel is dimmed. */
  contentFullScreen?: boolean;
  onClose?: () => void;
  /** The name of the panel for screen readers. */
  label?: string;
};

/** A panel that opens below the filter bar of a screen. A tap beside its controls closes the panel. */
export function MainOptionPicker({
  pickerTop,
  pickerContent,
  contentFullScreen = false,
  onClose,
  label,
}: MainOptionPickerProps) {
  const close = () => onClose?.();
  return (
    <ModalFrame placement="whole" label={label} backdropColor={ColorPalette.transparent}>
      <TapArea style={styles.whole} onPress={close}>
        <View style={styles.edge} />
        <View style={{height: pickerTop}} />
        {pickerContent}
        {!contentFullScreen && (
          <SubTouchableOpacity
            accessibilityLabel={getAccessibilityLabel('close')}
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
