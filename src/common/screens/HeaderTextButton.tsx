/** A word in the header of a page, such as "Save". */
import {useNavigation} from '@react-navigation/native';
import {StyleSheet} from 'react-native';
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
  /** Pale, and without effect. */
  isBusy?: boolean;
  onPress: () => void;
};

export function HeaderTextButton({
  title,
  color = ColorPalette.white,
  isLeft = false,
  isBusy = false,
  onPress,
}: HeaderTextButtonProps) {
  const navigation = useNavigation();
  return (
    <SubTouchableOpacity
      disabled={isBusy}
      onPress={onPress}
      onLayout={({nativeEvent}) =>
        navigation.setOptions((isLeft ? roomAtLeft : roomAtRight)(nativeEvent.layout.width))
      }
      style={[styles.button, isBusy && styles.busy]}
    >
      <SubText t16 color={color}>
        {title}
      </SubText>
    </SubTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  button: {minHeight: touchTarget, justifyContent: 'center', paddingHorizontal: spacing.s16},
  busy: {opacity: 0.5},
});
