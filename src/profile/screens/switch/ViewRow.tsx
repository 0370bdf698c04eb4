/** A view that the user can work in. The present one is marked. */
import {StyleSheet, type ImageSourcePropType} from 'react-native';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SubImage} from '@/ui/widgets/SubImage';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

type ViewRowProps = {
  title: string;
  picture: string;
  defaultPicture: ImageSourcePropType;
  isChosen: boolean;
  onChoose: () => void;
};

export const ViewRow = ({title, picture, defaultPicture, isChosen, onChoose}: ViewRowProps) => (
  <SubTouchableOpacity
    accessibilityRole="radio"
    aria-checked={isChosen}
    onPress={isChosen ? undefined : onChoose}
    style={[styles.row, isChosen && styles.chosenRow]}
  >
    <SubImage source={{uri: picture}} defaultUrl={defaultPicture} style={styles.picture} />
    <SubText t15 numberOfLines={3} style={styles.title}>
      {title}
    </SubText>
    {/* Keeps its place, so that no name is broken anew when it is chosen. */}
    <Icon
      name="option-draw"
      size={scaleSize(18)}
      color={isChosen ? ThemePalette.themeColor : ColorPalette.transparent}
    />
  </SubTouchableOpacity>
);

const PICTURE_SIZE = scaleSize(40);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: scaleSize(64),
    paddingHorizontal: spacing.s16,
    paddingVertical: spacing.s12,
  },
  chosenRow: {backgroundColor: ThemePalette.themeColor10},
  picture: {width: PICTURE_SIZE, height: PICTURE_SIZE, borderRadius: PICTURE_SIZE / 2},
  title: {flex: 1, marginHorizontal: spacing.s12},
});
