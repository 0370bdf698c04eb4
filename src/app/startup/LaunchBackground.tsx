import {Image, StyleSheet} from 'react-native';
import launchBackground from '@/resources/assets/ic_launch_bg.png';
import launchBackgroundAndroid from '@/resources/assets/ic_launch_bg_android.png';
import {isiOS} from '@/theme/screen';

/** The launch image of the product. */
export const LaunchBackground = ({onShown}: {onShown: () => void}) => (
  <Image
    source={isiOS() ? launchBackground : launchBackgroundAndroid}
    resizeMode={isiOS() ? 'cover' : 'center'}
    // The image replaces the splash screen of the system. By default, Android would fade it in from white.
    fadeDuration={0}
    onLoadEnd={onShown}
    style={styles.fill}
  />
);

const styles = StyleSheet.create({fill: {position: 'absolute', width: '100%', height: '100%'}});
