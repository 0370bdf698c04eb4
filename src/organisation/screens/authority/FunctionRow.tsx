/** One thing that can be done with a plant. The mark at its end says whether the account may do it. */
import {StyleSheet, View} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';

export const FunctionRow = ({name, isGranted}: {name: string; isGranted: boolean}) => (
  // Who hears the screen is told of a box that is ticked or not, and cannot be changed.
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
  // Phones draw dashes only all around. The upper edge of them is shown.
  leader: {flex: 1, minWidth: spacing.s16, height: 1, overflow: 'hidden'},
  dashes: {height: spacing.s8, borderWidth: 1, borderStyle: 'dashed', borderColor: ColorPalette.fD0D0D0},
});
