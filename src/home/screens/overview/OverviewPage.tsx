/*
 * Shows the cards that the user has selected, and reloads them when the page gets the focus or the
 * user pulls it down. The page only starts the loading: the results come back through the store,
 * as the list of cards and a failure flag. Cards that are already loaded stay visible when a
 * reload fails, with a bar above them that offers a retry. A press on a plant count opens the
 * plant list with the matching filter.
 */
import {useEffect, useRef, useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {HeaderBar} from '@/common/navigation/HeaderBar';
import {HeaderIconButton} from '@/common/navigation/HeaderIconButton';
import {PostType} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {useLoadOnFocus} from '@/common/navigation/useLoadOnFocus';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {getOverviewPageData} from '@/home/overviewActions';
import {CreatePlantIcon} from '@/home/screens/CreatePlantIcon';
import {useWifiLogUpload} from '@/home/useWifiLogUpload';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {radius, spacing} from '@/theme/spacing';
import {ListFooterBox} from '@/ui/lists/ListFooterBox';
import {PullToRefresh} from '@/ui/lists/PullToRefresh';
import {RefreshFailedBar} from '@/ui/lists/RefreshFailedBar';
import {SettingItem} from '@/ui/widgets/SettingItem';
import {type PlantCountName, plantListStatusByCount} from './cards/plantCounts';
import {OverviewCardView} from './OverviewCardView';

/**
 * Milliseconds. The parts of the overview load independently of each other, so the refresh spinner is hidden after a
 * fixed time.
 */
const SPINNER_TIME = 1500;

/** The "Overview" tab of organisation accounts, with the selected cards and a link to the followed plants. */
export function OverviewPage({navigation}: ScreenProps) {
  const dispatch = useAppDispatch();
  // The fields are selected one by one, so changes elsewhere in the home state do not render the
  // page again.
  const cards = useAppSelector(state => state.home.customPanel);
  const hasFailed = useAppSelector(state => state.home.hasOverviewFailed);
  // Set again on each load, so an app that stays open past midnight passes the new date to the
  // cards on the next load.
  const [today, setToday] = useState(() => new Date());
  const [isRefreshing, setRefreshing] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  // Besides loading on focus, the hook returns the function, so a refresh runs the same steps.
  const load = useLoadOnFocus(() => {
    setToday(new Date());
    dispatch(getOverviewPageData());
  });
  // The old timer is cleared first, so a second refresh gets its full time. With refreshes at 0
  // and 1000 ms the spinner hides at 2500 ms, not at 1500 ms.
  const refresh = () => {
    setRefreshing(true);
    load();
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setRefreshing(false), SPINNER_TIME);
  };
  // The timer is read from the ref when the page unmounts, so the latest one is cleared and cannot
  // set state afterwards.
  useEffect(() => () => clearTimeout(timer.current), []);
  useWifiLogUpload(true);

  // Translates the name of the count into the status of the plant list, for example
  // communicationNoDevice into building.
  const showPlants = (status: PlantCountName) =>
    navigateByMerge(navigation, 'Monitor', {
      payload: {actionType: PostType.MODIFY_PLANT_COUNT_STATUS, status: plantListStatusByCount[status]},
    });

  // While the cards are missing, either the loading footer or the failure bar is shown, not both.
  return (
    <View style={CommonStyles.container}>
      <HeaderBar
        hasBackButton={false}
        title={i18nt('home_tab_3')}
        right={
          <>
            <HeaderIconButton
              icon="pianhaoshezhi"
              label={i18nt('index_250_1_3')}
              onPress={() => navigateByMerge(navigation, 'OverviewEditPage')}
            />
            <CreatePlantIcon navigation={navigation} />
          </>
        }
      />
      {hasFailed && <RefreshFailedBar onPress={refresh} />}
      <ScrollView
        style={styles.scroll}
        contentContainerStyle={styles.content}
        refreshControl={<PullToRefresh refreshing={isRefreshing} onRefresh={refresh} />}
      >
        <SettingItem
          leftIcon="followed"
          leftIconColor={ColorPalette.fFFB932}
          leftTitle={i18nt('all113')}
          leftTitleStyle={styles.followed}
          style={styles.entry}
          onPress={() => navigateByMerge(navigation, 'MyAttentionPage')}
        />
        {!cards && !hasFailed && <ListFooterBox isLoading />}
        {cards?.map(({panelId, type}) => (
          <OverviewCardView key={panelId} type={type} today={today} onStatusPress={showPlants} />
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * The gap between the children comes from rowGap, so the cards need no outer margins of their own.
 */
const styles = StyleSheet.create({
  scroll: {flex: 1},
  content: {
    flexGrow: 1,
    rowGap: spacing.s8,
    paddingTop: spacing.s12,
    paddingHorizontal: spacing.s16,
    paddingBottom: spacing.s20,
  },
  entry: {borderRadius: radius.card},
  followed: {fontWeight: 'bold'},
});
