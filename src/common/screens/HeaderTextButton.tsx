import {useNavigation} from '@react-navigation/native';
import {ActivityIndicator, StyleSheet, View} from 'react-native';
import {reserveHeaderLeft, reserveHeaderRight} from '@/common/navigation/headerStyles';
import {ColorPalette} from '@/theme/palette';
import {spacing, touchTarget} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

type HeaderTextButtonProps = {
  title: string;
  color?: string;
  /** True for a button that replaces the back button. */
  isLeft?: boolean;
  /** If false, the button is disabled. */
  isActive?: boolean;
  /**
   * True while the action is running. Presses then have no effect, but the button is not disabled, because a browser
   * would remove the focus from it.
   */
  isBusy?: boolean;
  onPress: () => void;
};

/** A button with a text in the header of a page, such as "Save". */
export function HeaderTextButton({
  title,
  color = ColorPalette.white,
  isLeft = false,
  isActive = true,
  isBusy = false,
  onPress,
}: HeaderTextButtonProps) {
  const navigation = useNavigation();
  return (
    <SubTouchableOpacity
      acceptsQuickRetry
      disabled={!isActive}
      // Without this label, Android reads the button only as "busy", even after the action has ended.
      accessibilityLabel={title}
      aria-busy={isBusy}
      onPress={isBusy ? undefined : onPress}
      onLayout={({nativeEvent}) =>
        navigation.setOptions((isLeft ? reserveHeaderLeft : reserveHeaderRight)(nativeEvent.layout.width))
      }
      style={[styles.button, !isActive && styles.pale]}
    >
      <SubText t16 color={color} style={isBusy && styles.hidden}>
        {title}
      </SubText>
      {isBusy && (
        <View style={styles.spinner}>
          <ActivityIndicator size="small" color={color} />
        </View>
      )}
    </SubTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  button: {minHeight: touchTarget, justifyContent: 'center', paddingHorizontal: spacing.s16},
  pale: {opacity: 0.5},
  // The hidden text keeps the width of the button, so that the title of the page does not move.
  hidden: {opacity: 0},
  spinner: {...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center'},
});
