/** How requests carry a passed slide or reCAPTCHA verification: all fields always, empty without one. */
import type {AwscInfo} from '@/ui/dialogs/awscTip';

export const verificationFields = (awscInfo: AwscInfo = {}) => ({
  sessionId: awscInfo.awscSessionId ?? '',
  token: awscInfo.awscToken ?? '',
  sign: awscInfo.awscSign ?? '',
  scene: awscInfo.awscScene ?? '',
  appKey: awscInfo.awscAppKey ?? '',
  googleResponse: awscInfo.googleResponse ?? '',
  googleSiteKey: awscInfo.googleSiteKey ?? '',
  googleExpectedAction: awscInfo.googleExpectedAction ?? '',
});
