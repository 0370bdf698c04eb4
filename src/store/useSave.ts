import {useRef, useState} from 'react';
import {useAsk, type AnswerOf, type QuestionOf, type QuestionType} from './useAsk';

/**
 * Saves a change by an action: `const {save, isSaving} = useSave(P_HANDLE_EDIT_DEVICE)`. While a change is being saved,
 * further calls of `save` are ignored. `onEnd` receives the result.
 */
export function useSave<Type extends QuestionType>(type: Type) {
  const request = useAsk();
  const [isSaving, setSaving] = useState(false);
  // `isSaving` changes only with the next render, and a second tap may come before that.
  const isBusy = useRef(false);

  const save = (change: QuestionOf<Type>, onEnd?: (ok: boolean, data?: AnswerOf<Type>) => void) => {
    if (isBusy.current) return;
    isBusy.current = true;
    setSaving(true);
    request(type, change, (ok, data) => {
      isBusy.current = false;
      setSaving(false);
      onEnd?.(ok, data);
    });
  };
  return {save, isSaving};
}
