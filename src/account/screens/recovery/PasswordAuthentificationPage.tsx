/*
 * Takes the new password in two fields and sends it once both entries pass a local check. The
 * entries live in `forgotPwdInfo` in the store: a keystroke is dispatched, and the field shows
 * what comes back from there. `next` runs the check, then the save, and a successful save opens
 * the result page.
 */
import {setNewPassword, setNewPassword2} from '@/account/recovery/actions';
import {NewPasswordField} from '@/common/forms/NewPasswordField';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {useOnLeave} from '@/common/navigation/useOnLeave';
import {changedPasswordMessages, findPasswordError} from '@/common/rules';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {clearTokens} from '@/foundation/storage/tokens';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {useSave} from '@/store/useSave';
import {useFieldErrors} from '@/ui/useFieldErrors';
import {PasswordResetForm} from './PasswordResetForm';

/** The second page of the password reset: the new password, entered twice. */
export function PasswordAuthentificationPage({navigation}: ScreenProps) {
  const dispatch = useAppDispatch();
  const {newPassword, newPassword2} = useAppSelector(state => state.forgotPwdInfo);
  const {save, isSaving} = useSave('EFFECT/GO_F_PWD_STEP3');
  // The keys `password` and `repeated` are the names by which `getFieldProps` below connects an
  // error to its field, so they must be changed together.
  const fieldErrors = useFieldErrors({password: newPassword, repeated: newPassword2});

  // Going back deletes the temporary token. The first page keeps its input, and requests a new token with it.
  useOnLeave(navigation, () => void clearTokens());

  const next = () => {
    // An error ends `next` here, before anything is sent.
    const error = findPasswordError(newPassword, newPassword2, changedPasswordMessages);
    if (error) return fieldErrors.showErrorWithToast(error);
    // The second entry is not sent, since it serves just the comparison. If `isReset` is false,
    // the user stays on this page.
    save({newPassword}, isReset => isReset && navigateByMerge(navigation, 'PasswordResultPage'));
  };

  return (
    <PasswordResetForm
      title={i18nt('forgotpwdtwopage_2')}
      nextTitle={i18nt('forgotpwdtwopage_7')}
      isSaving={isSaving}
      onNext={next}
    >
      <NewPasswordField
        title={i18nt('forgotpwdtwopage_3')}
        rule={i18nt('forgotpwdtwopage_4')}
        {...fieldErrors.getFieldProps('password')}
        value={newPassword}
        onChangeText={text => dispatch(setNewPassword(text))}
      />
      <NewPasswordField
        title={i18nt('forgotpwdtwopage_5')}
        rule={i18nt('forgotpwdtwopage_6')}
        {...fieldErrors.getFieldProps('repeated')}
        value={newPassword2}
        onChangeText={text => dispatch(setNewPassword2(text))}
      />
    </PasswordResetForm>
  );
}
