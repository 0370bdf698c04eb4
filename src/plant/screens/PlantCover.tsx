import type {ReactNode} from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {parsePlantDefaultCover} from '@/domain/plants/plantCovers';
import {toHttps} from '@/foundation/text/links';
import {scaleSize} from '@/theme/screen';
import {usePlantDetail} from './usePlantDetail';

/** The image of the open plant in the full width of the screen, with `children` on top of it. */
export function PlantCover({height, children}: {height: number; children?: ReactNode}) {
  const {stationImage, geographyType} = usePlantDetail('stationImage', 'geographyType');
  return (
    <View style={[styles.cover, {height: scaleSize(height)}]}>
      {/* The default image is visible while the image of the plant is loading, and if that fails. */}
      <Image source={parsePlantDefaultCover(geographyType)} style={styles.image} />
      {Boolean(stationImage) && <Image source={{uri: toHttps(stationImage!)}} style={styles.image} />}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {width: '100%', justifyContent: 'space-between', overflow: 'hidden'},
  image: {...StyleSheet.absoluteFill, width: '100%', height: '100%'},
});
