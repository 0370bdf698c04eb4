/** Second step: the new password, typed twice. */
import type {ScreenProps} from '@/common/navigation/rootStack';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {Constant} from '@/foundation/config/constant';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt, interpolate} from '@/foundation/i18n/i18n';
import {TitleInputField} from '../TitleInputField';
import {clearTokens} from './clearTokens';
import {goStep3, setNewPassword, setNewPassword2} from './forgotPasswordActions';
import {goOn} from './goOn';
import {passwordProblem} from './passwordProblem';
import {RecoveryForm} from './RecoveryForm';
import {useLeaving} from './useLeaving';

const {PASSWROD, INPUT} = Constant;

export function PasswordAuthentificationPage({navigation}: ScreenProps) {
  const dispatch = useAppDispatch();
  const {newPassword, newPassword2} = useAppSelector(state => state.forgotPwdInfo);

  // The account and its code stay typed in, and are traded for another token.
  useLeaving(navigation, () => void clearTokens());

  const next = () => {
    const problem = passwordProblem(newPassword, newPassword2);
    if (problem) showToast(problem);
    else dispatch(goStep3(() => goOn(navigation, 'PasswordResultPage')));
  };

  return (
    <RecoveryForm title={i18nt('forgotpwdtwopage_2')} nextTitle={i18nt('forgotpwdtwopage_7')} onNext={next}>
      <TitleInputField
        title={i18nt('forgotpwdtwopage_3')}
        placeholder={interpolate(i18nt('forgotpwdtwopage_4'), PASSWROD.LENGTH_MIN_NEW)}
        autoHide={false}
        secureTextEntry
        value={newPassword}
        maxLength={INPUT.TEXT_LENGTH_MAX}
        onChangeText={text => dispatch(setNewPassword(text))}
      />
      <TitleInputField
        title={i18nt('forgotpwdtwopage_5')}
        placeholder={interpolate(i18nt('forgotpwdtwopage_6'), PASSWROD.LENGTH_MIN_NEW)}
        autoHide={false}
        secureTextEntry
        value={newPassword2}
        maxLength={INPUT.TEXT_LENGTH_MAX}
        onChangeText={text => dispatch(setNewPassword2(text))}
      />
    </RecoveryForm>
  );
}
