/** The verification code, and the button that sends it to the account above. */
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {getVerCode, setVerCode} from '../../registration/actions';
import {VerifyCodeButton} from '../../verification/VerifyCodeButton';
import {TitleInputField} from '../TitleInputField';

/**
 * The code reaches the store in two ways, typed by the user or reported by the button through
 * `onCodeKnown`. Both use `change`, so the field shows either one in the same manner.
 */
export function CodeField() {
  const dispatch = useAppDispatch();
  // Whether a code may be requested is decided in the store. The button just receives the result,
  // and its `request` passes the answer callback and `awscInfo` on to `getVerCode`.
  const {verCode, isGetVerCodeBtnEnable} = useAppSelector(state => state.registerInfo);
  const change = (code: string) => dispatch(setVerCode(code));

  return (
    <TitleInputField
      title={i18nt('regaccountinputpage_5')}
      placeholder={i18nt('registry_8')}
      autoHide={false}
      value={verCode}
      maxLength={Constant.INPUT.TEXT_VER_CODE_LENGTH_MAX}
      onChangeText={change}
      rightItem={
        <VerifyCodeButton
          id="registerVerCode"
          reusable={false}
          beginText={i18nt('regaccountinputpage_6')}
          endText={i18nt('regaccountinputpage_7')}
          isPressEnable={isGetVerCodeBtnEnable}
          request={(answer, awscInfo) => dispatch(getVerCode(answer, awscInfo))}
          onCodeKnown={change}
        />
      }
    />
  );
}
