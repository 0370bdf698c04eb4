import {StyleSheet, View} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';

/** A hint below a step of the plant creation, such as that more data loggers can be added later. */
export const StepTip = ({text}: {text: string}) => (
  <View style={styles.tip}>
    <Icon name="remind" size={scaleSize(16)} color={ColorPalette.f707487} />
    <SubText t12 color={ColorPalette.f707487} style={styles.text}>
      {text}
    </SubText>
  </View>
);

const styles = StyleSheet.create({
  tip: {flexDirection: 'row', columnGap: spacing.s8},
  text: {flex: 1},
});
