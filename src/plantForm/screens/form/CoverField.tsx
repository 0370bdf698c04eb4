/*
 * Makes the title, the picture and the arrow one touch target, with an optional divider below it.
 * It neither selects nor stores an image: a press goes to `onPress`, and a new picture appears
 * when the parent passes another `address`.
 */
import {StyleSheet, View} from 'react-native';
import {parsePlantDefaultCover} from '@/domain/plants/plantCovers';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {Divider} from '@/ui/widgets/Divider';
import {type CommonFieldProps, FieldTitle} from '@/ui/widgets/FieldTitle';
import {SubImage} from '@/ui/widgets/SubImage';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

type CoverFieldProps = CommonFieldProps & {
  /** The URL of the image. Empty if the plant has none. */
  address: string;
  onPress: () => void;
};

/** Shows the cover image of the plant. The user presses it to select another image. */
export function CoverField({hasLine, address, onPress, ...title}: CoverFieldProps) {
  // Insets the divider on both sides. The arrow has the same width as its right margin, so both
  // end at the same distance from the edge.
  const sides = {marginHorizontal: title.mustInputWidth};
  return (
    <View>
      <SubTouchableOpacity aria-label={title.title} onPress={onPress} style={styles.row}>
        <FieldTitle {...title} style={styles.title} />
        <SubImage
          source={{uri: address}}
          defaultSource={parsePlantDefaultCover()}
          resizeMode="cover"
          style={styles.picture}
        />
        <Icon
          name="arrow-into"
          size={scaleSize(18)}
          color={ColorPalette.fC9CACA}
          style={{marginRight: title.mustInputWidth}}
        />
      </SubTouchableOpacity>
      {hasLine && <Divider style={sides} />}
    </View>
  );
}

/**
 * The title takes the free width, which pushes the picture and the arrow to the right. The picture
 * needs a fixed size, because React Native does not derive a layout size from a remote image.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', paddingVertical: spacing.s8},
  title: {flex: 1},
  picture: {
    width: scaleSize(48),
    height: scaleSize(48),
    marginRight: spacing.s8,
    borderRadius: radius.small,
  },
});
