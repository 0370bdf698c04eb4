/**
 * A frozen form takes neither keys nor a screen reader. Once it is thawed its first wrong field has the focus, or else
 * what had it before, which may stand in the header.
 */
import {useLayoutEffect, useRef} from 'react';
import type {View} from 'react-native';
import {lastPlace} from '@/ui/dialogs/lastPlace.web';

export function useFormFocus(isFrozen: boolean) {
  const area = useRef<View>(null);
  const left = useRef<HTMLElement>(undefined);

  useLayoutEffect(() => {
    const element = area.current as unknown as HTMLElement;
    element.inert = isFrozen;
    if (isFrozen) {
      left.current = lastPlace();
    } else if (left.current) {
      const wrongField = element.querySelector<HTMLElement>('[aria-invalid=true]');
      if (wrongField) wrongField.focus();
      // Whoever has moved on meanwhile stays there.
      else if (document.activeElement === document.body) left.current.focus({preventScroll: true});
    }
  }, [isFrozen]);

  return area;
}
