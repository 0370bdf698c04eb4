/*
 * Turns the typed keywords into a list of places and hands the pressed one back. `SearchPage`
 * supplies the keywords, `SearchResults` runs the query with them and with the position in the
 * location state, and `SearchResult` draws a hit. A press posts the name and the coordinates back
 * as `PostType.SEARCH_ADDRESS`, under the field names that the map page merges into its place.
 */
import {StyleSheet, View} from 'react-native';
import type {MapSearchHit} from '@/common/effects/location/mapProviders';
import {postBack, PostType} from '@/common/navigation/postBack';
import type {Navigation, ScreenProps} from '@/common/navigation/rootStack';
import {getListRefreshProps} from '@/common/screens/getListRefreshProps';
import {SearchPage} from '@/common/screens/search/SearchPage';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import type {AreaInfo} from '@/foundation/location/areaInfo';
import {stringOfLongitudeLatitude} from '@/foundation/location/coordinates';
import {checkIsInChinaByLocationAndLanguage} from '@/foundation/location/locality';
import {Storage} from '@/foundation/storage/storage';
import {REQUEST_SEARCH_LOCATION} from '@/store/actionTypes';
import {useAppSelector} from '@/store/hooks';
import {useQuery} from '@/store/useQuery';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {EmptyView} from '@/ui/lists/EmptyView';
import {RefreshListView} from '@/ui/lists/RefreshListView';
import {SubText} from '@/ui/text/SubText';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

type SearchParams = {
  /** The ID of the plant's country. */
  regionId?: AreaInfo['id'] | null;
};

/** Searches for a location by its address or name, and returns the selected one to the map. */
export const PlantFormMapSearchPage = ({navigation, route}: ScreenProps<SearchParams>) => (
  <SearchPage historyKey={Storage.MAP_LOCATION_SEARCH_HISTORY} placeholder={i18nt('plant26')} isWhite>
    {keywords => (
      <SearchResults keywords={keywords} regionId={route.params.regionId} navigation={navigation} />
    )}
  </SearchPage>
);

/**
 * The route params do not reach the results by themselves, so the page passes `regionId` and
 * `navigation` down together with the keywords.
 */
type SearchResultsProps = SearchParams & {keywords: string; navigation: Navigation};

function SearchResults({keywords, regionId, navigation}: SearchResultsProps) {
  // The location from the store, not that of the plant. The coordinates go into the query, and
  // `local` helps to decide whether the search is one within China.
  const {local, latitude, longitude} = useAppSelector(state => state.location);
  const isInChina = checkIsInChinaByLocationAndLanguage(local, regionId);
  // `isShowLoading` is off for this request; the list receives its refresh state from the query
  // through `getListRefreshProps`.
  const params = {keywords, isInChina, latitude, longitude, isShowLoading: false};
  const places = useQuery(REQUEST_SEARCH_LOCATION, params);

  // `center` holds the longitude first and the latitude second. Swapping the two names would move
  // the plant to another place without any type error, because both are numbers. The name of the
  // hit becomes the address.
  const select = ({name, center: [foundLongitude, foundLatitude]}: MapSearchHit) =>
    postBack(navigation, {
      type: PostType.SEARCH_ADDRESS,
      curParams: {address: name, longitude: foundLongitude, latitude: foundLatitude},
    });

  return (
    <RefreshListView
      {...getListRefreshProps(places)}
      data={places.data}
      emptyDataComponent={<EmptyView />}
      ItemSeparatorComponent={HorizontalSeparator}
      keyboardShouldPersistTaps="handled"
      keyExtractor={(_, index) => String(index)}
      renderItem={({item}) => <SearchResult place={item} onPress={() => select(item)} />}
      style={styles.list}
    />
  );
}

/**
 * Only draws the hit and reports the press. The parent binds the hit to `onPress`, so this
 * component needs no navigation.
 */
function SearchResult({place, onPress}: {place: MapSearchHit; onPress: () => void}) {
  const {
    name,
    center: [longitude, latitude],
  } = place;
  // An empty result of the formatter is replaced by the text for missing data, so a label never
  // stands without a value. Longitude and latitude are treated separately: one can be missing
  // while the other is shown.
  const formatDegrees = (value?: number) => stringOfLongitudeLatitude(value) || Constant.NO_DATA_SHOW;
  return (
    <SubTouchableOpacity onPress={onPress} style={styles.place}>
      <Icon name="didian" size={scaleSize(20)} color={ThemePalette.themeColor} />
      <View style={styles.texts}>
        <SubText t15 bold>
          {name}
        </SubText>
        <SubText t12 color={ColorPalette.textContentColor}>
          {`${i18nt('plant_list42')} ${formatDegrees(longitude)}   ${i18nt('plant_list43')} ${formatDegrees(latitude)}`}
        </SubText>
      </View>
    </SubTouchableOpacity>
  );
}

/**
 * The list fills the rest of the page. A row is at least 64 scaled units high and grows with a
 * long name, since `texts` takes the width that the icon leaves and the name wraps inside it.
 */
const styles = StyleSheet.create({
  list: {flex: 1},
  place: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s12,
    minHeight: scaleSize(64),
    paddingHorizontal: spacing.s16,
    paddingVertical: spacing.s12,
    backgroundColor: ColorPalette.white,
  },
  texts: {flex: 1, rowGap: spacing.s4},
});
