/** Third step of a new account: the person's name and the password. */
import type {ScreenProps} from '@/common/navigation/rootStack';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {Constant} from '@/foundation/config/constant';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {i18nt, interpolate} from '@/foundation/i18n/i18n';
import {SubText} from '@/ui/text/SubText';
import {goStep3, setName, setPassword, setPasswordAgain, setUsername} from '../../registration/actions';
import {useRegistrationEnd} from '../../registration/useRegistrationEnd';
import {TitleInputField} from '../TitleInputField';
import {useBackButton} from '../useBackButton';
import {RegisterForm} from './RegisterForm';

/**
 * The inputs are kept in `registerInfo`, and the fields show what the store holds. The page has no
 * checks of its own: `isStep2NextEnable` from the same slice tells whether the button is active.
 */
export function RegisterUserInfoInputPage({navigation}: ScreenProps) {
  const dispatch = useAppDispatch();
  // `passwordAagin` is the spelling of the key in the store, and must match it.
  const {accountType, name, username, password, passwordAagin, isStep2NextEnable} = useAppSelector(
    state => state.registerInfo,
  );
  const end = useRegistrationEnd();
  // Shared by the button in the bar and by `useBackButton`, so that both ways back run the same
  // `end.goBack`.
  const leave = () => void end.goBack(navigation);
  useBackButton(navigation, leave);

  // A business account continues with the business form, a personal one is finished after this
  // step. The page is pushed in a callback given to `goStep3`, so pressing the button does not
  // open it directly.
  const next = () => {
    const nextPage = checkAccountIsBusiness(accountType)
      ? 'RegisterBusinessInfoInputPage'
      : 'RegisterSuccessPage';
    dispatch(goStep3(() => navigation.push(nextPage)));
  };

  // Base props for the four fields. They are spread first, so a prop written after them on a field
  // would win.
  const text = {autoHide: false, maxLength: Constant.INPUT.TEXT_LENGTH_MAX};
  const plainText = {...text, placeholder: i18nt('registry_8')};
  // Both password fields are mandatory and hide their text. The placeholder gets the minimum
  // length from `Constant`, so the hint follows a change of that value.
  const secret = {
    ...text,
    placeholder: interpolate(i18nt('reguserinputpage_5'), Constant.PASSWROD.LENGTH_MIN_NEW),
    mustInput: true,
    secureTextEntry: true,
  };

  return (
    <RegisterForm
      onBack={leave}
      nextTitle={i18nt('reguserinputpage_6')}
      isNextActive={isStep2NextEnable}
      onNext={next}
    >
      <SubText t20 accessibilityRole="header">
        {i18nt('reguserinputpage_1')}
      </SubText>
      <TitleInputField
        {...plainText}
        title={i18nt('reguserinputpage_2')}
        mustInput
        value={name}
        onChangeText={typed => dispatch(setName(typed))}
      />
      <TitleInputField
        {...plainText}
        title={i18nt('reguserinputpage_3')}
        value={username}
        onChangeText={typed => dispatch(setUsername(typed))}
      />
      <TitleInputField
        {...secret}
        title={i18nt('reguserinputpage_4')}
        value={password}
        onChangeText={typed => dispatch(setPassword(typed))}
      />
      <TitleInputField
        {...secret}
        title={i18nt('reguserinputpage_7')}
        value={passwordAagin}
        onChangeText={typed => dispatch(setPasswordAgain(typed))}
      />
    </RegisterForm>
  );
}
