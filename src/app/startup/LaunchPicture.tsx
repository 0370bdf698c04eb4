import {Image, StyleSheet, View} from 'react-native';
import {Constant} from '@/foundation';
import {toHttps} from '@/foundation/text/links';
import launchBottom from '@/resources/assets/ic_launch_c_bottom.png';
import launchTop from '@/resources/assets/ic_launch_c_top.png';
import {deviceHeight, isiOS, scaleSize} from '@/theme/screen';
import {LaunchBackground} from './LaunchBackground';

type LaunchPictureProps = {logo?: string; onShown: () => void};

/** The content of the start-up page: the launch image, or the logo of the user's organisation. */
export function LaunchPicture({logo, onShown}: LaunchPictureProps) {
  if (Constant.IS_USE_STATIC_LAUNCH_BG) {
    return (
      <View style={styles.fill}>
        <LaunchBackground onShown={onShown} />
      </View>
    );
  }
  return (
    <View style={styles.logos}>
      <Image
        source={logo ? {uri: toHttps(logo)} : launchTop}
        resizeMode="contain"
        style={logo ? styles.logo : styles.top}
        fadeDuration={0}
        onLoadEnd={onShown}
      />
      <Image
        source={logo ? {uri: toHttps(logo)} : launchBottom}
        resizeMode={logo ? 'contain' : 'cover'}
        style={logo ? styles.smallLogo : styles.bottom}
      />
    </View>
  );
}

/** In points. On iPhones, the launch image fills the screen instead. */
const IMAGE_HEIGHT = 400;
/** The height of the empty area below the product name in the launch image, in points. */
const IMAGE_MARGIN = 35;
/** The distance from the bottom of the screen to the top edge of the button "Skip". */
const SKIP_TOP = scaleSize(184);

/**
 * The height of the empty space below the launch image, in points. On low screens, it keeps the product name above the
 * button "Skip". The image is centred above the space, so it moves up by half of this height.
 */
const spaceBelow = isiOS() ? 0 : Math.max(0, 2 * (SKIP_TOP - IMAGE_MARGIN) + IMAGE_HEIGHT - deviceHeight);

const picture = {borderRadius: Constant.PLANT.PICTURE_RADIUS};
const styles = StyleSheet.create({
  fill: {flex: 1, marginBottom: spaceBelow},
  logos: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: scaleSize(180),
    paddingBottom: scaleSize(80),
  },
  top: {...picture, width: scaleSize(180), height: scaleSize(128)},
  bottom: {...picture, width: scaleSize(85), height: scaleSize(32)},
  logo: {...picture, width: scaleSize(128), height: scaleSize(128)},
  smallLogo: {...picture, width: scaleSize(32), height: scaleSize(32)},
});
