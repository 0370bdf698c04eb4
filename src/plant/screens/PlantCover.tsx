/** The picture of the open plant across the whole screen, with what stands on it. */
import type {ReactNode} from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {parsePlantDefaultCover} from '@/domain/plants/plantCovers';
import {loadedSecurely} from '@/foundation/text/links';
import {scaleSize} from '@/theme/screen';
import {usePlant} from './usePlant';

export function PlantCover({height, children}: {height: number; children?: ReactNode}) {
  const {stationImage, geographyType} = usePlant('stationImage', 'geographyType');
  return (
    <View style={[styles.cover, {height: scaleSize(height)}]}>
      {/* Shows while the plant's own picture loads, and when it cannot be loaded. */}
      <Image source={parsePlantDefaultCover(geographyType)} style={styles.picture} />
      {Boolean(stationImage) && (
        <Image source={{uri: loadedSecurely(stationImage!)}} style={styles.picture} />
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {width: '100%', justifyContent: 'space-between', overflow: 'hidden'},
  picture: {...StyleSheet.absoluteFill, width: '100%', height: '100%'},
});
