/** How a page asks by an action. It hears exactly once how its question ended, unless it has gone by then. */
import {useEffect, useId, useRef} from 'react';
import type {EffectActions} from './action';
import type {AskingPage} from './effects/watchAnswers';
import {useAppDispatch} from './hooks';

/** The two names under which handlers answer by "done or not" and what came of it. */
type AnswerName = 'goNextCallback' | 'callback';
type PayloadOf<Type extends keyof EffectActions> = NonNullable<EffectActions[Type]>;
type Answering<Type extends keyof EffectActions> =
  PayloadOf<Type> extends Partial<Record<AnswerName, any>>
    ? NonNullable<PayloadOf<Type>[keyof PayloadOf<Type> & AnswerName]>
    : never;

/** The actions whose handlers answer so. */
export type QuestionType = {
  [Type in keyof EffectActions]: [Answering<Type>] extends [never]
    ? never
    : Answering<Type> extends (ok: infer Ok, ...rest: any[]) => unknown
      ? boolean extends Ok
        ? Type
        : never
      : never;
}[keyof EffectActions];

/** What such an action carries beside the function that waits. */
export type QuestionOf<Type extends QuestionType> = Omit<PayloadOf<Type>, AnswerName>;
export type AnswerOf<Type extends QuestionType> =
  Answering<Type> extends (ok: any, data?: infer Data, ...rest: any[]) => unknown ? Data : never;

export function useAsk() {
  const dispatch = useAppDispatch();
  const id = useId();
  const isGone = useRef(false);
  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
    };
  }, []);

  return <Type extends QuestionType>(
    type: Type,
    question: QuestionOf<Type>,
    /** Some handlers say more than the two, such as the status of a refusal. */
    onEnd: (ok: boolean, data?: AnswerOf<Type>, ...more: any[]) => void,
  ) => {
    let isOpen = true;
    const hear: typeof onEnd = (...answer) => {
      if (isOpen && !isGone.current) onEnd(...answer);
      isOpen = false;
    };
    const page: AskingPage = {id, onEnd: () => hear(false)};
    const payload = {...question, goNextCallback: hear, callback: hear};
    dispatch({type, payload, page} as never);
  };
}
