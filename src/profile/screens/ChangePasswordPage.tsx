/*
 * Collects the current password and a new one typed twice, checks them on the phone and passes
 * them on to be saved. Each text is held in component state and also given to `useFieldErrors`,
 * which connects an error to the field it names. Pressing the save button runs the checks, and
 * only if none fails does the save start. While it runs, the fields are disabled and the button is
 * marked busy.
 */
import {useId, useState} from 'react';
import {StyleSheet} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {changedPasswordMessages, findPasswordError} from '@/common/rules';
import {KeyboardAwareScroll} from '@/common/screens/KeyboardAwareScroll';
import {ThemedStatusBar} from '@/common/screens/ThemedStatusBar';
import {useSaveButton} from '@/common/screens/useSaveButton';
import {Constant} from '@/foundation/config/constant';
import {i18nt, interpolate} from '@/foundation/i18n/i18n';
import {REQUEST_RESET_USER_PASSWORD} from '@/store/actionTypes';
import {useSave} from '@/store/useSave';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {type FieldError, useFieldErrors} from '@/ui/useFieldErrors';
import {DisabledArea} from '@/ui/widgets/DisabledArea';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {SectionTextInput} from '@/ui/widgets/SectionTextInput';

const {LENGTH_MIN, LENGTH_MIN_NEW, LENGTH_MAX} = Constant.PASSWROD;

/** Changes the password of the signed-in user, who then has to sign in again. */
export function ChangePasswordPage({navigation}: ScreenProps) {
  const [oldPassword, setOldPassword] = useState('');
  const [newPassword, setNewPassword] = useState('');
  const [repeated, setRepeated] = useState('');
  // The new password is registered as `password`, so its input has to request its props under that
  // name, not as `newPassword`.
  const fieldErrors = useFieldErrors({oldPassword, password: newPassword, repeated});

  const {save, isSaving} = useSave(REQUEST_RESET_USER_PASSWORD);
  useSaveButton(navigation, {isBusy: isSaving}, () => {
    // The operator `??` runs the check of the new password only if the old one has passed. One
    // error is reported per press, starting with the topmost field.
    const error =
      findOldPasswordError(oldPassword) ?? findPasswordError(newPassword, repeated, changedPasswordMessages);
    // The repeated text only serves the comparison on the phone and is not part of the saved data.
    if (error) fieldErrors.showErrorWithToast(error);
    else save({oldPassword, newPassword});
  });

  const passwordFieldProps = {secureTextEntry: true, maxLength: LENGTH_MAX};
  const rule = interpolate(i18nt('forgot_pwd_tips_12'), LENGTH_MIN_NEW);
  // Links the hint below the fields to the input of the new password, so that assistive technology
  // can find the rule there.
  const ruleId = useId();
  return (
    <KeyboardAwareScroll style={CommonStyles.container}>
      <ThemedStatusBar />
      <DisabledArea isDisabled={isSaving}>
        <SectionTextInput
          {...passwordFieldProps}
          title={i18nt('old_password')}
          autoComplete="current-password"
          {...fieldErrors.getFieldProps('oldPassword')}
          value={oldPassword}
          onChangeText={setOldPassword}
        />
        <HorizontalSeparator />
        <SectionTextInput
          {...passwordFieldProps}
          title={i18nt('forgotpwdtwopage_3')}
          autoComplete="new-password"
          accessibilityHint={rule}
          aria-describedby={ruleId}
          {...fieldErrors.getFieldProps('password')}
          value={newPassword}
          onChangeText={setNewPassword}
        />
        <HorizontalSeparator />
        <SectionTextInput
          {...passwordFieldProps}
          title={i18nt('forgotpwdtwopage_5')}
          autoComplete="new-password"
          {...fieldErrors.getFieldProps('repeated')}
          value={repeated}
          onChangeText={setRepeated}
        />
      </DisabledArea>
      <SubText t13 color={ColorPalette.textContentColor} id={ruleId} style={styles.hint}>
        {rule}
      </SubText>
    </KeyboardAwareScroll>
  );
}

/**
 * Text of blanks alone counts as empty, however long it is. Otherwise the untrimmed length counts,
 * blanks included. The limit is `LENGTH_MIN`, whereas the hint for the new password uses
 * `LENGTH_MIN_NEW`, so do not merge the two.
 */
function findOldPasswordError(password: string): FieldError<'oldPassword'> | undefined {
  const createError = (message: string) => ({field: 'oldPassword', message}) as const;
  if (password.trim() === '') return createError(i18nt('user99'));
  return password.length < LENGTH_MIN
    ? createError(interpolate(i18nt('forgot_pwd_tips_7'), LENGTH_MIN))
    : undefined;
}

const styles = StyleSheet.create({hint: {margin: spacing.s16}});
