import {type ComponentProps, useState} from 'react';
import {Constant} from '@/foundation/config/constant';
import {getAccessibilityLabel} from '@/foundation/i18n/accessibilityLabel';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {IconBoxButton} from '@/ui/widgets/IconBoxButton';
import {LoginField} from './LoginField';

type PasswordFieldProps = Omit<ComponentProps<typeof LoginField>, 'title'> & {isFilledIn: boolean};

/**
 * The password field of the sign-in page, with a button that shows the password. If the password was filled in
 * automatically, the button clears it instead, so that a stored password is never shown.
 */
export function PasswordField({isFilledIn, ...field}: PasswordFieldProps) {
  const [isToggledOn, setToggledOn] = useState(false);
  const isShown = isToggledOn && !isFilledIn;

  const togglePassword = () => {
    if (isFilledIn) field.onChangeText?.('');
    setToggledOn(!isShown);
  };

  return (
    <LoginField
      {...field}
      title={i18nt('user97')}
      placeholder={i18nt('login_input_password')}
      maxLength={Constant.ACCOUNT_PWD_MAX_LENGTH}
      secureTextEntry={!isShown}
      autoComplete="current-password"
      textContentType="password"
      right={
        <IconBoxButton
          icon={isShown ? 'invisible' : 'visible'}
          label={getAccessibilityLabel(isShown ? 'hidePassword' : 'showPassword')}
          size={scaleSize(20)}
          color={ColorPalette.f92959C}
          onClicked={togglePassword}
        />
      }
    />
  );
}
