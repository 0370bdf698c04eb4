import {Constant} from '@/foundation/config/constant';
import {interpolate} from '@/foundation/i18n/i18n';
import type {FieldErrorProps} from '@/ui/useFieldErrors';
import {formFieldDefaults, TitleInputField} from '@/ui/widgets/TitleInputField';

type NewPasswordFieldProps = FieldErrorProps & {
  title: string;
  /** The password rules, with "XX" for the minimum length. */
  rule: string;
  mustInput?: boolean;
  value: string;
  onChangeText: (password: string) => void;
};

/** A form field for a new password. Its placeholder explains the password rules, and screen readers read them. */
export const NewPasswordField = ({rule, ...field}: NewPasswordFieldProps) => (
  <TitleInputField
    {...formFieldDefaults}
    {...field}
    placeholder={interpolate(rule, Constant.PASSWROD.LENGTH_MIN_NEW)}
    announcesPlaceholder
    secureTextEntry
    autoComplete="new-password"
  />
);
