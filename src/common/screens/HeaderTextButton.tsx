/** A word in the header of a page, such as "Save". */
import {StyleSheet} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {spacing, touchTarget} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

type HeaderTextButtonProps = {
  title: string;
  color?: string;
  /** Pale, and without effect. */
  isBusy?: boolean;
  onPress: () => void;
};

export const HeaderTextButton = ({
  title,
  color = ColorPalette.white,
  isBusy = false,
  onPress,
}: HeaderTextButtonProps) => (
  <SubTouchableOpacity disabled={isBusy} onPress={onPress} style={[styles.button, isBusy && styles.busy]}>
    <SubText t16 color={color}>
      {title}
    </SubText>
  </SubTouchableOpacity>
);

const styles = StyleSheet.create({
  button: {minHeight: touchTarget, justifyContent: 'center', paddingHorizontal: spacing.s16},
  busy: {opacity: 0.5},
});
