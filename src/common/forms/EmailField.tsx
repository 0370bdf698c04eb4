import {i18nt} from '@/foundation/i18n/i18n';
import type {RefusedField} from '@/ui/useRefusal';
import {formField, TitleInputField} from '@/ui/widgets/TitleInputField';

type EmailFieldProps = Partial<RefusedField> & {
  title: string;
  placeholder?: string;
  mustInput?: boolean;
  value: string;
  onChangeText: (email: string) => void;
};

export const EmailField = ({placeholder = i18nt('registry_8'), ...field}: EmailFieldProps) => (
  <TitleInputField {...formField} {...field} placeholder={placeholder} autoComplete="email" />
);
