import type {ComponentProps} from 'react';
import {VerifyCodeButton} from '@/common/verification/VerifyCodeButton';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import type {FieldErrorProps} from '@/ui/useFieldErrors';
import {formFieldDefaults, TitleInputField} from '@/ui/widgets/TitleInputField';

type VerifyCodeFieldProps = Partial<FieldErrorProps> &
  Omit<ComponentProps<typeof VerifyCodeButton>, 'onCodeKnown'> & {
    title: string;
    placeholder?: string;
    mustInput?: boolean;
    value: string;
    onChange: (code: string) => void;
  };

/**
 * Removes the spaces that a copied code often contains. Otherwise, they would count towards the maximum length, and the
 * last digits would be cut off.
 */
const extractCode = (text: string) =>
  text.replace(/\s/g, '').slice(0, Constant.INPUT.TEXT_VER_CODE_LENGTH_MAX);

/** A form field for a verification code, with the button that sends the code. */
export const VerifyCodeField = ({
  ref,
  fault,
  title,
  placeholder = i18nt('registry_8'),
  mustInput,
  value,
  onChange,
  ...button
}: VerifyCodeFieldProps) => (
  <TitleInputField
    {...formFieldDefaults}
    ref={ref}
    fault={fault}
    title={title}
    placeholder={placeholder}
    mustInput={mustInput}
    keyboardType="number-pad"
    autoComplete="one-time-code"
    value={value}
    onChangeText={text => onChange(extractCode(text))}
    // The button loads the countdown of its `id` only when it is mounted, so another `id` needs a new button.
    rightItem={<VerifyCodeButton key={button.id} {...button} onCodeKnown={onChange} />}
  />
);
