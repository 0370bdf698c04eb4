/*
 * Lays out a row of two text buttons with a title between them and leaves every decision to its
 * parent. It keeps no state: a press runs the handler of that side, and closing the sheet or
 * reading the picked values is up to that handler. The flags change only the text size and the
 * rate at which presses are accepted.
 */
import {StyleSheet, View} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {DialogTitle} from './DialogTitle';

type SheetHeaderProps = {
  title?: string;
  cancelText: string;
  confirmText: string;
  /** The labels of the buttons have size 16 instead of 14. */
  isLarge?: boolean;
  /** Each button accepts one press a second, instead of one every 300 ms. */
  isDebounced?: boolean;
  onCancel: () => void;
  onConfirm: () => void;
};

/** The bar at the top of a picker: the cancel button, the title and the confirm button. */
export function SheetHeader({title, cancelText, confirmText, isLarge = false, ...rest}: SheetHeaderProps) {
  // Applies to both buttons. Leaving out `isDebounced` gives true, so the shorter interval is the
  // default.
  const acceptsQuickRetry = !rest.isDebounced;
  const size = isLarge ? {t16: true} : {t14: true};
  return (
    <View style={styles.bar}>
      <SubTouchableOpacity
        acceptsQuickRetry={acceptsQuickRetry}
        style={styles.button}
        onPress={rest.onCancel}
      >
        <SubText {...size} color={ColorPalette.f686666} numberOfLines={2}>
          {cancelText}
        </SubText>
      </SubTouchableOpacity>
      <View style={styles.title}>
        <DialogTitle numberOfLines={2}>{title}</DialogTitle>
      </View>
      <SubTouchableOpacity
        acceptsQuickRetry={acceptsQuickRetry}
        style={[styles.button, styles.right]}
        onPress={rest.onConfirm}
      >
        <SubText {...size} theme numberOfLines={2} style={styles.rightText}>
          {confirmText}
        </SubText>
      </SubTouchableOpacity>
    </View>
  );
}

/**
 * Both buttons have the same fixed width, so the title stays centred even if the labels differ in
 * length. `right` must follow `button` in the style array, because it resets the left padding.
 */
const styles = StyleSheet.create({
  bar: {flexDirection: 'row', alignItems: 'center', minHeight: scaleSize(46)},
  button: {
    width: scaleSize(100),
    minHeight: scaleSize(46),
    justifyContent: 'center',
    paddingLeft: spacing.s16,
  },
  title: {flex: 1},
  right: {alignItems: 'flex-end', paddingLeft: 0, paddingRight: spacing.s16},
  rightText: {textAlign: 'right'},
});
