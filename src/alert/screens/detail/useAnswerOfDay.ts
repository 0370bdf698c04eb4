/**
 * Asks anew for each day that is chosen. What came for another day is never shown: the answer is absent while it is on
 * its way, and null when it could not be had.
 */
import {useEffect, useEffectEvent, useState} from 'react';
import type {GoNext} from '@/common/effects/answer';

export function useAnswerOfDay<Answer>(
  /** The first second of the day. */
  dayStart: number,
  ask: (goNextCallback: GoNext<Answer>) => void,
): Answer | null | undefined {
  const [last, setLast] = useState<{dayStart: number; answer: Answer | null}>();
  const begin = useEffectEvent(ask);
  useEffect(() => {
    let isWanted = true;
    begin((ok, data) => {
      if (isWanted) setLast({dayStart, answer: ok && data ? data : null});
    });
    return () => {
      isWanted = false;
    };
  }, [dayStart]);
  return last?.dayStart === dayStart ? last.answer : undefined;
}
