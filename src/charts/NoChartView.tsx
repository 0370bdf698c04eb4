/*
 * Wraps a picture of fixed, scaled size in a view that takes the caller's style, so callers can
 * place it but not resize it.
 */
import {Image, View, StyleSheet, type StyleProp, type ViewStyle} from 'react-native';
import noChart from '@/resources/assets/no_chart.png';
import {scaleSize} from '@/theme/screen';

/** An image that replaces a chart without data. */
export const NoChartView = ({style}: {style?: StyleProp<ViewStyle>}) => (
  <View style={style}>
    <Image source={noChart} resizeMode="contain" style={styles.picture} />
  </View>
);

const styles = StyleSheet.create({picture: {width: scaleSize(162), height: scaleSize(122)}});
