/*
 * Joins a keyword search page to a paged, refreshable list of plants. `SearchPage` passes the
 * current keyword to a render function, and `PlantSearchList` sends it with a page number in
 * `REQUEST_PLANT_LIST_4_SEARCH`. The items of a reply are reduced to their `station` objects
 * before `usePagedList` gets them, so the list, its keys and the press handler work on stations
 * alone. A press on a row hands its station to `openPlant`.
 */
import {StyleSheet, View} from 'react-native';
import type {Navigation, ScreenProps} from '@/common/navigation/rootStack';
import {HighlightedText} from '@/common/screens/search/HighlightedText';
import {SearchPage} from '@/common/screens/search/SearchPage';
import {getPlantDisplayName} from '@/domain/plants/plantNames';
import type {PlantSearchItem} from '@/domain/plants/plantService';
import {useOpenPlant} from '@/domain/plants/useOpenPlant';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {i18nt} from '@/foundation/i18n/i18n';
import {Storage} from '@/foundation/storage/storage';
import {REQUEST_PLANT_LIST_4_SEARCH} from '@/store/actionTypes';
import {useRequest} from '@/store/useRequest';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {RefreshListView} from '@/ui/lists/RefreshListView';
import {usePagedList} from '@/ui/lists/usePagedList';
import {SubText} from '@/ui/text/SubText';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {EmptyPlantList} from './monitor/EmptyPlantList';

/** Searches plants by their names. */
export const PlantSearchPage = ({navigation}: ScreenProps) => (
  <SearchPage historyKey={Storage.PLANT_LIST_SEARCH_HISTORY} placeholder={i18nt('plantsearchpage_1')}>
    {keyword => <PlantSearchList keyword={keyword} navigation={navigation} />}
  </SearchPage>
);

/**
 * The plant inside a search item. `NonNullable` holds here because the loader drops the items
 * without a station.
 */
type Station = NonNullable<PlantSearchItem['station']>;

function PlantSearchList({keyword, navigation}: {keyword: string; navigation: Navigation}) {
  const request = useRequest();
  const openPlant = useOpenPlant(navigation);
  const list = usePagedList<Station>({
    // `flatMap` maps and filters in one step: a missing station becomes `[]` and vanishes, so
    // items with the stations A, none and B give the rows A and B. A page can thus have fewer rows
    // than the reply had items. A failed request reports `undefined` and not an empty page, which
    // keeps a failure distinct from a search without matches.
    load: (page, onResult) =>
      request(REQUEST_PLANT_LIST_4_SEARCH, {name: keyword, page}, (ok, result) =>
        onResult(
          ok && result ? {...result, rows: result.data.flatMap(({station}) => station ?? [])} : undefined,
        ),
      ),
    pageSize: ApiConfig.DEFAULT_LIST_PAGE_SIZE,
    // `keyExtractor` below uses the same id, but as a string, because list keys must be strings.
    identify: ({id}) => id,
  });
  return (
    <RefreshListView
      {...list}
      refreshable
      keyExtractor={({id}) => String(id)}
      ItemSeparatorComponent={HorizontalSeparator}
      emptyDataComponent={<EmptyPlantList />}
      keyboardShouldPersistTaps="handled"
      style={styles.list}
      renderItem={({item}) => (
        <PlantSearchRow plant={item} keyword={keyword} onPress={() => openPlant(item)} />
      )}
    />
  );
}

type PlantSearchRowProps = {plant: Station; keyword: string; onPress: () => void};

/**
 * The whole address line, with its icon, is left out if the address is missing or empty.
 */
const PlantSearchRow = ({plant: {name, locationAddress}, keyword, onPress}: PlantSearchRowProps) => (
  <SubTouchableOpacity onPress={onPress} style={styles.row}>
    <HighlightedText t15 bold numberOfLines={2} text={getPlantDisplayName(name)} keyword={keyword} />
    {locationAddress ? (
      <View style={styles.place}>
        <Icon name="didian" size={scaleSize(14)} color={ColorPalette.f92959C} />
        <SubText t12 numberOfLines={2} color={ColorPalette.textContentColor} style={styles.address}>
          {locationAddress}
        </SubText>
      </View>
    ) : null}
  </SubTouchableOpacity>
);

/**
 * `address` takes the width that the icon leaves, so a long address wraps inside the row.
 */
const styles = StyleSheet.create({
  list: {flex: 1},
  row: {
    minHeight: touchTarget,
    justifyContent: 'center',
    rowGap: spacing.s4,
    paddingHorizontal: spacing.s16,
    paddingVertical: spacing.s12,
    backgroundColor: ColorPalette.white,
  },
  place: {flexDirection: 'row', columnGap: spacing.s4},
  address: {flex: 1},
});
