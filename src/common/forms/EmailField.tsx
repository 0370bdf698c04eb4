/*
 * Wraps the common title and input field for e-mail addresses, adding autofill and a default
 * placeholder.
 */
import {i18nt} from '@/foundation/i18n/i18n';
import type {FieldErrorProps} from '@/ui/useFieldErrors';
import {formFieldDefaults, TitleInputField} from '@/ui/widgets/TitleInputField';

type EmailFieldProps = Partial<FieldErrorProps> & {
  title: string;
  placeholder?: string;
  mustInput?: boolean;
  value: string;
  onChangeText: (email: string) => void;
};

/**
 * The default is looked up on each render that gets no placeholder. Props of the caller override
 * `formFieldDefaults`, but not `autoComplete`.
 */
export const EmailField = ({placeholder = i18nt('registry_8'), ...field}: EmailFieldProps) => (
  <TitleInputField {...formFieldDefaults} {...field} placeholder={placeholder} autoComplete="email" />
);
