/** The mark of one choice among several: a ring, with a dot in it when it is chosen. */
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';

type RadioCircleProps = {
  chosen?: boolean;
  /** The diameters of the ring and of the dot. */
  bigSize?: number;
  smallSize?: number;
  borderSize?: number;
  chosenColor?: string;
  /** The ring while it is not chosen. */
  dividerColor?: string;
  bgColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
};

export const RadioCircle = ({
  chosen = false,
  bigSize = scaleSize(16),
  smallSize,
  borderSize = scaleSize(1),
  chosenColor = ThemePalette.themeColor,
  dividerColor = ThemePalette.themeColor,
  bgColor = ColorPalette.white,
  containerStyle,
}: RadioCircleProps) => {
  const dotSize = smallSize ?? bigSize / 2;
  return (
    <View
      style={[
        styles.ring,
        {
          width: bigSize,
          height: bigSize,
          borderRadius: bigSize / 2,
          borderWidth: borderSize,
          borderColor: chosen ? chosenColor : dividerColor,
          backgroundColor: bgColor,
        },
        containerStyle,
      ]}
    >
      {chosen && (
        <View
          style={{
            width: dotSize,
            height: dotSize,
            borderRadius: dotSize / 2,
            backgroundColor: chosenColor,
          }}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  ring: {alignItems: 'center', justifyContent: 'center'},
});
