import type {ReactNode} from 'react';
import {Image, StyleSheet, View} from 'react-native';
import circle from '@/resources/assets/circle.png';
import {RingChart} from '@/ui/widgets/RingChart';

type CircleProgressViewProps = {
  /** The outer diameter of the arc. */
  size?: number;
  /** The diameter of the disc. */
  width?: number;
  /** 0 to 100. */
  fill?: number;
  tintColor?: string;
  backgroundColor?: string;
  children?: ReactNode;
};

const ARC_WIDTH = 14;

/** Shows a percentage as an arc around a disc, with `children` in the centre. */
export const CircleProgressView = ({
  size = 152,
  width = 120,
  fill = 50,
  tintColor = '#00e0ff',
  backgroundColor = '#F2F3F7',
  children,
}: CircleProgressViewProps) => (
  <View style={styles.view}>
    <Image source={circle} style={[styles.disc, {width, height: width}]} />
    <RingChart
      size={size}
      width={ARC_WIDTH}
      trackColor={backgroundColor}
      sections={[{percent: fill, color: tintColor}]}
    >
      {children}
    </RingChart>
  </View>
);

const styles = StyleSheet.create({
  view: {alignItems: 'center', justifyContent: 'center'},
  disc: {position: 'absolute'},
});
