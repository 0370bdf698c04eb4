/** A word in the header of a page, such as "Save". */
import {useNavigation} from '@react-navigation/native';
import {ActivityIndicator, StyleSheet, View} from 'react-native';
import {roomAtLeft, roomAtRight} from '@/common/navigation/headerStyles';
import {ColorPalette} from '@/theme/palette';
import {spacing, touchTarget} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

type HeaderTextButtonProps = {
  title: string;
  color?: string;
  /** Stands in the place of the way back. */
  isLeft?: boolean;
  /** Pale and without effect where it is not. */
  isActive?: boolean;
  /** What it does is being done. It keeps the focus, which a browser takes from buttons that are off. */
  isBusy?: boolean;
  onPress: () => void;
};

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
      isReadySoon
      disabled={!isActive}
      // Or Android would call it only "busy", also afterwards.
      accessibilityLabel={title}
      aria-busy={isBusy}
      onPress={isBusy ? undefined : onPress}
      onLayout={({nativeEvent}) =>
        navigation.setOptions((isLeft ? roomAtLeft : roomAtRight)(nativeEvent.layout.width))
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
  // The word keeps its place, and the heading beside it.
  hidden: {opacity: 0},
  spinner: {...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center'},
});
