/*
 * Edits a local copy of the overview's cards and writes it back only when the user presses the
 * save button in the header. The copy starts from the cards in the store, and removing, sorting
 * and adding each replace it through an update of the current list. The cards are drawn as a
 * sortable column, with a button below it that asks the service which cards can still be added. A
 * successful save closes the page, while a failed one leaves it open with the changes intact.
 */
import {useLayoutEffect, useState} from 'react';
import {StyleSheet} from 'react-native';
import {closePage} from '@/common/navigation/closePage';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {HeaderTextButton} from '@/common/screens/HeaderTextButton';
import {getAccessibilityLabel} from '@/foundation/i18n/accessibilityLabel';
import {i18nt} from '@/foundation/i18n/i18n';
import {getOverviewPageData} from '@/home/overviewActions';
import {REQUEST_OVERVIEW_PANEL_LIST, SET_OVERVIEW_CHECKED_PANEL_LIST} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {OverviewCard} from '@/store/slices/home';
import {useRequest} from '@/store/useRequest';
import {useSave} from '@/store/useSave';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Dialog} from '@/ui/dialogs/Dialog';
import {HomeKey} from '@/ui/dialogs/homeKey';
import {TapShield} from '@/ui/feedback/TapShield';
import {LoadingOrRetry} from '@/ui/lists/LoadingOrRetry';
import {SubText} from '@/ui/text/SubText';
import {useInsets} from '@/ui/useInsets';
import {useSyncedState} from '@/ui/useSyncedState';
import {ActiveButton} from '@/ui/widgets/ActiveButton';
import {DisabledArea} from '@/ui/widgets/DisabledArea';
import {IconButton} from '@/ui/widgets/IconButton';
import {OverviewCardView} from './OverviewCardView';
import {SortableColumn} from './sorting/SortableColumn';

/**
 * The add button is hidden when the page holds exactly this many cards.
 */
const MAX_CARDS = Object.keys(HomeKey).length;

/**
 * Used while the store has no cards yet, because the hooks must run on each render, before the
 * early return for the loading state.
 */
const noCards: OverviewCard[] = [];

/**
 * The order counts: 14, 15, 16 gives "14,15,16", which differs from "16,15,14". A reload that
 * returns the same cards in another order is therefore treated as a change.
 */
const joinPanelIds = (cards: readonly OverviewCard[]) => cards.map(({panelId}) => panelId).join();

/** Lets the user sort, remove and add the cards of the overview. */
export function OverviewEditPage({navigation, route}: ScreenProps) {
  const request = useRequest();
  const {save, isSaving} = useSave(SET_OVERVIEW_CHECKED_PANEL_LIST);
  const dispatch = useAppDispatch();
  const {customPanel: saved, hasOverviewFailed} = useAppSelector(state => state.home);
  // The overview may reload its cards while this page is open. The user's changes are kept unless the reloaded cards
  // differ.
  const [cards, setCards] = useSyncedState(
    saved ?? noCards,
    (one, other) => joinPanelIds(one) === joinPanelIds(other),
  );
  // Created once, so the card previews get the same Date object on each render while the user
  // sorts.
  const [today] = useState(() => new Date());
  const {bottom} = useInsets();

  const close = () => closePage(navigation, route);
  const selectCardToAdd = () =>
    request(REQUEST_OVERVIEW_PANEL_LIST, {addedPanelList: cards}, (ok, availableCards) => {
      // The response may arrive after the user has left the page. Without the focus check, the
      // dialog would then open over another screen.
      if (!ok || !availableCards || !navigation.isFocused()) return;
      // The chosen card is appended to the list as it is at the moment of the choice, not as it
      // was when the request was sent.
      Dialog.showHomeEditDialog(i18nt('homeEditPage_303_1_3'), availableCards, card =>
        setCards(currentCards => [...currentCards, card]),
      );
    });

  // There is no dependency list, so the header is set again after each render. The save button
  // would otherwise keep sending the cards of an earlier render and would not show that a save is
  // running.
  useLayoutEffect(() =>
    navigation.setOptions({
      headerLeft: () => (
        <HeaderTextButton
          isLeft
          title={i18nt('index_250_1_4')}
          color={ColorPalette.f92959C}
          onPress={close}
        />
      ),
      // The button is left out until the cards are loaded, since saving at that point would send
      // an empty list.
      headerRight: () =>
        saved && (
          <HeaderTextButton
            title={i18nt('plant13')}
            color={ThemePalette.themeColor}
            isBusy={isSaving}
            onPress={() => save({datas: cards}, ok => ok && close())}
          />
        ),
    }),
  );

  // Saving replaces all cards, so the user cannot edit them before they are loaded.
  if (!saved) {
    return <LoadingOrRetry hasFailed={hasOverviewFailed} reload={() => dispatch(getOverviewPageData())} />;
  }

  // Editing is blocked during a save, so the cards on the screen stay the ones that were sent. The
  // column identifies cards by strings, so sorting looks each id up again with String(panelId),
  // and an id without a card is dropped.
  return (
    <DisabledArea isDisabled={isSaving} style={CommonStyles.container}>
      <SubText t12 color={ColorPalette.f92959C} style={styles.hint}>
        {i18nt('homeEditPage_303_1_1')}
      </SubText>
      <SortableColumn
        items={cards.map(({panelId, type}) => ({
          id: String(panelId),
          title: i18nt(type.title),
          height: type.height + spacing.s8,
          content: <OverviewCardView type={type} today={today} />,
          control: (
            <IconButton
              icon="shanchumoban"
              label={`${getAccessibilityLabel('remove')}: ${i18nt(type.title)}`}
              iconProps={{size: REMOVE_ICON_SIZE, color: ColorPalette.red}}
              containerStyle={styles.remove}
              onPress={() => setCards(currentCards => currentCards.filter(card => card.panelId !== panelId))}
            />
          ),
        }))}
        onSort={ids =>
          setCards(currentCards =>
            ids.flatMap(id => currentCards.find(({panelId}) => String(panelId) === id) ?? []),
          )
        }
        contentStyle={{
          paddingTop: REMOVE_ICON_SIZE / 2,
          paddingHorizontal: spacing.s16,
          paddingBottom: scaleSize(44) + bottom,
        }}
      >
        {cards.length !== MAX_CARDS && (
          <ActiveButton
            title={i18nt('homeEditPage_303_1_2')}
            height={scaleSize(36)}
            style={styles.add}
            onPress={selectCardToAdd}
          />
        )}
      </SortableColumn>
      {/* When a card is removed, the next one moves under the finger. A double tap must not remove both. */}
      <TapShield key={cards.length} />
    </DisabledArea>
  );
}

/**
 * Half of this size sticks out above the card, which is why the column's top padding is the same
 * half. The remove button of the first card needs that room.
 */
const REMOVE_ICON_SIZE = scaleSize(16);

const styles = StyleSheet.create({
  hint: {paddingHorizontal: spacing.s16, paddingTop: spacing.s12, paddingBottom: spacing.s4},
  // On the corner of the card, where it covers no content.
  remove: {
    position: 'absolute',
    top: -REMOVE_ICON_SIZE / 2,
    right: -REMOVE_ICON_SIZE / 2,
    padding: scaleSize(2),
    borderRadius: REMOVE_ICON_SIZE,
    backgroundColor: ColorPalette.white,
  },
  add: {alignSelf: 'center', minWidth: scaleSize(120), marginTop: spacing.s16},
});
