/*
 * Shows the followed plants in a list that can be refreshed, above a button that opens the
 * "Monitor" tab filtered to these plants. The rows come from a store request that `usePagedList`
 * starts and whose result it receives through a callback. Pressing a row opens the plant, and
 * unfollowing one sends a request and then reloads the list. The rows are therefore not edited
 * locally, and what is shown is what the service last returned.
 */
import {StyleSheet, View} from 'react-native';
import {PostType} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {ThemedStatusBar} from '@/common/screens/ThemedStatusBar';
import type {PlantSearchItem} from '@/domain/plants/plantService';
import {useOpenPlant} from '@/domain/plants/useOpenPlant';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {REMOVE_ATTENTION_PLANT, REQUEST_ATTENTION_PLANT_LIST} from '@/store/actionTypes';
import type {PlantId} from '@/store/records/plantListRecord';
import {useRequest} from '@/store/useRequest';
import {CommonStyles} from '@/theme/commonStyles';
import {spacing} from '@/theme/spacing';
import {HasBottomBarContext} from '@/ui/lists/BottomInset';
import {RefreshListView} from '@/ui/lists/RefreshListView';
import {usePagedList} from '@/ui/lists/usePagedList';
import {useInsets} from '@/ui/useInsets';
import {ActiveButton} from '@/ui/widgets/ActiveButton';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {FollowedPlantRow} from './followed/FollowedPlantRow';
import {EmptyPlantList} from './monitor/EmptyPlantList';

/**
 * A search item may come without a station, so the type of a row excludes the missing case.
 */
type Station = NonNullable<PlantSearchItem['station']>;

/**
 * The service returns all followed plants in one response. With a smaller page size the list would request a second
 * page.
 */
const UNLIMITED_PAGE_SIZE = 9999;

/** Lists the plants that the user follows, with their connection and alert status. */
export function MyAttentionPage({navigation}: ScreenProps) {
  const request = useRequest();
  const openPlant = useOpenPlant(navigation);
  const {bottom} = useInsets();
  const list = usePagedList<Station>({
    // The page number is ignored, because one response holds everything. Items without a station
    // are dropped: `flatMap` turns the empty array into no row, so three items with one station
    // missing give two rows. A failed request passes undefined, which keeps it distinct from an
    // empty list.
    load: (_page, onResult) =>
      request(REQUEST_ATTENTION_PLANT_LIST, {}, (ok, result) =>
        onResult(ok && result ? {rows: result.data.flatMap(({station}) => station ?? [])} : undefined),
      ),
    pageSize: UNLIMITED_PAGE_SIZE,
  });
  // Reloads after a successful request, which is how the plant leaves the list. If the request
  // fails, the list stays as it is.
  const unfollow = (id: PlantId) =>
    request(REMOVE_ATTENTION_PLANT, {plantIds: [id]}, ok => ok && list.onHeaderRefresh());

  // The button stands below the list, so its margin includes the inset at the bottom of the
  // screen: with an inset of 34, `spacing.s16` + 34.
  return (
    <View style={CommonStyles.container}>
      <ThemedStatusBar />
      <HasBottomBarContext value>
        <RefreshListView
          {...list}
          keyExtractor={({id}) => String(id)}
          ItemSeparatorComponent={HorizontalSeparator}
          emptyDataComponent={<EmptyPlantList />}
          style={styles.list}
          renderItem={({item}) => (
            <FollowedPlantRow
              plant={item}
              onPress={() => openPlant(item)}
              onUnfollow={() => unfollow(item.id)}
            />
          )}
        />
      </HasBottomBarContext>
      <ActiveButton
        title={i18nt('plant501')}
        style={[styles.button, {marginBottom: spacing.s16 + bottom}]}
        onPress={() =>
          navigateByMerge(navigation, 'Monitor', {payload: {actionType: PostType.MODIFY_PLANT_ATTENTION}})
        }
      />
    </View>
  );
}

/**
 * `flex: 1` lets the list take the remaining height, which keeps the button at the foot even when
 * there are few plants.
 */
const styles = StyleSheet.create({
  list: {flex: 1},
  button: {marginTop: spacing.s12, marginHorizontal: spacing.s16},
});
