/*
 * Wraps the step form of a registration page in a themed header, and cleans up when the user
 * leaves the page. The pages pass their form properties through to `StepForm`; the header takes
 * its title from the account type in the store. `useOnLeave` reports the navigation action, which
 * decides whether the token and the input are deleted.
 */
import {Header} from '@react-navigation/elements';
import {StyleSheet, View} from 'react-native';
import {resetRegisterInfo} from '@/account/registration/actions';
import {StepForm, type StepFormProps} from '@/common/forms/StepForm';
import {themedHeader} from '@/common/navigation/headerStyles';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {useOnLeave} from '@/common/navigation/useOnLeave';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {getAccessibilityLabel} from '@/foundation/i18n/accessibilityLabel';
import {i18nt} from '@/foundation/i18n/i18n';
import {clearTokens} from '@/foundation/storage/tokens';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {IconButton} from '@/ui/widgets/IconButton';

/**
 * Without `onBack`, the back button calls `goBack` at once. The page for the organisation passes a
 * handler that asks for confirmation first.
 */
type RegisterFormProps = StepFormProps & Pick<ScreenProps, 'navigation'> & {onBack?: () => void};

/** The header and the form of a registration page. Going back from any page ends the registration. */
export function RegisterForm({navigation, onBack, ...form}: RegisterFormProps) {
  const dispatch = useAppDispatch();
  const isBusiness = useAppSelector(state => checkAccountIsBusiness(state.registerInfo.accountType));
  useOnLeave(navigation, ({type}) => {
    // `NAVIGATE` means that the temporary token has expired, and the user has to verify a new code. Keep the input.
    if (type === 'NAVIGATE') return;
    // The deletion is not awaited, so the store is reset without waiting for the storage. The
    // reset also empties the values that the earlier pages show, for example the selected country,
    // which the user then has to select again.
    void clearTokens();
    dispatch(resetRegisterInfo());
  });

  return (
    <View style={CommonStyles.containerWhite}>
      <Header
        title={i18nt(isBusiness ? 'registry_1' : 'registry_3')}
        headerTitle={themedHeader.headerTitle}
        headerTitleAlign="center"
        headerTitleStyle={themedHeader.headerTitleStyle}
        headerStyle={themedHeader.headerStyle}
        headerLeft={() => (
          <IconButton
            icon="back"
            label={getAccessibilityLabel('back')}
            size={20}
            iconProps={{color: ColorPalette.white}}
            onPress={onBack ?? (() => navigation.goBack())}
            containerStyle={styles.back}
          />
        )}
        headerRight={() => <View />}
      />
      <StepForm {...form} />
    </View>
  );
}

const styles = StyleSheet.create({
  back: {marginLeft: spacing.s16},
});
