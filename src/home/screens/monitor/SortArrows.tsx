/*
 * Draws two triangles from the borders of empty views, the upper one pointing up for 'ASC' and the
 * lower one pointing down for 'DESC'. Only the arrow that matches the sort order gets the
 * highlight colour.
 */
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';

type SortArrowsProps = {
  sortOrder?: 'ASC' | 'DESC' | '';
  /**
   * Used as it is, so a caller's own size must already be scaled; only the default is scaled here.
   */
  size?: number;
  bgColor?: string;
  normalColor?: string;
  sortColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
};

/** Two small arrows that show the sort direction of a list. Without `sortOrder` neither is highlighted. */
export function SortArrows({
  sortOrder = '',
  size = scaleSize(4),
  bgColor = ColorPalette.white,
  normalColor = ColorPalette.fC1C5CF,
  sortColor = ThemePalette.themeColor,
  containerStyle,
}: SortArrowsProps) {
  // Half the size on each side makes the base as wide as the arrow is high: a size of 4 gives 2 +
  // 2 = 4.
  const sides = {borderLeftWidth: size / 2, borderRightWidth: size / 2};
  return (
    <View style={[styles.column, {backgroundColor: bgColor}, containerStyle]}>
      <View
        style={[
          styles.triangle,
          sides,
          {borderBottomWidth: size, borderBottomColor: sortOrder === 'ASC' ? sortColor : normalColor},
        ]}
      />
      <View
        style={[
          styles.triangle,
          sides,
          {borderTopWidth: size, borderTopColor: sortOrder === 'DESC' ? sortColor : normalColor},
        ]}
      />
    </View>
  );
}

/**
 * Zero width and height together with transparent side borders leave only the coloured border
 * visible, as a triangle.
 */
const styles = StyleSheet.create({
  column: {alignItems: 'center', justifyContent: 'center', rowGap: scaleSize(2)},
  triangle: {
    width: 0,
    height: 0,
    borderStyle: 'solid',
    borderLeftColor: ColorPalette.transparent,
    borderRightColor: ColorPalette.transparent,
  },
});
