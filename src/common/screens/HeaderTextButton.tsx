/** A word in the coloured header of a page, such as "Save". */
import {StyleSheet} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {spacing, touchTarget} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

export const HeaderTextButton = ({title, onPress}: {title: string; onPress: () => void}) => (
  <SubTouchableOpacity onPress={onPress} style={styles.button}>
    <SubText t16 color={ColorPalette.white}>
      {title}
    </SubText>
  </SubTouchableOpacity>
);

const styles = StyleSheet.create({
  button: {minHeight: touchTarget, justifyContent: 'center', paddingHorizontal: spacing.s16},
});
