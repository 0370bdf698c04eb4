import {useState, type ReactNode} from 'react';
import type {MessageKey} from '@/catalogue';
import {StepForm} from '@/common/forms/StepForm';
import {VerifyCodeField} from '@/common/forms/VerifyCodeField';
import type {VerifyCodeSenderOptions} from '@/common/verification/useVerifyCodeSender';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {useFieldErrors, type FieldErrorProps} from '@/ui/useFieldErrors';

type ContactFormProps = {
  /** Renders the text field, which has to receive `errorProps`. */
  children: (errorProps: FieldErrorProps) => ReactNode;
  contact: string;
  /** The message to show if the contact is invalid. */
  error?: MessageKey;
  isReady: boolean;
  requestCode: VerifyCodeSenderOptions['request'];
  isSaving: boolean;
  onConfirm: (captcha: string) => void;
};

/** A form for a new e-mail address or mobile number, and the verification code that is sent to it. */
export function ContactForm({
  children,
  contact,
  error,
  isReady,
  requestCode,
  isSaving,
  onConfirm,
}: ContactFormProps) {
  const [captcha, setCaptcha] = useState('');
  const fieldErrors = useFieldErrors({contact});
  const isCodeComplete = captcha.length === Constant.INPUT.TEXT_VER_CODE_LENGTH_MAX;
  const sendText = i18nt('forgotpwdonepage_6');

  /** Returns true if the contact is valid. Otherwise shows the error. */
  const validateContact = () => {
    if (error) fieldErrors.showErrorWithToast({field: 'contact', message: i18nt(error)});
    return !error;
  };

  return (
    <StepForm
      nextTitle={i18nt('cancel_reg_tips_3')}
      isNextActive={isReady && isCodeComplete && !isSaving}
      isSaving={isSaving}
      onNext={() => validateContact() && onConfirm(captcha)}
    >
      {children(fieldErrors.getFieldProps('contact'))}
      <VerifyCodeField
        title={i18nt('forgotpwdonepage_5')}
        mustInput
        value={captcha}
        onChange={setCaptcha}
        id="bindVerCode"
        reusable={false}
        beginText={sendText}
        endText={sendText}
        request={(onResult, awscInfo) =>
          validateContact() ? requestCode(onResult, awscInfo) : onResult(false)
        }
      />
    </StepForm>
  );
}
