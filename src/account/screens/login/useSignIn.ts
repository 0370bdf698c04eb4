/** Sends a sign-in, with the proof of a human being where the service wants one, and explains a refusal. */
import type {SignInErrorCallback, SignInRequest} from '@/account/effects/signInEffects';
import {useAwsc} from '@/common/verification/useAwsc';
import {Constant} from '@/foundation/config/constant';
import {LoginMethodType} from '@/foundation/enums/app';
import {showToast} from '@/foundation/feedback/toast';
import {parseErrorCode} from '@/foundation/http/errorCodes';
import {i18nt} from '@/foundation/i18n/i18n';
import {REQUEST_LOGIN4C_FLOW} from '@/store/actionTypes';
import {useAppDispatch} from '@/store/hooks';

type Credentials = Pick<SignInRequest, 'loginType' | 'username' | 'password' | 'phonePrefix'>;

/** `onWrongPassword` hears what the user has been told. */
export function useSignIn(onWrongPassword: (message: string) => void) {
  const dispatch = useAppDispatch();
  const {isAwsc, awscChecked, awscInfo, ...awsc} = useAwsc({isCheckSlideEnable: true});

  const signInErrorCallback: SignInErrorCallback = (status, data) => {
    awsc.clearAwsc();
    const explanation = explain(status, data);
    if (explanation) showToast(explanation);
    if (data?.code === 'AUTH_SLIDE_ERROR') awsc.setIsAwsc(true);
    if (data?.code === 'AUTH_INVALID_USERNAME_OR_PASSWORD') onWrongPassword(parseErrorCode(data.code));
  };

  const signIn = (credentials: Credentials, proof = awscInfo) => {
    const payload: SignInRequest = {
      ...credentials,
      awscInfo: proof,
      errorCallback: signInErrorCallback,
      noBusinessCallback: awsc.clearAwsc,
    };
    dispatch({type: REQUEST_LOGIN4C_FLOW, payload});
  };

  /** Answers nothing when the user gives up. */
  const verify = async () => {
    awsc.clearAwsc();
    const proof = await awsc.showSlideVerify4Login().catch(() => undefined);
    if (proof) {
      awsc.setAwscChecked(true);
      awsc.setAwscInfo(proof);
    }
    return proof;
  };

  const signInToDemo = async () => {
    const needsProof = isAwsc && !awscChecked;
    const proof = needsProof ? await verify() : awscInfo;
    if (needsProof && !proof) return;
    const {EMAIL: username, PASSWORD: password} = Constant.DEMO_ACCOUNT;
    signIn({loginType: LoginMethodType.email, username, password, phonePrefix: ''}, proof);
  };

  return {
    isProofNeeded: isAwsc,
    isProven: awscChecked,
    signIn,
    verify,
    signInToDemo,
    forgetProof: awsc.clearAwsc,
  };
}

/** Every other refusal has been explained by now, and so has a lost network. */
function explain(status: number | boolean, data: unknown): string | undefined {
  if (status === 412) return parseErrorCode((data as {code?: string}).code);
  const isUnexplained = status === 401 || data === null;
  return isUnexplained ? i18nt('servicesutils_5') : undefined;
}
