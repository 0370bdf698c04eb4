/**
 * What a page shows that it has to ask for: `useAnswer(REQUEST_ALERT_DETAIL_INFO, {alertId, timeZone})`. It asks when
 * the page opens and whenever the question changes, and drops what answers an older one. Nothing is asked as long as
 * the question is undefined.
 */
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {useAsk, type AnswerOf, type QuestionOf, type QuestionType} from './useAsk';

type Known<Data> = {
  /** The question as text. */
  of?: string;
  data?: Data;
  isLoading: boolean;
  hasFailed: boolean;
  /** What is there could not be had anew, and is older than the user thinks. */
  hasRenewalFailed: boolean;
};

export function useAnswer<Type extends QuestionType>(type: Type, question: QuestionOf<Type> | undefined) {
  const ask = useAsk();
  const asked = question && JSON.stringify(question);
  const atStart = {of: asked, isLoading: asked !== undefined, hasFailed: false, hasRenewalFailed: false};
  const [known, setKnown] = useState<Known<AnswerOf<Type>>>(atStart);
  if (known.of !== asked) setKnown(atStart);

  const turn = useRef(0);
  const request = () => {
    const mine = ++turn.current;
    if (!question) return;
    ask(type, question, (ok, data) => {
      if (mine !== turn.current) return;
      setKnown(before => ({
        of: asked,
        // What is there stays when it cannot be had anew.
        data: ok ? data : before.data,
        isLoading: false,
        hasFailed: !ok && before.data === undefined,
        hasRenewalFailed: !ok && before.data !== undefined,
      }));
    });
  };
  const begin = useEffectEvent(request);
  useEffect(() => begin(), [type, asked]);

  const reload = () => {
    if (!question) return;
    setKnown(before => ({...before, isLoading: true, hasFailed: false, hasRenewalFailed: false}));
    request();
  };
  const {data, isLoading, hasFailed, hasRenewalFailed} =
    known.of === asked ? known : {...atStart, data: undefined};
  return {data, isLoading, hasFailed, hasRenewalFailed, reload};
}
