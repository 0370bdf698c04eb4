/*
 * Shows a bottom sheet with a two-column grid of cards and reports which one the user adds.
 * `showHomeEditDialog` opens it in the overlay and passes `closeDialog` as `onClose`, so both
 * leaving and adding end by removing the overlay. The sheet does not store the choice: the item
 * and its index go to the caller through `onClick`.
 */
import {ScrollView, StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {withColonAndSpace} from '@/foundation/i18n/separators';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {IconButton} from '@/ui/widgets/IconButton';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {DialogTitle} from './DialogTitle';
import type {OverviewCardType} from './homeKey';
import {ModalFrame} from './ModalFrame';
import {closeDialog, showOverlay} from './overlay';
import {HomeCardPreview} from './pictures/HomeCardPreview';
import {useInsets} from '@/ui/useInsets';
import {useDialogVisibility} from './useDialogVisibility';

export type HomeCardItem = {
  /**
   * `type.key` identifies the card in the list and selects its preview, so it must be unique
   * within `data`. `type.title` is the message key of the visible name.
   */
  type: OverviewCardType;
  /** Shows a button that adds the card to the overview page. */
  isCheckEnable?: boolean;
};

/**
 * Generic, so that `onClick` receives the caller's own item type, including fields that the sheet
 * does not know.
 */
export type HomeEditSheetProps<Item extends HomeCardItem> = {
  data: readonly Item[];
  /**
   * Called with the item and its position in `data`, before `onClose`.
   */
  onClick?: (item: Item, index: number) => void;
  /**
   * Called after a card was added as well as when the user leaves without adding one, so it does
   * not tell the two apart.
   */
  onClose?: () => void;
};

/** A sheet with the cards that the user can add to the overview page. */
export function HomeEditSheet<Item extends HomeCardItem>({data, onClick, onClose}: HomeEditSheetProps<Item>) {
  // Starts as shown, because the sheet has no `visible` property: rendering it opens it.
  const [isShown, hide] = useDialogVisibility(true);
  const {bottom} = useInsets();
  // Serves as the visible title, as the sheet's name for screen readers and as the first part of
  // each add button's label.
  const heading = i18nt('modal_homeedit_container_63_1_0');

  // Shared by the cancel button and a tap on the backdrop. `onClick` is not called.
  const leave = () => {
    hide();
    onClose?.();
  };
  // Does not hide the sheet itself, unlike `leave`, but relies on `onClose` to remove it.
  // `onClick` therefore runs while the sheet is still open.
  const add = (item: Item, index: number) => {
    onClick?.(item, index);
    onClose?.();
  };

  // The bottom padding of the list includes the inset of the screen, so that the last row can
  // scroll clear of it: with an inset of 34 and a spacing of 16, it is 50.
  return (
    <ModalFrame
      visible={isShown}
      placement="bottom"
      backdropColor="#00000080"
      onPressBackdrop={leave}
      label={heading}
    >
      <View style={CommonStyles.homeEditModalView}>
        <View style={[CommonStyles.homeTitleEditModalView, styles.header]}>
          <DialogTitle numberOfLines={1} style={styles.heading}>
            {heading}
          </DialogTitle>
          <SubTouchableOpacity style={styles.cancel} onPress={leave}>
            <SubText t14>{i18nt('all13')}</SubText>
          </SubTouchableOpacity>
        </View>
        <ScrollView contentContainerStyle={[styles.cards, {paddingBottom: spacing.s16 + bottom}]}>
          {data.map((item, index) => (
            <HomeCard key={item.type.key} item={item} onAdd={() => add(item, index)} />
          ))}
        </ScrollView>
      </View>
    </ModalFrame>
  );
}

/**
 * Only the add button responds to a press, not the whole card. Its label contains the card's
 * title, because otherwise a screen reader would announce the same name for each button.
 */
function HomeCard({item, onAdd}: {item: HomeCardItem; onAdd: () => void}) {
  const title = i18nt(item.type.title);
  return (
    <View style={styles.cell}>
      <View style={styles.card}>
        <View style={styles.cardHeader}>
          <SubText t11 style={styles.cardTitle}>
            {title}
          </SubText>
          {item.isCheckEnable && (
            <IconButton
              icon="tianjiamoban"
              size={scaleSize(16)}
              iconProps={{color: ThemePalette.themeColor}}
              label={`${withColonAndSpace(i18nt('modal_homeedit_container_63_1_0'))}${title}`}
              onPress={onAdd}
            />
          )}
        </View>
        <HomeCardPreview type={item.type.key} />
      </View>
    </View>
  );
}

/** `_title` is ignored, because the sheet always has the same heading. */
export const showHomeEditDialog = <Item extends HomeCardItem>(
  _title: string | undefined,
  data: readonly Item[],
  onClick?: (item: Item, index: number) => void,
) => showOverlay(<HomeEditSheet data={data} onClick={onClick} onClose={closeDialog} />);

/**
 * The gaps between cards are padding inside the cells, since two cells of 50% fill a row exactly
 * and a margin would push the second one to the next line. `flex: 1` stretches a card to the
 * height of its cell, so neighbours in a row end at the same height. The cancel button is
 * positioned absolutely and takes no width from the heading.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    backgroundColor: ColorPalette.white,
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
  },
  // Keeps the heading centred, with space for the button on the right.
  heading: {flex: 1, marginHorizontal: scaleSize(92)},
  cancel: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: 0,
    justifyContent: 'center',
    paddingHorizontal: spacing.s16,
  },
  cards: {flexDirection: 'row', flexWrap: 'wrap', padding: spacing.s12},
  cell: {width: '50%', padding: spacing.s4},
  card: {
    flex: 1,
    justifyContent: 'space-between',
    minHeight: scaleSize(135),
    borderWidth: 1,
    borderColor: ColorPalette.divideLine,
    borderRadius: radius.card,
    backgroundColor: ColorPalette.white,
    overflow: 'hidden',
  },
  cardHeader: {flexDirection: 'row', alignItems: 'flex-start', padding: spacing.s8},
  cardTitle: {flex: 1, marginRight: spacing.s8},
});
