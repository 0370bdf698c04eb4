/** The same in a browser: the picture that public/index.html shows already, in the same place. */
import {Image, StyleSheet} from 'react-native';

export const LaunchBackground = ({onShown}: {onShown: () => void}) => (
  <Image source={{uri: '/launch.svg'}} resizeMode="contain" onLoadEnd={onShown} style={styles.middle} />
);

const styles = StyleSheet.create({
  middle: {width: 320, maxWidth: '100%', height: 400, maxHeight: '100%', margin: 'auto'},
});
