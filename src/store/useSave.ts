/**
 * Changes something by an action: `const {save, isSaving} = useSave(EFFECT_EDIT_DEVICE_NAME)`. The page is told once
 * whether it succeeded; until then further presses do nothing, however long it takes.
 */
import {useRef, useState} from 'react';
import {useAsk, type AnswerOf, type QuestionOf, type QuestionType} from './useAsk';

export function useSave<Type extends QuestionType>(type: Type) {
  const ask = useAsk();
  const [isSaving, setSaving] = useState(false);
  // A second press can come before the first one is drawn.
  const isBusy = useRef(false);

  const save = (change: QuestionOf<Type>, onEnd?: (ok: boolean, data?: AnswerOf<Type>) => void) => {
    if (isBusy.current) return;
    isBusy.current = true;
    setSaving(true);
    ask(type, change, (ok, data) => {
      isBusy.current = false;
      setSaving(false);
      onEnd?.(ok, data);
    });
  };
  return {save, isSaving};
}
