import {useEffect, useRef, useState} from 'react';
import {ApiEnvConfig} from '@/foundation/config/environments';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import type {AwscInfo} from '@/ui/dialogs/awscTip';
import {type CodeCallback, TOO_MANY_REQUESTS} from './codeCallback';
import {useAwsc} from './useAwsc';

export type VerifyCodeSenderOptions = {
  /**
   * Sends the request of this screen. If it sends nothing, for example because a field is invalid, it has to call back
   * with `false`.
   */
  request: (callback: CodeCallback, awscInfo?: AwscInfo) => void;
  /** Called when a code has been sent, to start the countdown. */
  onSent: () => void;
  /** Called with the code in test environments, where the response contains the code. */
  onCodeKnown?: (code: string) => void;
};

/**
 * Sends verification codes for one screen, one at a time. If the service refuses a code because of too many requests,
 * the user passes the slider verification, and the code is requested once more.
 */
export function useVerifyCodeSender({request, onSent, onCodeKnown}: VerifyCodeSenderOptions) {
  const {showCaptchaVerify} = useAwsc({isCheckSlideEnable: false});
  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => void (isMounted.current = false);
  }, []);

  const [isSending, setSending] = useState(false);
  // The state changes only with the next render, and a second press may come before that.
  const isBusy = useRef(false);
  const setBusy = (isNow: boolean) => {
    isBusy.current = isNow;
    setSending(isNow);
  };

  const send = (awscInfo?: AwscInfo) => {
    if (isBusy.current) return;
    setBusy(true);
    request((ok, data, status) => {
      // Without this check, the slider would open above the next screen.
      if (!isMounted.current) return;
      setBusy(false);
      if (ok) {
        onSent();
        if (ApiEnvConfig.IS_NEED_CHANGE_API && data) onCodeKnown?.(String(data));
      } else if (status === TOO_MANY_REQUESTS) {
        if (awscInfo) showToast(i18nt('request_status_429'));
        else void showCaptchaVerify().then(send, ignoreCancellation);
      }
    }, awscInfo);
  };

  return {send: () => send(), isSending};
}

/** The promise of the slider rejects without a reason if the user cancels it. */
const ignoreCancellation = (reason: unknown) => {
  if (reason !== undefined) throw reason;
};
