import {type RouteProp, useNavigation, useRoute} from '@react-navigation/native';
import {StyleSheet} from 'react-native';
import {getAccessibilityLabel} from '@/foundation/i18n/accessibilityLabel';
import {openOrReturnTo} from '@/foundation/platform/navigation';
import type {RouteName} from '@/foundation/platform/routes';
import {LabelFont} from '@/theme/labelFont';
import {ColorPalette} from '@/theme/palette';
import {spacing, touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import type {Navigation} from './rootStack';

type Props = {
  title?: string;
  backButtonColor?: string;
  onBack?: () => void;
  /**
   * If true, returns to the previous screen, even if the route has the parameter `backTo`. Some screens use `backTo`
   * only to send their result to another screen.
   */
  ignoresBackTo?: boolean;
};

/** The button in the header that returns to the previous screen. Shows an arrow, or `title`, such as "Cancel". */
export function HeaderBackButton({
  title,
  backButtonColor = ColorPalette.backButtonColor,
  onBack,
  ignoresBackTo = false,
}: Props) {
  const navigation = useNavigation<Navigation>();
  const {params} = useRoute<RouteProp<Record<string, {backTo?: RouteName} | undefined>>>();

  const goBack = () => {
    onBack?.();
    if (params?.backTo && !ignoresBackTo) openOrReturnTo(navigation, params.backTo);
    else if (navigation.canGoBack()) navigation.goBack();
  };

  return (
    <SubTouchableOpacity
      accessibilityLabel={title ?? getAccessibilityLabel('back')}
      onPress={goBack}
      style={[styles.button, !title && styles.arrow]}
    >
      {title ? (
        <SubText style={LabelFont.font14}>{title}</SubText>
      ) : (
        <Icon name="back" size={20} color={backButtonColor} />
      )}
    </SubTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  button: {justifyContent: 'center', marginLeft: spacing.s16, minHeight: touchTarget},
  arrow: {width: 50},
});
