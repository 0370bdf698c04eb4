/**
 * Sends verification codes for one screen. When the service finds that there were too many, the person passes
 * the slider and the code is sent once more, and only once.
 */
import {ApiEnvConfig} from '@/foundation/config/environments';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import type {AwscInfo} from '@/ui/dialogs/awscTip';
import {useAwsc} from './useAwsc';

export const TOO_MANY_REQUESTS = 429;

/**
 * What a handler says about a code that it was asked to send. A refusal because of too many requests comes with
 * its status, and then once more as a plain failure, which means nothing new.
 */
export type CodeAnswer = (ok: boolean, data?: string, status?: number) => void;

export type VerifyCodeSender = {
  /** Dispatches the request of this screen. */
  request: (answer: CodeAnswer, awscInfo?: AwscInfo) => void;
  /** The code is on its way: time to start the countdown. */
  onSent: () => void;
  /** Test environments answer with the code itself. */
  onCodeKnown?: (code: string) => void;
};

export function useVerifyCodeSender({request, onSent, onCodeKnown}: VerifyCodeSender): () => void {
  const {showCaptchaVerify} = useAwsc({isCheckSlideEnable: false});

  const send = (awscInfo?: AwscInfo) =>
    request((ok, data, status) => {
      if (ok) {
        onSent();
        if (ApiEnvConfig.IS_NEED_CHANGE_API && data) onCodeKnown?.(String(data));
      } else if (status === TOO_MANY_REQUESTS) {
        if (awscInfo) showToast(i18nt('request_status_429'));
        else void showCaptchaVerify().then(send, ignoreCancellation);
      }
    }, awscInfo);

  return () => send();
}

/** Who gives up on the slider wants no code. */
const ignoreCancellation = (reason: unknown) => {
  if (reason !== undefined) throw reason;
};
