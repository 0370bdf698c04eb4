import type {AwscInfo} from '@/ui/dialogs/awscTip';

/**
 * Converts the result of a human verification into request parameters. The service requires all of them, so they are
 * empty texts if there is no result.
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
