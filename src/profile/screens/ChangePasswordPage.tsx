/** Replaces the password of the signed-in user, who then signs in anew with it. */
import {useId, useState} from 'react';
import {StyleSheet} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {changedPasswordWords, findPasswordFault} from '@/common/rules';
import {KeyboardAwareScroll} from '@/common/screens/KeyboardAwareScroll';
import {LightStatusBar} from '@/common/screens/LightStatusBar';
import {useSaveButton} from '@/common/screens/useSaveButton';
import {Constant} from '@/foundation/config/constant';
import {i18nt, interpolate} from '@/foundation/i18n/i18n';
import {REQUEST_RESET_USER_PASSWORD} from '@/store/actionTypes';
import {useSave} from '@/store/useSave';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {useRefusal, type Fault} from '@/ui/useRefusal';
import {FrozenArea} from '@/ui/widgets/FrozenArea';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {SectionTextInput} from '@/ui/widgets/SectionTextInput';

const {LENGTH_MIN, LENGTH_MIN_NEW, LENGTH_MAX} = Constant.PASSWROD;

export function ChangePasswordPage({navigation}: ScreenProps) {
  const [oldPassword, setOldPassword] = useState('');
  const [newPassword, setNewPassword] = useState('');
  const [repeated, setRepeated] = useState('');
  const refusal = useRefusal({oldPassword, password: newPassword, repeated});

  const {save, isSaving} = useSave(REQUEST_RESET_USER_PASSWORD);
  useSaveButton(navigation, {isBusy: isSaving}, () => {
    const fault =
      findOldPasswordFault(oldPassword) ?? findPasswordFault(newPassword, repeated, changedPasswordWords);
    if (fault) refusal.explain(fault);
    else save({oldPassword, newPassword});
  });

  const hidden = {secureTextEntry: true, maxLength: LENGTH_MAX};
  const rule = interpolate(i18nt('forgot_pwd_tips_12'), LENGTH_MIN_NEW);
  const ruleId = useId();
  return (
    <KeyboardAwareScroll style={CommonStyles.container}>
      <LightStatusBar />
      <FrozenArea isFrozen={isSaving}>
        <SectionTextInput
          {...hidden}
          title={i18nt('old_password')}
          autoComplete="current-password"
          {...refusal.of('oldPassword')}
          value={oldPassword}
          onChangeText={setOldPassword}
        />
        <HorizontalSeparator />
        <SectionTextInput
          {...hidden}
          title={i18nt('forgotpwdtwopage_3')}
          autoComplete="new-password"
          accessibilityHint={rule}
          aria-describedby={ruleId}
          {...refusal.of('password')}
          value={newPassword}
          onChangeText={setNewPassword}
        />
        <HorizontalSeparator />
        <SectionTextInput
          {...hidden}
          title={i18nt('forgotpwdtwopage_5')}
          autoComplete="new-password"
          {...refusal.of('repeated')}
          value={repeated}
          onChangeText={setRepeated}
        />
      </FrozenArea>
      <SubText t13 color={ColorPalette.textContentColor} id={ruleId} style={styles.hint}>
        {rule}
      </SubText>
    </KeyboardAwareScroll>
  );
}

function findOldPasswordFault(password: string): Fault<'oldPassword'> | undefined {
  const fault = (message: string) => ({field: 'oldPassword', message}) as const;
  if (password.trim() === '') return fault(i18nt('user99'));
  return password.length < LENGTH_MIN
    ? fault(interpolate(i18nt('forgot_pwd_tips_7'), LENGTH_MIN))
    : undefined;
}

const styles = StyleSheet.create({hint: {margin: spacing.s16}});
