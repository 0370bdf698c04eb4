/*
 * Shows the cover of a plant as a checkbox whose checked state is `plant.following`. The component
 * stores nothing and only reports the press, so the star changes once the caller supplies a plant
 * with a new value. The icon, its colour and the state for screen readers all derive from that one
 * field and can't disagree.
 */
import {StyleSheet, View} from 'react-native';
import {parsePlantDefaultCover} from '@/domain/plants/plantCovers';
import {i18nt} from '@/foundation/i18n/i18n';
import {withColonAndSpace} from '@/foundation/i18n/separators';
import type {PlantListRow} from '@/store/records/plantListRecord';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubImage} from '@/ui/widgets/SubImage';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

/**
 * `name` is passed separately from `plant`, so the label can use the display name that the caller
 * has already prepared.
 */
type FollowedCoverProps = {plant: PlantListRow; name: string; onPress: () => void};

/** The image of a plant, with a star that shows whether the user follows it. A press follows or unfollows the plant. */
export const PlantImageWithStar = ({plant, name, onPress}: FollowedCoverProps) => (
  <SubTouchableOpacity
    acceptsRapidPresses
    accessibilityRole="checkbox"
    aria-checked={plant.following}
    accessibilityLabel={`${withColonAndSpace(i18nt('PlantFilter_330_1_20'))}${name}`}
    onPress={onPress}
  >
    <SubImage
      source={{uri: plant.stationImage}}
      defaultSource={parsePlantDefaultCover(plant.type)}
      style={styles.cover}
    />
    <View style={styles.badge}>
      <Icon
        name={plant.following ? 'followed' : 'follow'}
        size={scaleSize(12)}
        color={plant.following ? ColorPalette.plant_fllow_color : ColorPalette.white}
      />
    </View>
  </SubTouchableOpacity>
);

/**
 * The badge lies over the top left corner of the cover. It repeats the cover's radius there,
 * because its dark background would otherwise stick out of the rounded corner.
 */
const styles = StyleSheet.create({
  cover: {width: scaleSize(48), height: scaleSize(48), borderRadius: radius.small},
  badge: {
    position: 'absolute',
    top: 0,
    left: 0,
    padding: scaleSize(2),
    borderTopLeftRadius: radius.small,
    borderBottomRightRadius: radius.small,
    backgroundColor: ColorPalette.black40,
  },
});
