/** A word in the header of a page, such as "Save". */
import {useNavigation} from '@react-navigation/native';
import {StyleSheet} from 'react-native';
import {titleBesideWord} from '@/common/navigation/headerStyles';
import {ColorPalette} from '@/theme/palette';
import {spacing, touchTarget} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

/** Of each page: the title stays in the middle, so the wider of two words says how much room it has. */
const widestWords = new WeakMap<object, number>();

type HeaderTextButtonProps = {
  title: string;
  color?: string;
  /** Pale, and without effect. */
  isBusy?: boolean;
  onPress: () => void;
};

export function HeaderTextButton({
  title,
  color = ColorPalette.white,
  isBusy = false,
  onPress,
}: HeaderTextButtonProps) {
  const navigation = useNavigation();
  return (
    <SubTouchableOpacity
      disabled={isBusy}
      onPress={onPress}
      onLayout={({nativeEvent}) => {
        const widest = Math.max(nativeEvent.layout.width, widestWords.get(navigation) ?? 0);
        widestWords.set(navigation, widest);
        navigation.setOptions(titleBesideWord(widest));
      }}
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
