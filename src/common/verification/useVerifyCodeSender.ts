/**
 * Sends verification codes for one screen, one at a time. When the service finds that there were too many, the person
 * passes the slider and the code is sent once more, and only once.
 */
import {useEffect, useRef, useState} from 'react';
import {ApiEnvConfig} from '@/foundation/config/environments';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import type {AwscInfo} from '@/ui/dialogs/awscTip';
import {TOO_MANY_REQUESTS, type CodeAnswer} from './codeAnswer';
import {useAwsc} from './useAwsc';

export type VerifyCodeSender = {
  /** Dispatches the request of this screen. Where nothing is sent, the answer is "no" at once. */
  request: (answer: CodeAnswer, awscInfo?: AwscInfo) => void;
  /** The code is on its way: time to start the countdown. */
  onSent: () => void;
  /** Test environments answer with the code itself. */
  onCodeKnown?: (code: string) => void;
};

export function useVerifyCodeSender({request, onSent, onCodeKnown}: VerifyCodeSender) {
  const {showCaptchaVerify} = useAwsc({isCheckSlideEnable: false});
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => void (isOpen.current = false);
  }, []);

  const [isSending, setSending] = useState(false);
  // A second press can come before the first one is drawn.
  const isBusy = useRef(false);
  const setBusy = (isNow: boolean) => {
    isBusy.current = isNow;
    setSending(isNow);
  };

  const send = (awscInfo?: AwscInfo) => {
    if (isBusy.current) return;
    setBusy(true);
    request((ok, data, status) => {
      // The slider would stand above whatever screen has come instead.
      if (!isOpen.current) return;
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

/** Who gives up on the slider wants no code. */
const ignoreCancellation = (reason: unknown) => {
  if (reason !== undefined) throw reason;
};
