/*
 * Draws a plant picture as a stack of layers: the default cover, the image of the plant and a dark
 * gradient, each filling the view. Over them lie a row of links at the top and a line with the
 * update time at the bottom. Later siblings are painted over earlier ones, so the order of the JSX
 * is the order of the layers. The view keeps no state: presses go to callbacks of the caller, and
 * a link without its callback is not rendered.
 */
import {Image, type ImageSourcePropType, StyleSheet, View} from 'react-native';
import Svg, {Defs, LinearGradient, Rect, Stop} from 'react-native-svg';
import {parsePlantDefaultCover} from '@/domain/plants/plantCovers';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {withColonAndSpace} from '@/foundation/i18n/separators';
import {toHttps} from '@/foundation/text/links';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {PlantInfoLink} from './PlantInfoLink';

type PlantImageViewProps = {
  /**
   * Selects the default cover, which stays mounted beneath the other image even after that has
   * loaded.
   */
  powerSystemType?: string | null;
  /**
   * Drawn together with `onWeatherPress`: without that callback, neither this text nor the icon
   * appears.
   */
  weather?: string;
  weatherIcon?: ImageSourcePropType;
  /**
   * An empty string counts as no value, because `||` then puts `Constant.NO_DATA_SHOW` after the
   * label.
   */
  lastUpdateTime?: string;
  /**
   * Null, undefined and an empty string leave the default cover uncovered. Other addresses pass
   * through `toHttps` before they are loaded.
   */
  imageUrl?: string | null;
  onWeatherPress?: () => void;
  /**
   * A flexible spacer stands before this link and keeps it at the right edge, even if there is no
   * weather.
   */
  onPlantInfoPress?: () => void;
};

/** The image of a plant, with its weather and the time of its latest data. */
export const PlantImageView = ({
  powerSystemType,
  weather,
  weatherIcon,
  lastUpdateTime,
  imageUrl,
  onWeatherPress,
  onPlantInfoPress,
}: PlantImageViewProps) => (
  <View style={styles.view}>
    {/* The default image is visible while the image of the plant is loading, and if that fails. */}
    <Image source={parsePlantDefaultCover(powerSystemType)} style={styles.whole} />
    {Boolean(imageUrl) && <Image source={{uri: toHttps(imageUrl!)}} style={styles.whole} />}
    <Shade />
    <View style={styles.links}>
      {onWeatherPress && (
        <SubTouchableOpacity onPress={onWeatherPress} style={styles.weather}>
          {weatherIcon && <Image source={weatherIcon} style={styles.weatherIcon} />}
          <SubText t13 color={ColorPalette.white}>
            {weather}
          </SubText>
        </SubTouchableOpacity>
      )}
      <View style={styles.between} />
      {onPlantInfoPress && <PlantInfoLink color="#FFFFFFD9" onPress={onPlantInfoPress} />}
    </View>
    <SubText t10 color={ColorPalette.white} style={styles.lastUpdate}>
      {withColonAndSpace(i18nt('PlantListCell_331_1_6')) + (lastUpdateTime || Constant.NO_DATA_SHOW)}
    </SubText>
  </View>
);

/** Darkens the upper part of the image, so that white text is readable. */
const Shade = () => (
  <Svg width="100%" height="100%" style={styles.whole}>
    <Defs>
      <LinearGradient id="shade" x1="0" y1="0" x2="0" y2="1">
        <Stop offset="0" stopColor={ColorPalette.black} />
        <Stop offset="0.33" stopColor={ColorPalette.black} stopOpacity={0} />
      </LinearGradient>
    </Defs>
    <Rect width="100%" height="100%" fill="url(#shade)" />
  </Svg>
);

const WEATHER = scaleSize(16);

/**
 * The layers with `whole` are absolute and so take no part in `space-between`. That leaves two
 * children in the flow, which is why the links go to the top and the update time to the bottom.
 */
const styles = StyleSheet.create({
  view: {
    width: '100%',
    height: scaleSize(196),
    justifyContent: 'space-between',
    backgroundColor: ColorPalette.white,
    overflow: 'hidden',
  },
  whole: {...StyleSheet.absoluteFill, width: '100%', height: '100%'},
  links: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s8,
    paddingLeft: spacing.s16,
    paddingRight: spacing.s8,
  },
  weather: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s8, minHeight: touchTarget},
  weatherIcon: {width: WEATHER, height: WEATHER},
  between: {flex: 1},
  lastUpdate: {
    paddingVertical: spacing.s4,
    textAlign: 'center',
    backgroundColor: ColorPalette.maskerColor,
  },
});
