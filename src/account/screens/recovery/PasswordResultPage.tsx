/** Last step: the new password holds, and the user signs in with it. */
import {Image, ScrollView, StatusBar, StyleSheet} from 'react-native';
import {useAppDispatch} from '@/core/store/hooks';
import {i18nt} from '@/foundation/i18n/i18n';
import {popToAndPushActionByRoot} from '@/foundation/platform/navigation';
import {clearLoginPassword} from '@/foundation/storage/loginInfo';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {useInsets} from '@/ui/dialogs/useInsets';
import {SubText} from '@/ui/text/SubText';
import {ActiveButton} from '@/ui/widgets/ActiveButton';
import {clearTokens} from './clearTokens';
import {completePwd} from './forgotPasswordActions';

export function PasswordResultPage() {
  const dispatch = useAppDispatch();
  const {top, bottom} = useInsets();

  const signIn = async () => {
    dispatch(completePwd());
    await clearTokens();
    // The sign-in page would offer the password that no longer holds.
    await clearLoginPassword();
    popToAndPushActionByRoot('Root', 'LoginPage');
  };

  return (
    <ScrollView
      style={CommonStyles.containerWhite}
      contentContainerStyle={[styles.content, {paddingTop: top, paddingBottom: bottom + spacing.s24}]}
    >
      <StatusBar backgroundColor={ColorPalette.white} barStyle="dark-content" />
      <Image source={require('@/resources/assets/icon_reset_success.png')} style={styles.picture} />
      <SubText t16 bold accessibilityRole="header" style={styles.text}>
        {i18nt('forgotpwdthreepage_1')}
      </SubText>
      <SubText t14 color={ColorPalette.f868686} style={styles.text}>
        {i18nt('forgotpwdthreepage_2')}
      </SubText>
      <ActiveButton title={i18nt('forgotpwdthreepage_3')} onPress={signIn} style={styles.button} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: {gap: spacing.s12, paddingHorizontal: spacing.s24},
  picture: {
    alignSelf: 'center',
    width: scaleSize(132),
    height: scaleSize(132),
    marginTop: scaleSize(110),
    marginBottom: spacing.s12,
  },
  text: {textAlign: 'center'},
  button: {marginTop: spacing.s24},
});
