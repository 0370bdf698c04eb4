import {Image, StyleSheet} from 'react-native';

/** The launch image, in the same position as in `public/index.html`, which the browser shows before. */
export const LaunchBackground = ({onShown}: {onShown: () => void}) => (
  <Image source={{uri: '/launch.svg'}} resizeMode="contain" onLoadEnd={onShown} style={styles.middle} />
);

const styles = StyleSheet.create({
  middle: {width: 320, maxWidth: '100%', height: 400, maxHeight: '100%', margin: 'auto'},
});
