import {type ImageSourcePropType, StyleSheet} from 'react-native';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {Avatar} from '@/ui/widgets/Avatar';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

type AccountViewRowProps = {
  title: string;
  picture: string;
  defaultPicture: ImageSourcePropType;
  isSelected: boolean;
  onSelect: () => void;
};

/** A row for the personal view or an organisation view. The current view has a tick. */
export const AccountViewRow = ({
  title,
  picture,
  defaultPicture,
  isSelected,
  onSelect,
}: AccountViewRowProps) => (
  <SubTouchableOpacity
    accessibilityRole="radio"
    aria-checked={isSelected}
    onPress={isSelected ? undefined : onSelect}
    style={[styles.row, isSelected && styles.selectedRow]}
  >
    <Avatar picture={picture} defaultPicture={defaultPicture} />
    <SubText t15 numberOfLines={3} style={styles.title}>
      {title}
    </SubText>
    {/* Takes up space even if it is invisible, so that selecting a row does not change its line breaks. */}
    <Icon
      name="option-draw"
      size={scaleSize(18)}
      color={isSelected ? ThemePalette.themeColor : ColorPalette.transparent}
    />
  </SubTouchableOpacity>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: scaleSize(64),
    paddingHorizontal: spacing.s16,
    paddingVertical: spacing.s12,
  },
  selectedRow: {backgroundColor: ThemePalette.themeColor10},
  title: {flex: 1, marginHorizontal: spacing.s12},
});
