/**
 * Lets reCAPTCHA judge, without a question, whether a person uses the application. It works on phones only;
 * in a browser every attempt fails.
 */
import {execute, initClient, RecaptchaAction} from '@google-cloud/recaptcha-enterprise-react-native';
import {deployment} from '@/foundation/config/deployment';
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import {isiOS} from '@/theme/screen';
import type {AwscInfo} from '@/ui/dialogs/awscTip';

const EXECUTION_TIME = 10_000;

const Failure = {NOT_STARTED: -1, NOT_EXECUTED: -2, NO_TOKEN: -3} as const;

type RecaptchaRequest = {
  onSuccess: (record: AwscInfo) => void;
  onError: (code: number, reason: unknown) => void;
  /** The action under which the service's owner finds the request. */
  scene?: string;
  /** Milliseconds to get ready in. */
  timeout?: number;
  isShowLoading?: boolean;
};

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

  let failure: number = Failure.NOT_STARTED;
  try {
    showLoading();
    await initClient(googleSiteKey, timeout);

    failure = Failure.NOT_EXECUTED;
    showLoading();
    const token = await execute(RecaptchaAction.custom(scene), EXECUTION_TIME);
    if (token?.startsWith(tokenPrefix)) {
      onSuccess({googleSiteKey, googleExpectedAction: scene, googleResponse: token});
    } else {
      onError(Failure.NO_TOKEN, token);
    }
  } catch (reason) {
    onError(failure, reason);
  } finally {
    if (isShowLoading) LoadingManager.dismissLoading();
  }
}
