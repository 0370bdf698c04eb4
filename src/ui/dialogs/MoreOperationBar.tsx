/*
 * Shows a bottom sheet with a grid of actions and a cancel button, and opens it as an overlay.
 * Each action is identified by a key, and a press hands only this key to the caller before the
 * sheet closes. Cancel and a press on the backdrop close the sheet without telling the caller.
 */
import {StyleSheet, View} from 'react-native';
import type {MessageKey} from '@/catalogue';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {ModalFrame} from './ModalFrame';
import {closeDialog, showOverlay} from './overlay';
import {OperationIcon, type OperationIconName} from './pictures/OperationIcon';

export type OperationItem<Key = string | number> = {
  /**
   * Also serves as the React key of the entry, so it must be unique within the list.
   */
  key: Key;
  /**
   * A key of the message catalogue, not a finished text; it is translated when the sheet renders.
   */
  title: MessageKey;
  /** With an unknown name, no icon is shown. */
  image?: OperationIconName | (string & {});
};

export type MoreOperationBarProps<Key> = {
  items: readonly OperationItem<Key>[];
  onItemPress?: (key: Key) => void;
  /** The height of the safe area at the bottom of the screen, in points. */
  safeAreaHeight?: number;
};

/** A sheet with further actions of a screen, each with an icon. */
export function MoreOperationBar<Key extends string | number>({
  items,
  onItemPress,
  safeAreaHeight = 0,
}: MoreOperationBarProps<Key>) {
  // The handler runs while the sheet is still open, and closing follows. This is the reverse of
  // the order in `showModalBottomMenu`, so code moved between the two sheets meets a different
  // state.
  const press = (key: Key) => {
    onItemPress?.(key);
    closeDialog();
  };
  // The safe area is padding within the sheet, so its white background continues below the cancel
  // button. With an empty list, only the separator and the cancel button remain.
  return (
    <ModalFrame placement="bottom" label={i18nt('plant_detail108')} onPressBackdrop={closeDialog}>
      <View style={[styles.sheet, {paddingBottom: safeAreaHeight}]}>
        {items.length > 0 && (
          <View style={styles.items}>
            {items.map(item => (
              <SubTouchableOpacity
                key={item.key}
                style={[styles.item, items.length === 2 && styles.half]}
                onPress={() => press(item.key)}
              >
                <OperationIcon image={item.image ?? ''} />
                <SubText t10 color={ColorPalette.f515561} style={styles.title}>
                  {i18nt(item.title)}
                </SubText>
              </SubTouchableOpacity>
            ))}
          </View>
        )}
        <HorizontalSeparator />
        <SubTouchableOpacity style={styles.cancel} onPress={closeDialog}>
          <SubText t15 bold>
            {i18nt('all13')}
          </SubText>
        </SubTouchableOpacity>
      </View>
    </ModalFrame>
  );
}

/** `_colorStyles` is ignored. */
export const showMoreOperationBarDialog = <Key extends string | number>(
  items: readonly OperationItem<Key>[],
  _colorStyles?: unknown,
  onItemPress?: (key: Key) => void,
  safeAreaHeight = 0,
) => showOverlay(<MoreOperationBar {...{items, onItemPress, safeAreaHeight}} />);

/**
 * Entries take a third of the width and wrap: five of them form a row of three and a row of two.
 * Exactly two entries get half the width each through `half`, so they fill the row. A single entry
 * keeps its third.
 */
const styles = StyleSheet.create({
  sheet: {
    backgroundColor: ColorPalette.white,
    borderTopLeftRadius: radius.card,
    borderTopRightRadius: radius.card,
  },
  items: {flexDirection: 'row', flexWrap: 'wrap', paddingVertical: spacing.s12},
  item: {width: `${100 / 3}%`, alignItems: 'center', padding: spacing.s8},
  half: {width: '50%'},
  title: {textAlign: 'center'},
  cancel: {height: scaleSize(48), alignItems: 'center', justifyContent: 'center'},
});
