/*
 * Shows a bottom sheet in which one text can be picked from a list, and opens it as an overlay. A
 * press on a row marks it, reports its text and closes the sheet in one go, so there is no
 * separate confirm step. The handlers given to the opening function become props of the sheet, and
 * both run before the sheet closes. Rows have a fixed height, from which the default height of the
 * sheet is calculated.
 */
import {useState} from 'react';
import {FlatList, StyleSheet, View} from 'react-native';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize, WINDOW_HEIGHT} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {useInitialScroll} from '@/ui/lists/useInitialScroll';
import {SubText} from '@/ui/text/SubText';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {ModalFrame} from './ModalFrame';
import {closeDialog, showOverlay} from './overlay';

export type ItemListCheckerProps = {
  datas: readonly string[];
  selectedItem?: string;
  /** The name of the list for screen readers. It is not visible. */
  title?: string;
  cancelText?: string;
  /**
   * The height of the list and the cancel button together, in points. By default, all rows are visible if the screen is
   * high enough.
   */
  height?: number;
  safeAreaBottom?: number;
  onConfirmPress?: (item: string) => void;
  onCancelPress?: () => void;
};

/** The maximum height of the sheet, in points. A part of the screen stays visible above it. */
const MAX_HEIGHT = WINDOW_HEIGHT - 132;

/**
 * The additional row stands for the cancel button, which is as high as a list row, and the 20
 * scaled points leave room for margins. Three items therefore ask for four row heights plus that
 * space. Above `MAX_HEIGHT` the sheet stops growing and the list scrolls.
 */
const getDefaultHeight = (items: readonly string[]) =>
  Math.min(Constant.MODAL_LIST_CHECKER_ITEM_HEIGHT * (items.length + 1) + scaleSize(20), MAX_HEIGHT);

/** A sheet with a list of texts, from which the user selects one. */
export function ItemListChecker({
  datas,
  selectedItem,
  title,
  cancelText,
  height = getDefaultHeight(datas),
  safeAreaBottom = 0,
  onConfirmPress,
  onCancelPress,
}: ItemListCheckerProps) {
  // `selectedItem` is only the starting value; a later change of the prop does not move the mark.
  // Rows are compared by text, so equal texts are marked together.
  const [chosen, setChosen] = useState(selectedItem);
  const initialScrollProps = useInitialScroll(datas, item => item === selectedItem);

  const choose = (item: string) => {
    setChosen(item);
    onConfirmPress?.(item);
    closeDialog();
  };
  // Reached only by the cancel button. A press on the backdrop calls `closeDialog` directly,
  // without `onCancelPress`.
  const cancel = () => {
    onCancelPress?.();
    closeDialog();
  };

  // A negative inset counts as 0. The space is added to the height and also used as padding, so
  // the list and the button keep their full `height`: 300 with an inset of 34 gives a view of 334,
  // of which the lowest 34 stay empty.
  const space = Math.max(0, safeAreaBottom);
  return (
    <ModalFrame placement="bottom" onPressBackdrop={closeDialog} label={title}>
      <View style={{height: height + space, paddingBottom: space}}>
        <FlatList
          style={styles.list}
          data={datas}
          {...initialScrollProps}
          extraData={chosen}
          bounces={false}
          keyExtractor={(item, index) => `${index} ${item}`}
          ItemSeparatorComponent={HorizontalSeparator}
          renderItem={({item}) => (
            <SubTouchableOpacity
              accessibilityRole="radio"
              aria-checked={item === chosen}
              style={styles.row}
              onPress={() => choose(item)}
            >
              <SubText
                t16
                color={item === chosen ? ThemePalette.themeColor : ColorPalette.f686666}
                numberOfLines={2}
                style={styles.text}
              >
                {item}
              </SubText>
            </SubTouchableOpacity>
          )}
        />
        <SubTouchableOpacity style={[styles.row, styles.cancel]} onPress={cancel}>
          <SubText t17 color={ColorPalette.f3E3A39}>
            {cancelText ?? i18nt('all13')}
          </SubText>
        </SubTouchableOpacity>
      </View>
    </ModalFrame>
  );
}

export type ItemListCheckerOptions = Omit<ItemListCheckerProps, 'onConfirmPress' | 'onCancelPress'> & {
  /** Ignored: a press on a row confirms the selection. */
  confirmText?: string;
  confirmHandler?: (item: string) => void;
  cancelHandler?: () => void;
};

export const showItemListChecker = ({
  confirmText: _confirmText,
  confirmHandler,
  cancelHandler,
  ...list
}: ItemListCheckerOptions) =>
  showOverlay(<ItemListChecker {...list} onConfirmPress={confirmHandler} onCancelPress={cancelHandler} />);

/**
 * The automatic top margin pushes a short list down to the cancel button, and `flexShrink` lets a
 * long one become smaller than its content, which makes it scroll.
 */
const styles = StyleSheet.create({
  list: {
    flexGrow: 0,
    flexShrink: 1,
    marginTop: 'auto',
    marginHorizontal: spacing.s8,
    borderRadius: radius.card,
    backgroundColor: ColorPalette.white,
  },
  row: {height: Constant.MODAL_LIST_CHECKER_ITEM_HEIGHT, alignItems: 'center', justifyContent: 'center'},
  text: {maxWidth: '80%', textAlign: 'center'},
  cancel: {margin: spacing.s8, borderRadius: radius.card, backgroundColor: ColorPalette.white},
});
