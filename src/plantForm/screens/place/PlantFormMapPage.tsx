/*
 * Keeps one place in state that several inputs write to: the map, the two coordinate pickers and
 * the result of the search page. The map gets the raw state setter, while the pickers and the
 * search result go through `updatePlace`, which clears `isSelectedOnMap` so that the map draws the
 * new point. Changes stay in this screen until the bottom button is pressed, which posts the place
 * back with the `type` from the route params.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {HeaderBar} from '@/common/navigation/HeaderBar';
import {postBack, PostType, usePostBack, type PostBack} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import type {AreaInfo} from '@/foundation/location/areaInfo';
import {stringOfLongitudeLatitude} from '@/foundation/location/coordinates';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {BottomInset} from '@/ui/lists/BottomInset';
import {ActiveButton} from '@/ui/widgets/ActiveButton';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {SettingItem} from '@/ui/widgets/SettingItem';
import {MapSearchButton} from './MapSearchButton';
import {coordinateAxes, pickCoordinate, type CoordinateAxis} from './pickCoordinate';
import {PlantMap} from './PlantMap';
import {getValidLocationFields, type SelectedLocation} from './selectedLocation';

type Degrees = number | string | null;

type PlantFormMapParams = {
  longitude?: Degrees;
  latitude?: Degrees;
  /** The ID of the plant's country. */
  regionId?: AreaInfo['id'] | null;
  /**
   * Sent along with the result in `complete`. Defaults to `PostType.PICK_MAP_LOCATION`.
   */
  type?: PostBack['type'];
  /** The location that the user has selected on `PlantFormMapSearchPage`. */
  post?: PostBack<Partial<SelectedLocation>>;
};

/**
 * Lets the user select the location of a plant: on the map, by its address, by the position of the phone or by its
 * coordinates.
 */
export function PlantFormMapPage({navigation, route}: ScreenProps<PlantFormMapParams>) {
  const {longitude, latitude, regionId, type = PostType.PICK_MAP_LOCATION} = route.params;
  // The initializer runs on the first render only, so later changes of the route params do not
  // overwrite what the user has selected. The address starts empty because the params carry only
  // coordinates.
  const [place, setPlace] = useState<SelectedLocation>(() => ({
    address: '',
    ...getValidLocationFields({longitude, latitude}),
  }));
  // Merges by key: picking a latitude passes only `latitude`, so the longitude stays as it was.
  // The updater form works on the latest place, even if several changes arrive before the next
  // render.
  const updatePlace = (changes: Partial<SelectedLocation>) =>
    setPlace(before => ({...before, ...changes, isSelectedOnMap: false}));
  usePostBack(route, ({curParams}) => updatePlace(getValidLocationFields(curParams)));

  const complete = () => {
    // The flag only tells the map whether it has to draw the place, so it is left out of the
    // result.
    const {isSelectedOnMap: _, ...selected} = place;
    postBack(navigation, {type, curParams: selected});
  };

  return (
    <View style={CommonStyles.containerWhite}>
      <HeaderBar title={i18nt('plant199')} isWhite>
        <MapSearchButton onPress={() => navigateByMerge(navigation, 'PlantFormMapSearchPage', {regionId})} />
      </HeaderBar>
      <PlantMap place={place} onChange={setPlace} regionId={regionId} />
      <View style={styles.sheet}>
        {(Object.keys(coordinateAxes) as CoordinateAxis[]).map(axis => (
          <View key={axis}>
            <SettingItem
              leftTitle={i18nt(coordinateAxes[axis].title)}
              rightValue={stringOfLongitudeLatitude(place[axis]) || Constant.NO_DATA_SHOW}
              onPress={() => pickCoordinate(axis, place[axis], degrees => updatePlace({[axis]: degrees}))}
            />
            <HorizontalSeparator />
          </View>
        ))}
        <ActiveButton title={i18nt('plant13')} onPress={complete} style={styles.button} />
        <BottomInset />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: {backgroundColor: ColorPalette.white},
  button: {marginHorizontal: spacing.s16, marginVertical: spacing.s12},
});
