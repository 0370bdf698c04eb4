/** A new e-mail address or mobile number for the account, and the code that is sent there to prove it. */
import {useState, type ReactNode} from 'react';
import type {MessageKey} from '@/catalogue';
import {StepForm} from '@/common/forms/StepForm';
import {VerifyCodeField} from '@/common/forms/VerifyCodeField';
import type {VerifyCodeSender} from '@/common/verification/useVerifyCodeSender';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {useRefusal, type RefusedField} from '@/ui/useRefusal';

type ContactFormProps = {
  /** Draws the field of the contact. */
  children: (refusal: RefusedField) => ReactNode;
  contact: string;
  /** What is wrong with it. */
  fault?: MessageKey;
  isReady: boolean;
  requestCode: VerifyCodeSender['request'];
  isSaving: boolean;
  onConfirm: (captcha: string) => void;
};

export function ContactForm({
  children,
  contact,
  fault,
  isReady,
  requestCode,
  isSaving,
  onConfirm,
}: ContactFormProps) {
  const [captcha, setCaptcha] = useState('');
  const refusal = useRefusal({contact});
  const isCodeWhole = captcha.length === Constant.INPUT.TEXT_VER_CODE_LENGTH_MAX;
  const sendText = i18nt('forgotpwdonepage_6');

  /** Shows what is wrong with the contact, if anything. */
  const isContactFit = () => {
    if (fault) refusal.explain({field: 'contact', message: i18nt(fault)});
    return !fault;
  };

  return (
    <StepForm
      nextTitle={i18nt('cancel_reg_tips_3')}
      isNextActive={isReady && isCodeWhole && !isSaving}
      isSaving={isSaving}
      onNext={() => isContactFit() && onConfirm(captcha)}
    >
      {children(refusal.of('contact'))}
      <VerifyCodeField
        title={i18nt('forgotpwdonepage_5')}
        mustInput
        value={captcha}
        onChange={setCaptcha}
        id="bindVerCode"
        reusable={false}
        beginText={sendText}
        endText={sendText}
        request={(answer, awscInfo) => (isContactFit() ? requestCode(answer, awscInfo) : answer(false))}
      />
    </StepForm>
  );
}
