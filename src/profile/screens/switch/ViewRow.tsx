/** A view that the user can work in. The present one is marked. */
import {StyleSheet, type ImageSourcePropType} from 'react-native';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {Avatar} from '@/ui/widgets/Avatar';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

type ViewRowProps = {
  title: string;
  picture: string;
  /**
   * Handed to `Avatar` unchanged along with `picture`; the row itself does not pick between the
   * two.
   */
  defaultPicture: ImageSourcePropType;
  isChosen: boolean;
  /**
   * Is not called while `isChosen` is true, because `onPress` is then `undefined`.
   */
  onChoose: () => void;
};

/**
 * Holds no state: the tint, the mark and the accessibility state all follow `isChosen`, so they
 * change only when the parent passes a new value.
 */
export const ViewRow = ({title, picture, defaultPicture, isChosen, onChoose}: ViewRowProps) => (
  <SubTouchableOpacity
    accessibilityRole="radio"
    aria-checked={isChosen}
    onPress={isChosen ? undefined : onChoose}
    style={[styles.row, isChosen && styles.chosenRow]}
  >
    <Avatar picture={picture} defaultPicture={defaultPicture} />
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

/**
 * `minHeight` instead of a fixed height lets the row grow with a title of up to three lines.
 * `flex: 1` gives the title the width that the avatar and the icon leave.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: scaleSize(64),
    paddingHorizontal: spacing.s16,
    paddingVertical: spacing.s12,
  },
  chosenRow: {backgroundColor: ThemePalette.themeColor10},
  title: {flex: 1, marginHorizontal: spacing.s12},
});
