/*
 * Collects the name, the username and the password twice, and submits them as a step of the
 * registration. Each field shows a value from `registerInfo` and dispatches every change back to
 * it, so the page keeps no copy of the text. Next runs the effect `EFFECT/GO_REG_STEP3`; errors of
 * single fields return through `fieldErrors`, and success opens the next page.
 */
import {setName, setPassword, setPasswordAgain, setUsername} from '@/account/registration/actions';
import {NewPasswordField} from '@/common/forms/NewPasswordField';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {i18nt} from '@/foundation/i18n/i18n';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {useSave} from '@/store/useSave';
import {PageHeading} from '@/ui/text/PageHeading';
import {useFieldErrors} from '@/ui/useFieldErrors';
import {formFieldDefaults, TitleInputField} from '@/ui/widgets/TitleInputField';
import {RegisterForm} from './RegisterForm';

/** The third page of the registration: the name, the username and the password. */
export function RegisterUserInfoInputPage({navigation}: ScreenProps) {
  const dispatch = useAppDispatch();
  // The spelling `passwordAagin` is the key in the store. The same key connects the value, the
  // error and the field below, so it has to be changed everywhere at once.
  const {accountType, name, username, password, passwordAagin, isStep2NextEnable} = useAppSelector(
    state => state.registerInfo,
  );
  const {save: register, isSaving: isRegistering} = useSave('EFFECT/GO_REG_STEP3');
  // The keys of this object are the names that `getFieldProps` is called with below.
  const fieldErrors = useFieldErrors({name, username, password, passwordAagin});

  // A business still has to enter its organisation, while a personal account is finished after
  // this step.
  const next = () => {
    const nextPage = checkAccountIsBusiness(accountType)
      ? 'RegisterBusinessInfoInputPage'
      : 'RegisterSuccessPage';
    // The page changes after success only. Otherwise the user stays here, with the errors that
    // `showErrors` received next to their fields.
    register({onFieldError: fieldErrors.showErrors}, isDone => isDone && navigation.push(nextPage));
  };

  const textFieldProps = {...formFieldDefaults, placeholder: i18nt('registry_8')};
  // Both password fields share the rule and are mandatory. The username is the one field here
  // without `mustInput`.
  const passwordFieldProps = {rule: i18nt('reguserinputpage_5'), mustInput: true};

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
        {...textFieldProps}
        title={i18nt('reguserinputpage_2')}
        mustInput
        {...fieldErrors.getFieldProps('name')}
        value={name}
        onChangeText={typed => dispatch(setName(typed))}
      />
      <TitleInputField
        {...textFieldProps}
        title={i18nt('reguserinputpage_3')}
        {...fieldErrors.getFieldProps('username')}
        value={username}
        onChangeText={typed => dispatch(setUsername(typed))}
      />
      <NewPasswordField
        {...passwordFieldProps}
        title={i18nt('reguserinputpage_4')}
        {...fieldErrors.getFieldProps('password')}
        value={password}
        onChangeText={typed => dispatch(setPassword(typed))}
      />
      <NewPasswordField
        {...passwordFieldProps}
        title={i18nt('reguserinputpage_7')}
        {...fieldErrors.getFieldProps('passwordAagin')}
        value={passwordAagin}
        onChangeText={typed => dispatch(setPasswordAgain(typed))}
      />
    </RegisterForm>
  );
}
