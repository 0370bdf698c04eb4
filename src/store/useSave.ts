import {useRef, useState} from 'react';
import {type QueryData, type QueryParams, type QueryType, useRequest} from './useRequest';

/**
 * Saves a change by an action: `const {save, isSaving} = useSave(P_HANDLE_EDIT_DEVICE)`. While a change is being saved,
 * further calls of `save` are ignored. `onEnd` receives the result.
 */
export function useSave<Type extends QueryType>(type: Type) {
  const request = useRequest();
  const [isSaving, setSaving] = useState(false);
  // `isSaving` changes only with the next render, and a second tap may come before that.
  const isBusy = useRef(false);

  const save = (change: QueryParams<Type>, onEnd?: (ok: boolean, data?: QueryData<Type>) => void) => {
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
