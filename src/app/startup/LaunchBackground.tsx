/** The launch picture of the product, over the whole screen. */
import {Image, StyleSheet} from 'react-native';
import launchBackground from '@/resources/assets/ic_launch_bg.png';
import launchBackgroundAndroid from '@/resources/assets/ic_launch_bg_android.png';
import {isiOS} from '@/theme/screen';

export const LaunchBackground = ({onShown}: {onShown: () => void}) => (
  <Image
    source={isiOS() ? launchBackground : launchBackgroundAndroid}
    resizeMode={isiOS() ? 'cover' : 'center'}
    // It takes the place of the system's picture, so it must not come out of white.
    fadeDuration={0}
    onLoadEnd={onShown}
    style={styles.whole}
  />
);

const styles = StyleSheet.create({whole: {position: 'absolute', width: '100%', height: '100%'}});
