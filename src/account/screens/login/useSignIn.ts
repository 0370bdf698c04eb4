/*
 * Sends sign-in requests to the store and keeps the slider verification in step with their
 * outcome. Verification state lives in useAwsc; a request carries the current result, and a
 * failure clears it and may demand a new one. The demo sign-in runs the slider itself when needed,
 * whereas other callers check the returned flags and call verify first.
 */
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

/**
 * Returns functions for signing in and for the slider verification, which the service may require. `onWrongPassword`
 * receives the error message if the password was wrong.
 */
export function useSignIn(onWrongPassword: (message: string) => void) {
  const dispatch = useAppDispatch();
  const {isAwsc, awscChecked, awscInfo, ...awsc} = useAwsc({isCheckSlideEnable: true});

  // A failure can have several effects. Status 412 with AUTH_INVALID_USERNAME_OR_PASSWORD shows
  // the parsed message as a toast and also hands it to onWrongPassword. The old verification is
  // cleared before AUTH_SLIDE_ERROR turns the requirement on.
  const signInErrorCallback: SignInErrorCallback = (status, data) => {
    awsc.clearAwsc();
    const message = getErrorMessage(status, data);
    if (message) showToast(message);
    if (data?.code === 'AUTH_SLIDE_ERROR') awsc.setIsAwsc(true);
    if (data?.code === 'AUTH_INVALID_USERNAME_OR_PASSWORD') onWrongPassword(parseErrorCode(data.code));
  };

  // The default is the result known at the last render. Code that has just awaited verify must
  // pass the new result itself, because this closure still holds the old one.
  const signIn = (credentials: Credentials, verification = awscInfo) => {
    const payload: SignInRequest = {
      ...credentials,
      awscInfo: verification,
      errorCallback: signInErrorCallback,
      noBusinessCallback: awsc.clearAwsc,
    };
    dispatch({type: REQUEST_LOGIN4C_FLOW, payload});
  };

  /** Returns undefined if the user cancels the verification. */
  const verify = async () => {
    awsc.clearAwsc();
    // A rejection becomes undefined, so callers need no error handling and nothing is stored.
    const verification = await awsc.showSlideVerify4Login().catch(() => undefined);
    if (verification) {
      awsc.setAwscChecked(true);
      awsc.setAwscInfo(verification);
    }
    return verification;
  };

  const signInToDemo = async () => {
    // The slider opens only if it is required and not yet passed. Giving up on it ends the demo
    // sign-in without a request.
    const isVerificationMissing = isAwsc && !awscChecked;
    const verification = isVerificationMissing ? await verify() : awscInfo;
    if (isVerificationMissing && !verification) return;
    const {EMAIL: username, PASSWORD: password} = Constant.DEMO_ACCOUNT;
    signIn({loginType: LoginMethodType.email, username, password, phonePrefix: ''}, verification);
  };

  return {
    isVerificationRequired: isAwsc,
    isVerified: awscChecked,
    signIn,
    verify,
    signInToDemo,
    clearVerification: awsc.clearAwsc,
  };
}

/** Returns undefined if the HTTP client has already shown a message for the error. */
function getErrorMessage(status: number | boolean, data: unknown): string | undefined {
  if (status === 412) return parseErrorCode((data as {code?: string}).code);
  const needsMessage = status === 401 || data === null;
  return needsMessage ? i18nt('servicesutils_5') : undefined;
}
