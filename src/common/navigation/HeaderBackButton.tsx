/** The way back in a screen's header: an arrow, or a word such as "Cancel". */
import {useNavigation, useRoute, type RouteProp} from '@react-navigation/native';
import {StyleSheet} from 'react-native';
import {spoken} from '@/foundation/i18n/spoken';
import {returnTo} from '@/foundation/platform/navigation';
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
  /** Of a screen whose `backTo` hears a result and is not where the user came from. */
  isOneStep?: boolean;
};

export function HeaderBackButton({
  title,
  backButtonColor = ColorPalette.backButtonColor,
  onBack,
  isOneStep = false,
}: Props) {
  const navigation = useNavigation<Navigation>();
  const {params} = useRoute<RouteProp<Record<string, {backTo?: RouteName} | undefined>>>();

  const goBack = () => {
    onBack?.();
    if (params?.backTo && !isOneStep) returnTo(navigation, params.backTo);
    else if (navigation.canGoBack()) navigation.goBack();
  };

  return (
    <SubTouchableOpacity
      accessibilityLabel={title ?? spoken('back')}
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
