import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';

type RadioCircleProps = {
  chosen?: boolean;
  /** The diameter of the ring. */
  bigSize?: number;
  /** The diameter of the dot, by default half of `bigSize`. */
  smallSize?: number;
  borderSize?: number;
  chosenColor?: string;
  /** The colour of the ring while the option is not selected. */
  dividerColor?: string;
  bgColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
};

/** The circle of a radio button: a ring, with a dot in it if the option is selected. */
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
