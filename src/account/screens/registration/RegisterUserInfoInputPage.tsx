/** Third step of a new account: the person's name and the password. */
import {setName, setPassword, setPasswordAgain, setUsername} from '@/account/registration/actions';
import {NewPasswordField} from '@/common/forms/NewPasswordField';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {i18nt} from '@/foundation/i18n/i18n';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {useSave} from '@/store/useSave';
import {PageHeading} from '@/ui/text/PageHeading';
import {useRefusal} from '@/ui/useRefusal';
import {formField, TitleInputField} from '@/ui/widgets/TitleInputField';
import {RegisterForm} from './RegisterForm';

export function RegisterUserInfoInputPage({navigation}: ScreenProps) {
  const dispatch = useAppDispatch();
  const {accountType, name, username, password, passwordAagin, isStep2NextEnable} = useAppSelector(
    state => state.registerInfo,
  );
  const {save: register, isSaving: isRegistering} = useSave('EFFECT/GO_REG_STEP3');
  const refusal = useRefusal({name, username, password, passwordAagin});

  const next = () => {
    const nextPage = checkAccountIsBusiness(accountType)
      ? 'RegisterBusinessInfoInputPage'
      : 'RegisterSuccessPage';
    register({onFault: refusal.refuse}, isDone => isDone && navigation.push(nextPage));
  };

  const plain = {...formField, placeholder: i18nt('registry_8')};
  const secret = {rule: i18nt('reguserinputpage_5'), mustInput: true};

  return (
    <RegisterForm
      navigation={navigation}
      nextTitle={i18nt('reguserinputpage_6')}
      isNextActive={isStep2NextEnable}
      isSaving={isRegistering}
      onNext={next}
    >
      <PageHeading>{i18nt('reguserinputpage_1')}</PageHeading>
      <TitleInputField
        {...plain}
        title={i18nt('reguserinputpage_2')}
        mustInput
        {...refusal.of('name')}
        value={name}
        onChangeText={typed => dispatch(setName(typed))}
      />
      <TitleInputField
        {...plain}
        title={i18nt('reguserinputpage_3')}
        {...refusal.of('username')}
        value={username}
        onChangeText={typed => dispatch(setUsername(typed))}
      />
      <NewPasswordField
        {...secret}
        title={i18nt('reguserinputpage_4')}
        {...refusal.of('password')}
        value={password}
        onChangeText={typed => dispatch(setPassword(typed))}
      />
      <NewPasswordField
        {...secret}
        title={i18nt('reguserinputpage_7')}
        {...refusal.of('passwordAagin')}
        value={passwordAagin}
        onChangeText={typed => dispatch(setPasswordAgain(typed))}
      />
    </RegisterForm>
  );
}
