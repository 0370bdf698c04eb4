/** The verification code to type in, and the button that sends it to the account above. */
import type {ComponentProps} from 'react';
import {VerifyCodeButton} from '@/common/verification/VerifyCodeButton';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import type {RefusedField} from '@/ui/useRefusal';
import {formField, TitleInputField} from '@/ui/widgets/TitleInputField';

type VerifyCodeFieldProps = Partial<RefusedField> &
  Omit<ComponentProps<typeof VerifyCodeButton>, 'onCodeKnown'> & {
    title: string;
    placeholder?: string;
    mustInput?: boolean;
    value: string;
    onChange: (code: string) => void;
  };

/** A code is often copied with the blanks around it, which must not take the place of its last digits. */
const codeIn = (text: string) => text.replace(/\s/g, '').slice(0, Constant.INPUT.TEXT_VER_CODE_LENGTH_MAX);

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
    {...formField}
    ref={ref}
    fault={fault}
    title={title}
    placeholder={placeholder}
    mustInput={mustInput}
    keyboardType="number-pad"
    autoComplete="one-time-code"
    value={value}
    onChangeText={text => onChange(codeIn(text))}
    // Another id means another countdown.
    rightItem={<VerifyCodeButton key={button.id} {...button} onCodeKnown={onChange} />}
  />
);
