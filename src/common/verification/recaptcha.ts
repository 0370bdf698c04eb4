import {execute, initClient, RecaptchaAction} from '@google-cloud/recaptcha-enterprise-react-native';
import {deployment} from '@/foundation/config/deployment';
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import {isiOS} from '@/theme/screen';
import type {AwscInfo} from '@/ui/dialogs/awscTip';

/** Milliseconds. */
const EXECUTION_TIMEOUT = 10_000;

const FailureCode = {NOT_STARTED: -1, NOT_EXECUTED: -2, NO_TOKEN: -3} as const;

type RecaptchaRequest = {
  onSuccess: (result: AwscInfo) => void;
  onError: (code: number, reason: unknown) => void;
  /** The name of the action in the reCAPTCHA console. */
  scene?: string;
  /** Milliseconds for the initialisation of the client. */
  timeout?: number;
  isShowLoading?: boolean;
};

/**
 * Checks with reCAPTCHA whether the user is human, without any input from the user. Works only on phones: in a browser,
 * every attempt fails.
 */
export async function initAndVerifyGoogleRecaptcha({
  onSuccess,
  onError,
  scene = 'LOGIN',
  timeout = 10_000,
  isShowLoading = true,
}: RecaptchaRequest): Promise<void> {
  const {siteKeyAndroid, siteKeyIos, tokenPrefix} = deployment.recaptcha;
  const googleSiteKey = isiOS() ? siteKeyIos : siteKeyAndroid;
  const showLoading = () => isShowLoading && LoadingManager.showLoading();

  let failureCode: number = FailureCode.NOT_STARTED;
  try {
    showLoading();
    await initClient(googleSiteKey, timeout);

    failureCode = FailureCode.NOT_EXECUTED;
    showLoading();
    const token = await execute(RecaptchaAction.custom(scene), EXECUTION_TIMEOUT);
    if (token?.startsWith(tokenPrefix)) {
      onSuccess({googleSiteKey, googleExpectedAction: scene, googleResponse: token});
    } else {
      onError(FailureCode.NO_TOKEN, token);
    }
  } catch (reason) {
    onError(failureCode, reason);
  } finally {
    if (isShowLoading) LoadingManager.dismissLoading();
  }
}
