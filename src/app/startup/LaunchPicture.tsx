/** What the start-up page shows: one picture, or the logo of the organisation signed in to. */
import {Image, StyleSheet, View} from 'react-native';
import {Constant} from '@/foundation';
import {loadedSecurely} from '@/foundation/text/links';
import launchBottom from '@/resources/assets/ic_launch_c_bottom.png';
import launchTop from '@/resources/assets/ic_launch_c_top.png';
import {scaleSize} from '@/theme/screen';
import {LaunchBackground} from './LaunchBackground';

type LaunchPictureProps = {logo?: string; onShown: () => void};

export function LaunchPicture({logo, onShown}: LaunchPictureProps) {
  if (Constant.IS_USE_STATIC_LAUNCH_BG) return <LaunchBackground onShown={onShown} />;
  return (
    <View style={styles.logos}>
      <Image
        source={logo ? {uri: loadedSecurely(logo)} : launchTop}
        resizeMode="contain"
        style={logo ? styles.logo : styles.top}
        fadeDuration={0}
        onLoadEnd={onShown}
      />
      <Image
        source={logo ? {uri: loadedSecurely(logo)} : launchBottom}
        resizeMode={logo ? 'contain' : 'cover'}
        style={logo ? styles.smallLogo : styles.bottom}
      />
    </View>
  );
}

const picture = {borderRadius: Constant.PLANT.PICTURE_RADIUS};
const styles = StyleSheet.create({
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
