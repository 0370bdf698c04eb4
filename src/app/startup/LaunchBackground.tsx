/** The launch picture of the product, over the whole screen. */
import {Image, StyleSheet} from 'react-native';
import launchBackground from '@/resources/assets/ic_launch_bg.png';
import launchBackgroundAndroid from '@/resources/assets/ic_launch_bg_android.png';
import {isiOS} from '@/theme/screen';

export const LaunchBackground = () =>
  isiOS() ? (
    <Image source={launchBackground} resizeMode="cover" style={styles.whole} />
  ) : (
    <Image source={launchBackgroundAndroid} resizeMode="center" style={styles.whole} />
  );

const styles = StyleSheet.create({whole: {position: 'absolute', width: '100%', height: '100%'}});
