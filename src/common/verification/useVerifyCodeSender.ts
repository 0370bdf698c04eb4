/**
 * Sends verification codes for one screen. When the service finds that there were too many, the person passes
 * the slider and the code is sent once more, and only once.
 */
import {useEffect, useRef} from 'react';
import {ApiEnvConfig} from '@/foundation/config/environments';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import type {AwscInfo} from '@/ui/dialogs/awscTip';
import {TOO_MANY_REQUESTS, type CodeAnswer} from './codeAnswer';
import {useAwsc} from './useAwsc';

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
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => void (isOpen.current = false);
  }, []);

  const send = (awscInfo?: AwscInfo) =>
    request((ok, data, status) => {
      // The slider would stand above whatever screen has come instead.
      if (!isOpen.current) return;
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
