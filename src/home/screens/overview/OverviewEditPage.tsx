/** Arranges the cards of the overview: their order, which of them there are, and what else can be added. */
import {useLayoutEffect, useState} from 'react';
import {StyleSheet} from 'react-native';
import {closePage} from '@/common/navigation/closePage';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {HeaderTextButton} from '@/common/screens/HeaderTextButton';
import {i18nt} from '@/foundation/i18n/i18n';
import {spoken} from '@/foundation/i18n/spoken';
import {getOverviewPageData} from '@/home/overviewActions';
import {REQUEST_OVERVIEW_PANEL_LIST, SET_OVERVIEW_CHECKED_PANEL_LIST} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {OverviewCard} from '@/store/slices/home';
import {useAsk} from '@/store/useAsk';
import {useSave} from '@/store/useSave';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Dialog} from '@/ui/dialogs/Dialog';
import {HomeKey} from '@/ui/dialogs/homeKey';
import {TapShield} from '@/ui/feedback/TapShield';
import {OnItsWay} from '@/ui/lists/OnItsWay';
import {SubText} from '@/ui/text/SubText';
import {useFollowing} from '@/ui/useFollowing';
import {useInsets} from '@/ui/useInsets';
import {ActiveButton} from '@/ui/widgets/ActiveButton';
import {FrozenArea} from '@/ui/widgets/FrozenArea';
import {IconButton} from '@/ui/widgets/IconButton';
import {OverviewCardView} from './OverviewCardView';
import {SortableColumn} from './sorting/SortableColumn';

const MOST_CARDS = Object.keys(HomeKey).length;

const noCards: OverviewCard[] = [];

const idsOf = (cards: readonly OverviewCard[]) => cards.map(({panelId}) => panelId).join();

export function OverviewEditPage({navigation, route}: ScreenProps) {
  const ask = useAsk();
  const {save, isSaving} = useSave(SET_OVERVIEW_CHECKED_PANEL_LIST);
  const dispatch = useAppDispatch();
  const {customPanel: saved, hasOverviewFailed} = useAppSelector(state => state.home);
  // The overview loads its cards whenever it is looked at; the same ones again must not undo what has been changed.
  const [cards, setCards] = useFollowing(saved ?? noCards, (one, other) => idsOf(one) === idsOf(other));
  const [today] = useState(() => new Date());
  const {bottom} = useInsets();

  const leave = () => closePage(navigation, route);
  const add = () =>
    ask(REQUEST_OVERVIEW_PANEL_LIST, {addedPanelList: cards}, (ok, offered) => {
      if (!ok || !offered || !navigation.isFocused()) return;
      Dialog.showHomeEditDialog(i18nt('homeEditPage_303_1_3'), offered, card =>
        setCards(chosen => [...chosen, card]),
      );
    });

  useLayoutEffect(() =>
    navigation.setOptions({
      headerLeft: () => (
        <HeaderTextButton
          isLeft
          title={i18nt('index_250_1_4')}
          color={ColorPalette.f92959C}
          onPress={leave}
        />
      ),
      headerRight: () =>
        saved && (
          <HeaderTextButton
            title={i18nt('plant13')}
            color={ThemePalette.themeColor}
            isBusy={isSaving}
            onPress={() => save({datas: cards}, ok => ok && leave())}
          />
        ),
    }),
  );

  // Nobody knows yet which cards there are, and what is saved takes the place of them all.
  if (!saved) {
    return <OnItsWay hasFailed={hasOverviewFailed} reload={() => dispatch(getOverviewPageData())} />;
  }

  return (
    <FrozenArea isFrozen={isSaving} style={CommonStyles.container}>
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
              label={`${spoken('remove')}: ${i18nt(type.title)}`}
              iconProps={{size: MARK, color: ColorPalette.red}}
              containerStyle={styles.remove}
              onPress={() => setCards(chosen => chosen.filter(card => card.panelId !== panelId))}
            />
          ),
        }))}
        onSort={ids =>
          setCards(chosen => ids.flatMap(id => chosen.find(({panelId}) => String(panelId) === id) ?? []))
        }
        contentStyle={{
          paddingTop: MARK / 2,
          paddingHorizontal: spacing.s16,
          paddingBottom: scaleSize(44) + bottom,
        }}
      >
        {cards.length !== MOST_CARDS && (
          <ActiveButton
            title={i18nt('homeEditPage_303_1_2')}
            height={scaleSize(36)}
            style={styles.add}
            onPress={add}
          />
        )}
      </SortableColumn>
      {/* The next card moves to where the finger has taken one off, and must survive a double tap. */}
      <TapShield key={cards.length} />
    </FrozenArea>
  );
}

const MARK = scaleSize(16);

const styles = StyleSheet.create({
  hint: {paddingHorizontal: spacing.s16, paddingTop: spacing.s12, paddingBottom: spacing.s4},
  // On the corner, where no card has anything to say.
  remove: {
    position: 'absolute',
    top: -MARK / 2,
    right: -MARK / 2,
    padding: scaleSize(2),
    borderRadius: MARK,
    backgroundColor: ColorPalette.white,
  },
  add: {alignSelf: 'center', minWidth: scaleSize(120), marginTop: spacing.s16},
});
