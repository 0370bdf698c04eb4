/** The verification code to type in, and the button that sends it to the account above. */
import type {ComponentProps} from 'react';
import {VerifyCodeButton} from '@/account/verification/VerifyCodeButton';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {formField, TitleInputField} from './TitleInputField';

type VerifyCodeFieldProps = Omit<ComponentProps<typeof VerifyCodeButton>, 'onCodeKnown'> & {
  title: string;
  value: string;
  onChange: (code: string) => void;
};

export const VerifyCodeField = ({title, value, onChange, ...button}: VerifyCodeFieldProps) => (
  <TitleInputField
    {...formField}
    title={title}
    placeholder={i18nt('registry_8')}
    keyboardType="number-pad"
    autoComplete="one-time-code"
    value={value}
    maxLength={Constant.INPUT.TEXT_VER_CODE_LENGTH_MAX}
    onChangeText={onChange}
    rightItem={<VerifyCodeButton {...button} onCodeKnown={onChange} />}
  />
);
