/** The way back in a screen's header: an arrow, or a word such as "Cancel". */
import {useNavigation, useRoute, type RouteProp} from '@react-navigation/native';
import {StyleSheet} from 'react-native';
import {spoken} from '@/foundation/i18n/spoken';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {LabelFont} from '@/theme/labelFont';
import {ColorPalette} from '@/theme/palette';
import {spacing, touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import type {ScreenProps} from './rootStack';

type Props = {title?: string; backButtonColor?: string; onBack?: () => void};

export function HeaderBackButton({title, backButtonColor = ColorPalette.backButtonColor, onBack}: Props) {
  const navigation = useNavigation<ScreenProps['navigation']>();
  const {params} = useRoute<RouteProp<Record<string, {backTo?: string} | undefined>>>();

  const goBack = () => {
    onBack?.();
    if (params?.backTo) navigateByMerge(navigation, params.backTo);
    else if (navigation.canGoBack()) navigation.goBack();
  };

  return (
    <SubTouchableOpacity
      accessibilityRole="button"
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
