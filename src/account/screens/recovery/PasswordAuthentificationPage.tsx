import {setNewPassword, setNewPassword2} from '@/account/recovery/actions';
import {NewPasswordField} from '@/common/forms/NewPasswordField';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {useLeaving} from '@/common/navigation/useLeaving';
import {changedPasswordWords, findPasswordFault} from '@/common/rules';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {clearTokens} from '@/foundation/storage/tokens';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {useSave} from '@/store/useSave';
import {useRefusal} from '@/ui/useRefusal';
import {RecoveryForm} from './RecoveryForm';

/** The second page of the password reset: the new password, entered twice. */
export function PasswordAuthentificationPage({navigation}: ScreenProps) {
  const dispatch = useAppDispatch();
  const {newPassword, newPassword2} = useAppSelector(state => state.forgotPwdInfo);
  const {save, isSaving} = useSave('EFFECT/GO_F_PWD_STEP3');
  const fieldErrors = useRefusal({password: newPassword, repeated: newPassword2});

  // Going back deletes the temporary token. The first page keeps its input, and requests a new token with it.
  useLeaving(navigation, () => void clearTokens());

  const next = () => {
    const error = findPasswordFault(newPassword, newPassword2, changedPasswordWords);
    if (error) return fieldErrors.explain(error);
    save({newPassword}, isReset => isReset && navigateByMerge(navigation, 'PasswordResultPage'));
  };

  return (
    <RecoveryForm
      title={i18nt('forgotpwdtwopage_2')}
      nextTitle={i18nt('forgotpwdtwopage_7')}
      isSaving={isSaving}
      onNext={next}
    >
      <NewPasswordField
        title={i18nt('forgotpwdtwopage_3')}
        rule={i18nt('forgotpwdtwopage_4')}
        {...fieldErrors.of('password')}
        value={newPassword}
        onChangeText={text => dispatch(setNewPassword(text))}
      />
      <NewPasswordField
        title={i18nt('forgotpwdtwopage_5')}
        rule={i18nt('forgotpwdtwopage_6')}
        {...fieldErrors.of('repeated')}
        value={newPassword2}
        onChangeText={text => dispatch(setNewPassword2(text))}
      />
    </RecoveryForm>
  );
}
