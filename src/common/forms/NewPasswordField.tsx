/** A new password to type in. The empty field says what it must be like; who hears the screen is always told. */
import {Constant} from '@/foundation/config/constant';
import {interpolate} from '@/foundation/i18n/i18n';
import type {RefusedField} from '@/ui/useRefusal';
import {formField, TitleInputField} from '@/ui/widgets/TitleInputField';

type NewPasswordFieldProps = RefusedField & {
  title: string;
  /** With a place for the shortest length. */
  rule: string;
  mustInput?: boolean;
  value: string;
  onChangeText: (password: string) => void;
};

export const NewPasswordField = ({rule, ...field}: NewPasswordFieldProps) => (
  <TitleInputField
    {...formField}
    {...field}
    placeholder={interpolate(rule, Constant.PASSWROD.LENGTH_MIN_NEW)}
    isHintSpoken
    secureTextEntry
    autoComplete="new-password"
  />
);
