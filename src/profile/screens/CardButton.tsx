import {ActivityIndicator, StyleSheet} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

type CardButtonProps = {
  title: string;
  color: string;
  bold?: boolean;
  /** Shows a spinner instead of the title, and ignores presses. */
  isBusy?: boolean;
  onPress: () => void;
};

/** A card that is a single button, such as "Log out" below the settings. */
export const CardButton = ({title, color, bold, isBusy = false, onPress}: CardButtonProps) => (
  <SubTouchableOpacity
    accessibilityLabel={title}
    aria-busy={isBusy}
    onPress={isBusy ? undefined : onPress}
    style={styles.button}
  >
    {isBusy ? (
      <ActivityIndicator size="small" color={color} />
    ) : (
      <SubText t15 bold={bold} color={color} style={styles.text}>
        {title}
      </SubText>
    )}
  </SubTouchableOpacity>
);

const styles = StyleSheet.create({
  button: {
    justifyContent: 'center',
    minHeight: scaleSize(48),
    padding: spacing.s12,
    borderRadius: radius.card,
    backgroundColor: ColorPalette.white,
  },
  text: {textAlign: 'center'},
});
