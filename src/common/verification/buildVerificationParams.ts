import type {AwscInfo} from '@/ui/dialogs/awscTip';

/**
 * Returns the parameters with which requests send the result of a human verification. All of them are required: without
 * a result, they are empty.
 */
export const buildVerificationParams = (awscInfo: AwscInfo = {}) => ({
  sessionId: awscInfo.awscSessionId ?? '',
  token: awscInfo.awscToken ?? '',
  sign: awscInfo.awscSign ?? '',
  scene: awscInfo.awscScene ?? '',
  appKey: awscInfo.awscAppKey ?? '',
  googleResponse: awscInfo.googleResponse ?? '',
  googleSiteKey: awscInfo.googleSiteKey ?? '',
  googleExpectedAction: awscInfo.googleExpectedAction ?? '',
});
