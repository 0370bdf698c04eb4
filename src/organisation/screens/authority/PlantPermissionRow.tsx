import {StyleSheet, View} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';

/** The name of a permission for a plant, and an icon that shows whether the account has this permission. */
export const PlantPermissionRow = ({name, isGranted}: {name: string; isGranted: boolean}) => (
  // Screen readers announce the row as a disabled checkbox.
  <View accessible accessibilityRole="checkbox" aria-checked={isGranted} aria-disabled style={styles.row}>
    <SubText t14 color={ColorPalette.f515561} style={styles.name}>
      {name}
    </SubText>
    <View style={styles.leader}>
      <View style={styles.dashes} />
    </View>
    <Icon
      name={isGranted ? 'xiaoyan_check2-02' : 'delete'}
      size={scaleSize(16)}
      color={isGranted ? ColorPalette.normalColor : ColorPalette.fC1C5CF}
    />
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s8, paddingVertical: spacing.s8},
  name: {flexShrink: 1},
  // On phones, a dashed border always surrounds the whole view. `leader` hides all of its edges except the top one.
  leader: {flex: 1, minWidth: spacing.s16, height: 1, overflow: 'hidden'},
  dashes: {height: spacing.s8, borderWidth: 1, borderStyle: 'dashed', borderColor: ColorPalette.fD0D0D0},
});
