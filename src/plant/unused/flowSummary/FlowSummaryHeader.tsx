/*
 * Lays a header over the scrolling page, with a back button, the plant name and buttons for
 * search, following and further actions. The name and the follow state come from the open plant in
 * the store, while the route parameters supply a provisional name and the further actions. The
 * page tells it through `isOnPicture` which of its two colour schemes to use, and the status bar
 * changes along with it.
 */
import {StatusBar, StyleSheet, View} from 'react-native';
import {HeaderBackButton} from '@/common/navigation/HeaderBackButton';
import type {Navigation} from '@/common/navigation/rootStack';
import {normalizePlantName} from '@/domain/plants/plantNames';
import {i18nt} from '@/foundation/i18n/i18n';
import {resetPlantData} from '@/plant/plantActions';
import {usePlantDetail} from '@/plant/screens/usePlantDetail';
import {useAppDispatch} from '@/store/hooks';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {useInsets} from '@/ui/useInsets';
import {IconButton} from '@/ui/widgets/IconButton';

export type FlowSummaryParams = {
  /** Shown until the plant is loaded. */
  plantName?: string;
  /**
   * Only the length is used here: the "more" button appears if the list has entries, and their
   * content is left to the press handler.
   */
  moreOperationList?: readonly unknown[];
  handleMoreOperationPress?: () => void;
};

/**
 * The caller spreads the route parameters into these props, so all of those may be absent.
 */
type FlowSummaryHeaderProps = FlowSummaryParams & {navigation: Navigation; isOnPicture: boolean};

/**
 * Exported because the page subtracts it from the height of the cover to find the scroll offset at
 * which the header changes colour.
 */
export const HEADER_HEIGHT = scaleSize(55);

/**
 * The header with the name of the plant and its actions. Its text is white on the image of the plant, and dark on a
 * white background after the user has scrolled past the image.
 */
export function FlowSummaryHeader({
  navigation,
  isOnPicture,
  plantName = '',
  moreOperationList = [],
  handleMoreOperationPress,
}: FlowSummaryHeaderProps) {
  const dispatch = useAppDispatch();
  const {top} = useInsets();
  // Until the store has a name, the title falls back to `plantName`, which defaults to an empty
  // text.
  const {plantId, name, follow} = usePlantDetail('plantId', 'name', 'follow');
  // Shared by the title and the icons, except for the icon of a followed plant, which keeps its
  // own colour on both backgrounds.
  const color = isOnPicture ? ColorPalette.white : ColorPalette.backButtonColor;
  // Going back also clears the plant data in the store. The search button does nothing while there
  // is no plant ID. The follow action carries the current state, not the desired one, so its
  // handler has to do the inversion.
  return (
    <View style={[styles.header, {paddingTop: top}, !isOnPicture && styles.filled]}>
      <StatusBar
        translucent
        backgroundColor={ColorPalette.transparent}
        barStyle={isOnPicture ? 'light-content' : 'dark-content'}
      />
      <HeaderBackButton backButtonColor={color} onBack={() => dispatch(resetPlantData())} />
      <SubText t18 bold accessibilityRole="header" color={color} numberOfLines={2} style={styles.title}>
        {normalizePlantName(name) ?? plantName}
      </SubText>
      <IconButton
        icon="seek"
        label={i18nt('devicesearchpage_2')}
        iconProps={{color}}
        onPress={() => plantId && navigation.push('DeviceSearchPage', {plantId})}
      />
      <IconButton
        icon={follow ? 'followed' : 'follow'}
        label={i18nt('PlantFilter_330_1_20')}
        iconProps={{color: follow ? ColorPalette.plant_fllow_color : color}}
        onPress={() => dispatch({type: 'EFFECT/PLANT_DETAIL_CLICKFOLLOW', payload: {follow}})}
      />
      {moreOperationList.length > 0 && (
        <IconButton
          icon="more"
          label={i18nt('plant_detail108')}
          iconProps={{color}}
          onPress={handleMoreOperationPress}
        />
      )}
    </View>
  );
}

/**
 * The bottom border is present but transparent over the image, so the header keeps its height when
 * the line becomes visible.
 */
const styles = StyleSheet.create({
  header: {
    position: 'absolute',
    zIndex: 1,
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s12,
    minHeight: HEADER_HEIGHT,
    paddingRight: spacing.s16,
    borderBottomWidth: 1,
    borderBottomColor: ColorPalette.transparent,
  },
  filled: {backgroundColor: ColorPalette.white, borderBottomColor: ColorPalette.divideLine},
  title: {flex: 1, textAlign: 'center'},
});
