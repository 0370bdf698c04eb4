/** Replaces the password of the signed-in user, who then signs in anew with it. */
import {useEffectEvent, useLayoutEffect, useState} from 'react';
import {StyleSheet} from 'react-native';
import {changedPasswordWords, findPasswordFault} from '@/account/rules';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {HeaderTextButton} from '@/common/screens/HeaderTextButton';
import {KeyboardAwareScroll} from '@/common/screens/KeyboardAwareScroll';
import {LightStatusBar} from '@/common/screens/LightStatusBar';
import {REQUEST_RESET_USER_PASSWORD} from '@/store/actionTypes';
import {useAppDispatch} from '@/store/hooks';
import {Constant} from '@/foundation/config/constant';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt, interpolate} from '@/foundation/i18n/i18n';
import {forgetSignIn, returnToSignIn} from '@/profile/clearLocalSession';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {SectionTextInput} from '@/ui/widgets/SectionTextInput';

const {LENGTH_MIN, LENGTH_MIN_NEW, LENGTH_MAX} = Constant.PASSWROD;

export function ChangePasswordPage({navigation}: ScreenProps) {
  const dispatch = useAppDispatch();
  const [oldPassword, setOldPassword] = useState('');
  const [newPassword, setNewPassword] = useState('');
  const [repeated, setRepeated] = useState('');

  const signInAnew = async () => {
    await forgetSignIn();
    returnToSignIn(dispatch);
  };
  const save = useEffectEvent(() => {
    const fault =
      findOldPasswordFault(oldPassword) ??
      findPasswordFault(newPassword, repeated, changedPasswordWords)?.message;
    if (fault) return showToast(fault);
    const goNextCallback = (ok: boolean) => ok && void signInAnew();
    dispatch({
      type: REQUEST_RESET_USER_PASSWORD,
      payload: {oldPassword, newPassword, isShowLoading: true, goNextCallback},
    });
  });

  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => <HeaderTextButton title={i18nt('all12')} onPress={() => save()} />,
    });
  }, [navigation]);

  const hidden = {secureTextEntry: true, maxLength: LENGTH_MAX};
  return (
    <KeyboardAwareScroll style={CommonStyles.container}>
      <LightStatusBar />
      <SectionTextInput
        {...hidden}
        title={i18nt('old_password')}
        autoComplete="current-password"
        value={oldPassword}
        onChangeText={setOldPassword}
      />
      <HorizontalSeparator />
      <SectionTextInput
        {...hidden}
        title={i18nt('forgotpwdtwopage_3')}
        autoComplete="new-password"
        value={newPassword}
        onChangeText={setNewPassword}
      />
      <HorizontalSeparator />
      <SectionTextInput
        {...hidden}
        title={i18nt('forgotpwdtwopage_5')}
        autoComplete="new-password"
        value={repeated}
        onChangeText={setRepeated}
      />
      <SubText t13 color={ColorPalette.f777B88} style={styles.hint}>
        {interpolate(i18nt('forgot_pwd_tips_12'), LENGTH_MIN_NEW)}
      </SubText>
    </KeyboardAwareScroll>
  );
}

function findOldPasswordFault(password: string): string | undefined {
  if (password.trim() === '') return i18nt('user99');
  return password.length < LENGTH_MIN ? interpolate(i18nt('forgot_pwd_tips_7'), LENGTH_MIN) : undefined;
}

const styles = StyleSheet.create({hint: {margin: spacing.s16}});
